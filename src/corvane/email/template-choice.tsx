/*
 * Shows the saved mail templates as a list of pressable rows, each with its name and, if there is
 * one, its subject. The templates are read once the component is mounted, and a pressed row hands
 * its whole template to `onSelect`; what happens with it is up to the parent.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { useQuery } from '@/corvane/data/use-query';
import { colors, fonts, radius, spacing } from '@/corvane/theme/tokens';
import { text, uiStyles } from '@/corvane/ui/styles';

import { selectTemplates, type EmailTemplate } from './email-template';

/** The saved mails, to write one from. */
export function TemplateChoice({ onSelect }: { onSelect: (template: EmailTemplate) => void }) {
  // `useQuery` reads again when the active workstation changes. It passes `selectTemplates`
  // whatever body arrives, so that function must cope with any shape.
  const { data } = useQuery('admin/email-templates', undefined, selectTemplates);
  return (
    <View style={styles.list}>
      {!data?.length && <Text style={[text.muted, styles.row]}>No templates yet.</Text>}
      {data?.map((template) => (
        <Pressable
          key={template.id}
          role="button"
          style={({ pressed }) => [styles.row, pressed && uiStyles.pressed]}
          onPress={() => onSelect(template)}
        >
          <Text style={styles.name} numberOfLines={1}>
            {template.name}
          </Text>
          {!!template.subject && (
            <Text style={text.muted} numberOfLines={1}>
              {template.subject}
            </Text>
          )}
        </Pressable>
      ))}
    </View>
  );
}

/**
 * `row` pads both the templates and the line shown for an empty list, which keeps them aligned.
 */
const styles = StyleSheet.create({
  list: { marginBottom: spacing.md, borderRadius: radius.md, backgroundColor: colors.surface3 },
  row: { paddingHorizontal: spacing.md, paddingVertical: 10 },
  name: { fontFamily: fonts.medium, fontSize: 14, color: colors.text },
});
