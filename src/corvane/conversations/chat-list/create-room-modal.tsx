/*
 * Shows the form for a new room: a name with a live preview, a colour, an icon and the members.
 * The choices live in one form draft, and each control reads its value from there and writes it
 * back, so the preview and the member rows follow the chosen colour at once. The staff list is
 * loaded when the form opens. Create passes the name and the members to createRoom through the
 * draft's `save`.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { personIdOf } from '@/core/session/person';
import { userId, userName } from '@/corvane/conversations/team-chats/group';
import { rowsIn } from '@/corvane/kit/data/list-of';
import { toggled } from '@/corvane/kit/data/toggled';
import { useQuery } from '@/corvane/kit/data/use-query';
import { titleInitials } from '@/corvane/kit/format/names';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import type { ChatUser } from '@/corvane/kit/messaging/records';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { SectionTitle } from '@/corvane/kit/ui/section-title';
import { Loading } from '@/corvane/kit/ui/state-views';

import { createRoom } from './create-room';
import { RoomMemberRow } from './room-member-row';

/**
 * The first colour is the one a new form starts with. Screen readers hear the position, such as
 * "Color 1", because a hex value says nothing to a listener.
 */
const COLORS = [
  '#FF6B6B',
  '#4DABF7',
  '#5B8DEF',
  '#F4B740',
  '#A06BFF',
  '#FF8A5B',
  '#34C759',
  '#8696A0',
] as const;

/**
 * `satisfies` checks the names against the icon set but keeps the literal types, from which the
 * form's `icon` field gets its type. The names also serve as spoken labels, with the hyphen turned
 * into a space: "color-palette" is read as "color palette".
 */
const ICONS = [
  'people',
  'briefcase',
  'color-palette',
  'construct',
  'cart',
  'megaphone',
  'rocket',
  'flash',
] as const satisfies IconName[];

type Props = { visible: boolean; onClose: () => void };

/**
 * NewRoom is mounted only while the modal is visible, so the staff request isn't made before the
 * form is opened, and the component's own state ends when it closes.
 */
export function CreateRoomModal({ visible, ...props }: Props) {
  return visible && <NewRoom {...props} />;
}

function NewRoom({ onClose }: Omit<Props, 'visible'>) {
  const { user } = useAuth();
  // Loading, failure and data are each drawn on their own under Members, so the name, colour and
  // icon can be edited while the list is still loading or has failed.
  const staff = useQuery('admin/chat/users', undefined, rowsIn<ChatUser>);
  // The casts widen the types of the first choices. Without them, `color` and `icon` would accept
  // just the first entry of their lists. Members are kept as string ids, as userId gives them, so
  // that `includes` and `toggled` compare like with like.
  const form = useFormDraft({
    place: 'new room',
    title: 'New Room',
    start: {
      name: '',
      color: COLORS[0] as string,
      icon: ICONS[0] as (typeof ICONS)[number],
      members: [] as string[],
    },
    whyNot: () => 'Could not create the room.',
    onClose,
  });
  const { name, color, icon, members } = form.fields;

  // The ids become numbers here because createRoom compares them with the user's own id using
  // `!==`, and a string would never equal a number.
  const create = () =>
    form.save(() => createRoom(name.trim(), members.map(Number), Number(personIdOf(user))));

  // A name of spaces counts as empty: it keeps Create disabled and the preview on the icon instead
  // of initials. At least one member must be chosen too. AI users are left out of the list, so
  // they can't be picked.
  return (
    <FormSheet
      {...form.frame}
      withCancel
      saveLabel="Create"
      disabled={!name.trim() || !members.length}
      onSave={create}
    >
      <View style={styles.preview}>
        <View style={[styles.disc, { backgroundColor: color }]}>
          {name.trim() ? (
            <Text style={styles.initials}>{titleInitials(name)}</Text>
          ) : (
            <Icon name={icon} size={26} />
          )}
        </View>
        <View style={styles.name}>
          <TextField
            {...form.text('name')}
            placeholder="Room name (e.g. Sales, Design)"
            aria-label="Room name"
            autoFocus
            returnKeyType="done"
          />
        </View>
      </View>

      <SectionTitle>Color</SectionTitle>
      <View style={styles.choices} role="radiogroup" aria-label="Color">
        {COLORS.map((one, i) => (
          <Pressable
            key={one}
            role="radio"
            aria-checked={one === color}
            aria-label={`Color ${i + 1}`}
            style={[styles.swatch, { backgroundColor: one }, one === color && styles.chosen]}
            onPress={() => form.set('color', one)}
          >
            {one === color && <Icon name="checkmark" size={18} />}
          </Pressable>
        ))}
      </View>

      <SectionTitle>Icon</SectionTitle>
      <View style={styles.choices} role="radiogroup" aria-label="Icon">
        {ICONS.map((one) => (
          <Pressable
            key={one}
            role="radio"
            aria-checked={one === icon}
            aria-label={one.replace('-', ' ')}
            style={[styles.chip, one === icon && [styles.chosenChip, { borderColor: color }]]}
            onPress={() => form.set('icon', one)}
          >
            <Icon name={one} size={20} color={one === icon ? color : colors.textMuted} />
          </Pressable>
        ))}
      </View>

      <SectionTitle>{members.length ? `Members (${members.length})` : 'Members'}</SectionTitle>
      {staff.waiting && <Loading />}
      {staff.error !== null && (
        <RetryLine message="Could not load team members." onRetry={() => staff.refetch()} />
      )}
      {staff.data
        ?.filter(({ is_ai }) => !is_ai)
        .map((user) => (
          <RoomMemberRow
            key={userId(user)}
            user={user}
            name={userName(user)}
            color={color}
            chosen={members.includes(userId(user))}
            onPress={() => form.set('members', toggled(members, userId(user)))}
          />
        ))}
    </FormSheet>
  );
}

/**
 * Eight swatches of 34 and seven gaps of 6 take 8 × 34 + 7 × 6 = 314, so a larger swatch or gap
 * may push the last one onto a second row.
 */
const styles = StyleSheet.create({
  preview: { flexDirection: 'row', gap: spacing.md, marginBottom: spacing.sm },
  disc: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
  },
  initials: { fontFamily: fonts.semibold, fontSize: 20, lineHeight: 30, color: colors.text },
  name: { flex: 1 },
  choices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    // With this gap, all eight colours fit in one row on a small phone.
    gap: 6,
    marginTop: spacing.sm,
    marginBottom: spacing.lg,
  },
  swatch: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
  },
  chosen: { borderWidth: 2, borderColor: colors.text },
  chip: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.sm,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
  },
  chosenChip: { backgroundColor: 'rgba(255,255,255,0.08)' },
});
