import type { Id } from '@/corvane/kit/messaging/records';

/** A chat as the server wants it named when someone joins it, types in it or reads it. */
export type ChatRoomTarget =
  | { chat_type: 'group'; chat_group_id: Id }
  | { chat_type: 'individual'; incoming_person_id: Id; outgoing_person_id: number };

/** The room of two people, the same whoever of them asks. Leaving takes this id, not the target. */
export function individualRoom(one: Id, other: Id): string {
  const [low, high] = [Number(one), Number(other)].sort((a, b) => a - b);
  return `individual_${low}_${high}`;
}
