/*
 * Creates a private room through createOnce, which gets the request together with a way to list
 * the rooms that already have the same name.
 */
import { recordIn } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { loadGroup } from '@/corvane/conversations/team-chats/group-api';
import { createOnce } from '@/corvane/kit/data/create-once';
import { listOf } from '@/corvane/kit/data/list-of';
import type { ChatGroup } from '@/corvane/kit/messaging/records';

type Room = ChatGroup & { others: number[] };

/** Creates a room. Its creator is a member automatically. */
export async function createRoom(name: string, member_ids: number[], ownId: number) {
  // Leaves out the creator, so that `sent` and the listed rooms compare equal whether or not a
  // list names them: with own id 7, both [7, 9] and [9] give [9].
  const othersAmong = (ids: number[]) => ids.filter((id) => id !== ownId);
  await createOnce<Room>({
    kind: 'room',
    sent: { name, others: othersAmong(member_ids) },
    make: async () => {
      const room = { name, type: 'private', member_ids };
      return recordIn((await api.post('admin/chat/groups', room)).data);
    },
    list: async () => {
      const rooms = listOf<ChatGroup>((await api.get('admin/chat/groups')).data);
      const namesakes = rooms.filter((room) => room.name === name);
      return Promise.all(
        namesakes.map(async (room) => {
          // Members take one more request per room, which is why the rooms are narrowed down by
          // name first.
          const { members } = await loadGroup(String(room.id));
          return {
            ...room,
            others: othersAmong(members.map(({ person_id }) => Number(person_id))),
          };
        }),
      );
    },
    inWords: (room) => [room.name, `${room.others.length + 1} members`],
  });
}
