/*
 * Loads the whole list of templates and filters it on the device, so searching sends no requests.
 * The filtered items replace those of the list source, while its other properties pass through to
 * the row list unchanged. Tapping a row or the New button goes to the same editor route, with
 * either the template's id or the word "new" in place of it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { useDebounce } from '@/core/query/use-debounce';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Icon } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

import { selectTemplates, type EmailTemplate } from './email-template';

/** The list of saved mail templates. */
export function EmailTemplatesScreen() {
  const router = useRouter();
  const [typed, setTyped] = useState('');
  // Trimmed and lowercased once here, so the filter can compare directly. A search of only spaces
  // becomes an empty text, which each string includes, and so lists all templates.
  const search = useDebounce(typed, 300).trim().toLowerCase();
  const templates = useQuery('admin/email-templates', undefined, selectTemplates);
  const list = rowsOfQuery(templates);
  // One matching field is enough, and each is searched on its own: "inv" finds the subject
  // "Invoice due", but a search can't span the name and the subject. Null fields count as empty
  // text. The body isn't searched.
  const found = list.items.filter(({ name, subject, description }) =>
    [name, subject, description].some((field) => (field ?? '').toLowerCase().includes(search)),
  );
  // The editor recognises "new" as a request for an empty form.
  const open = (id: number | string) => router.push(`/email-templates/${id}`);

  // The same empty text appears when there are no templates and when none match the search.
  return (
    <Screen>
      <ScreenHeader
        title="Templates"
        fallbackHref={{ pathname: '/email', params: { provider: 'gmail' } }}
        right={
          <Pressable
            role="button"
            hitSlop={10}
            style={({ pressed }) => [styles.add, pressed && uiStyles.pressed]}
            onPress={() => open('new')}
          >
            <Icon name="add" size={18} color={colors.text} />
            <Text style={text.smallName}>New</Text>
          </Pressable>
        }
      />
      <SearchBar value={typed} onChangeText={setTyped} placeholder="Search templates..." />
      <RowList
        list={{ ...list, items: found }}
        loading="Loading templates…"
        empty="No templates found"
        emptyIcon="reader-outline"
        renderRow={(template) => (
          <TemplateRow template={template} onPress={() => open(template.id)} />
        )}
      />
    </Screen>
  );
}

type RowProps = { template: EmailTemplate; onPress: () => void };

/**
 * The subject and description lines are left out when null or empty, so such a row is simply
 * shorter.
 */
const TemplateRow = ({ template: { name, subject, description }, onPress }: RowProps) => (
  <ListCard onPress={onPress}>
    <Icon name="reader-outline" size={20} color={colors.textSecondary} />
    <View style={styles.texts}>
      <Text style={text.name} numberOfLines={1}>
        {name}
      </Text>
      {!!subject && (
        <Text style={text.body} numberOfLines={1}>
          {subject}
        </Text>
      )}
      {!!description && (
        <Text style={text.muted} numberOfLines={1}>
          {description}
        </Text>
      )}
    </View>
    <Icon name="chevron-forward" size={16} color={colors.textMuted} />
  </ListCard>
);

/**
 * `minWidth: 0` lets long texts be cut with an ellipsis instead of pushing the chevron out of the
 * card.
 */
const styles = StyleSheet.create({
  add: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  texts: { flex: 1, minWidth: 0, gap: 2 },
});
