/*
 * Lists saved mail templates by name and, where there is one, subject, and hands the tapped
 * template to the caller. The query comes in from outside, so this component only chooses between
 * a retry line and the list.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { Query } from '@/corvane/kit/data/use-query';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

import type { EmailTemplate } from './email-template';

/**
 * The callback gets the whole template, not just its id, so the caller needs no second lookup.
 */
type Props = { templates: Query<EmailTemplate[]>; onSelect: (template: EmailTemplate) => void };

/** A list of the saved mail templates, to insert one into a new mail. */
export function TemplateChoice({ templates, onSelect }: Props) {
  const { data, error, refetch } = templates;
  // An error replaces the list only when there is no data. If a refetch fails with templates
  // already present, they stay usable.
  if (error !== null && !data) return <RetryLine message={error} onRetry={() => refetch()} />;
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
          <Text style={text.smallName} numberOfLines={1}>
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
 * The row style serves both the templates and the line for an empty list, so their text lines up.
 */
const styles = StyleSheet.create({
  list: { marginBottom: spacing.md, borderRadius: radius.md, backgroundColor: colors.surface3 },
  row: { paddingHorizontal: spacing.md, paddingVertical: 10 },
});
