/*
 * Shows the top of a group's page: photo, title and description, then the member count. The parent
 * supplies the data and handles adding people, while this component only remembers whether the
 * edit form is open. That form takes the place of the title and description, and the photo stays
 * above it. For members who aren't admins, the buttons for editing and adding aren't rendered at
 * all.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { counted } from '@/corvane/kit/format/words';
import type { ChatGroup } from '@/corvane/kit/messaging/records';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { SectionTitle } from '@/corvane/kit/ui/section-title';
import { text } from '@/corvane/kit/ui/styles';

import { GroupInfoForm } from './group-info-form';
import { GroupPhoto } from './group-photo';

/**
 * `title` and `photo` come separately from `group` and are shown as given. The header itself reads
 * only the description from `group`, and passes the whole record to the form.
 */
type Props = {
  id: string;
  group: ChatGroup;
  title: string;
  photo: string;
  memberCount: number;
  isAdmin: boolean;
  onAdd: () => void;
};

/** The photo, name and description of a chat group. Its admins can edit them here. */
export function GroupHeader(props: Props) {
  const { id, group, title, photo, memberCount, isAdmin, onAdd } = props;
  // Set by the pencil button and by the "Add a description" link, which both appear for admins
  // only. The form resets it through `onClose`.
  const [editing, setEditing] = useState(false);
  const startEdit = () => setEditing(true);
  // Trimmed so that a description of only spaces counts as empty. An admin then sees the link to
  // add one, and others see nothing in its place.
  const description = group.description?.trim();

  return (
    <>
      <View style={styles.about}>
        <GroupPhoto groupId={id} groupName={title} photo={photo} editable={isAdmin} />
        {editing ? (
          <GroupInfoForm id={id} group={group} onClose={() => setEditing(false)} />
        ) : (
          <>
            <View style={styles.titleRow}>
              <Text style={[text.title, styles.title]} role="heading" numberOfLines={2}>
                {title}
              </Text>
              {isAdmin && (
                <IconButton icon="create-outline" label="Edit group info" onPress={startEdit} />
              )}
            </View>
            {description ? (
              <Text style={styles.description}>{description}</Text>
            ) : (
              isAdmin && (
                <Pressable role="button" hitSlop={8} onPress={startEdit}>
                  <Text style={styles.link}>Add a description</Text>
                </Pressable>
              )
            )}
          </>
        )}
      </View>
      <View style={styles.section}>
        <SectionTitle>{counted(memberCount, 'member')}</SectionTitle>
        {isAdmin && (
          <Button
            title="Add"
            kind="secondary"
            icon="person-add"
            style={styles.add}
            onPress={onAdd}
          />
        )}
      </View>
    </>
  );
}

/**
 * The title row is capped at the full width and `title` may shrink within it. Without both, a long
 * name would push the edit button off the screen instead of wrapping onto a second line.
 */
const styles = StyleSheet.create({
  about: { alignItems: 'center', gap: spacing.sm, padding: spacing.lg },
  titleRow: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  title: { flexShrink: 1, textAlign: 'center' },
  description: {
    fontFamily: fonts.regular,
    fontSize: 14,
    lineHeight: 21,
    textAlign: 'center',
    color: colors.textSecondary,
  },
  link: { fontFamily: fonts.medium, fontSize: 14, lineHeight: 21, color: colors.textSecondary },
  section: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 40,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.sm,
  },
  add: { minHeight: 40 },
});
