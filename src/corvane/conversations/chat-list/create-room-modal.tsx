import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { api } from '@/core/api/client';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { userId, userName } from '@/corvane/conversations/team-chats/group';
import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { titleInitials } from '@/corvane/kit/format/names';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import type { ChatUser } from '@/corvane/kit/messaging/records';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { FormFrame } from '@/corvane/kit/ui/forms/form-frame';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { SectionTitle } from '@/corvane/kit/ui/section-title';
import { Loading } from '@/corvane/kit/ui/state-views';

import { RoomMemberRow } from './room-member-row';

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

type Props = { visible: boolean; onClose: () => void; onCreated: () => void };

/** A new room begins empty each time the sheet opens. */
export function CreateRoomModal({ visible, ...props }: Props) {
  return visible && <NewRoom {...props} />;
}

function NewRoom({ onClose, onCreated }: Omit<Props, 'visible'>) {
  const staff = useQuery('admin/chat/users', undefined, listOf<ChatUser>);
  const [name, setName] = useState('');
  const [color, setColor] = useState<string>(COLORS[0]);
  const [icon, setIcon] = useState<(typeof ICONS)[number]>(ICONS[0]);
  const [members, setMembers] = useState<ReadonlySet<string>>(new Set());
  const [failed, setFailed] = useState(false);
  const { busy: saving, run } = useOneAtATime();

  const create = async () => {
    setFailed(false);
    try {
      await api.post('admin/chat/groups', {
        name: name.trim(),
        type: 'private',
        member_ids: [...members].map(Number),
      });
    } catch {
      return setFailed(true);
    }
    onCreated();
    onClose();
  };
  const toggle = (id: string) => {
    const next = new Set(members);
    if (!next.delete(id)) next.add(id);
    setMembers(next);
  };

  return (
    <FormFrame
      title="New Room"
      onClose={onClose}
      saveLabel="Create"
      cancelLabel="Cancel"
      saving={saving}
      disabled={!name.trim() || !members.size}
      error={failed ? 'Could not create the room.' : null}
      onSave={() => run(create)}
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
            value={name}
            onChangeText={setName}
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
            onPress={() => setColor(one)}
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
            onPress={() => setIcon(one)}
          >
            <Icon name={one} size={20} color={one === icon ? color : colors.textMuted} />
          </Pressable>
        ))}
      </View>

      <SectionTitle>{members.size ? `Members (${members.size})` : 'Members'}</SectionTitle>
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
            chosen={members.has(userId(user))}
            onPress={() => toggle(userId(user))}
          />
        ))}
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  preview: { flexDirection: 'row', gap: spacing.md, marginBottom: spacing.sm },
  disc: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
  },
  initials: { fontFamily: fonts.semibold, fontSize: 20, color: colors.text },
  name: { flex: 1 },
  choices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    // All eight fit side by side on a small phone.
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
