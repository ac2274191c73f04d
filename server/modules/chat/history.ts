/*
 * Builds the sample groups and several months of conversation for them. `makeHistory` first
 * collects spoken lines from two sources: the fixed ones in `LATELY`, and exchanges that `talk`
 * deals out at random over a span of days. It then sorts them by time and turns them into
 * messages, storing sample files on the way. All random choices come from one `luck`, so the order
 * of the calls is also the order of the draws.
 */
import { CUSTOMER, dealerOf, DESK, topicOf, WORK, type Line } from './exchanges';
import { sampleFile, type ChatFiles } from './files';
import type { ChatPerson } from './people';
import type { Group, Message, Room } from './rooms';
import type { Books } from '../../books';
import { ago, DAY, HOUR, MINUTE, serverTime } from '../../clock';
import { luckOf, type Luck } from '../../luck';

/**
 * `makeHistory` looks up senders by these ids, so each one that speaks must be in the `people` it
 * is given.
 */
const DANA = 104;
const OWEN = 105;
const [MIRIAM, THEO, AISHA, GUS, PILAR, WALT, CHRIS] = [201, 202, 203, 204, 205, 206, 207] as const;
const ADA = 9;

/**
 * `at` is in milliseconds since the epoch, so that lines from both sources can be sorted together.
 */
type Spoken = { room: Room; from: number; text: string; at: number; sample?: string };

/**
 * `more` is spread last and replaces the defaults, such as Dana being the only admin. The group
 * ids are repeated in `LATELY` and in the `talk` calls and must match there.
 */
export function makeGroups(): Group[] {
  const group = (
    id: number,
    name: string,
    members: number[],
    more: Partial<Group> = {},
  ): Group => ({
    id,
    name,
    description: '',
    photo: null,
    members,
    admins: [DANA],
    created_at: serverTime(300 * DAY),
    updated_at: serverTime(30 * DAY),
    ...more,
  });
  return [
    group(61, 'Order #1042 Booths', [DANA, OWEN, AISHA, PILAR, CHRIS], {
      order: 1042,
      description:
        'Everything about the booths of order #1042, from the first cut to the delivery.',
    }),
    group(62, 'Cutting room', [DANA, OWEN, PILAR, WALT], {
      photo: 'rollos-4.svg',
      description: 'Who cuts what, and on which table.',
    }),
    group(63, 'Workshop floor', [DANA, OWEN, AISHA, GUS, PILAR, WALT, CHRIS], {
      photo: 'reservado-7.svg',
      admins: [DANA, AISHA],
    }),
    group(64, 'Deliveries and installations', [DANA, AISHA, GUS, CHRIS], { admins: [GUS] }),
    group(65, 'Order #1038 Bar stools', [DANA, OWEN, MIRIAM, AISHA], { order: 1038 }),
    group(66, 'Friday lunch', [DANA, OWEN, MIRIAM, THEO, GUS, PILAR], { admins: [THEO] }),
  ];
}

/** Recent messages, with their age in minutes. They match the staff's sample notifications. */
const LATELY: [room: Room, lines: [age: number, from: number, text: string, sample?: string][]][] =
  [
    [
      { between: [DANA, OWEN] },
      [
        [190, DANA, 'Any news from the vinyl people?'],
        [184, OWEN, 'Truck left Gary an hour ago.'],
        [
          104,
          OWEN,
          'The vinyl for the corner booths is here. Do you want to see it before we cut?',
        ],
        [102, OWEN, '', 'cloth'],
      ],
    ],
    [
      { group: 62 },
      [
        [260, PILAR, 'Blades are changed on both machines.'],
        [255, DANA, 'Thank you, Pilar!'],
        [188, OWEN, 'Table 2 is free from noon on.'],
      ],
    ],
    [
      { group: 61 },
      [
        [1600, AISHA, 'The deposit is in, we can begin.'],
        [
          1590,
          CHRIS,
          'Their loading dock is open from 7 to 10 only. I put it on the delivery note.',
        ],
        [1585, DANA, 'Good catch.'],
        [1500, AISHA, 'Here is the signed drawing.', 'drawing'],
        [1490, PILAR, 'Got it. I start with the backs.'],
      ],
    ],
    [
      { between: [DANA, AISHA] },
      [
        [1700, AISHA, 'Can we go over the week tomorrow?'],
        [1695, DANA, 'Nine, with coffee?'],
        [1694, AISHA, 'Perfect ☕'],
      ],
    ],
    [
      { between: [DANA, ADA] },
      [
        [420, ADA, 'Good morning! Can we move the fitting to Thursday?'],
        [411, DANA, 'Thursday works. Ten o’clock?'],
        [409, ADA, 'Ten is great, see you then.'],
      ],
    ],
    [
      { group: 66 },
      [
        [1480, THEO, 'Tacos or noodles?'],
        [1478, GUS, 'Tacos.'],
        [1477, PILAR, 'Tacos!'],
        [1471, MIRIAM, 'Do you even have to ask'],
      ],
    ],
  ];

/** Messages younger than this are unread, in ms. */
const UNREAD = 200 * MINUTE;

/** Generates several months of chat messages, oldest first. */
export function makeHistory(
  firm: Books['firm'],
  people: ChatPerson[],
  groups: Group[],
  files: ChatFiles,
): Message[] {
  const luck = luckOf('team chat');
  // Read once, so that all ages count back from the same moment.
  const now = Date.parse(ago());
  const spoken: Spoken[] = LATELY.flatMap(([room, lines]) =>
    lines.map(([age, from, text, sample]) => ({
      room,
      from,
      text,
      sample,
      at: now - age * MINUTE,
    })),
  );
  const membersIn = (room: Room) =>
    'group' in room ? groups.find(({ id }) => id === room.group)!.members : room.between;

  /** Adds about `lines` messages to a room, spread over `days` days that end two days ago. */
  const talk = (room: Room, exchanges: Line[][], lines: number, days: number) => {
    const members = membersIn(room);
    const next = dealerOf(luck, exchanges);
    // `said` grows with each line, but is compared only between exchanges. An exchange is never
    // cut short, so a room gets at least `lines` messages and often a few more.
    for (let said = 0; said < lines;) {
      // Moves from the oldest day towards two days ago as lines are added. With 60 lines over 90
      // days, the first exchange falls 92 days ago and one that begins after 30 lines falls 47
      // days ago, before any shift away from a weekend.
      let at = workingTime(now - (2 + days * (1 - said / lines)) * DAY, luck);
      // Made once per exchange, so that all its lines speak of the same customer, fabric and day.
      const about = topicOf(luck, firm);
      // The firm always starts conversations with customers, since each side has its own lines.
      const first = exchanges === CUSTOMER ? 0 : luck.whole(0, members.length - 1);
      for (const { speaker, text, sample } of next()) {
        // Speakers are positions counted from `first`, wrapping around at the end. With 4 members
        // and `first` 3, speaker 2 is (3 + 2) % 4 = 1, the second member.
        const from = members[(first + speaker) % members.length]!;
        spoken.push({ room, from, at, sample, text: about(text) });
        at += luck.between(0.4, 6) * MINUTE;
        said += 1;
      }
    }
  };
  // The test that reads a long chat page by page expects at least 5000 messages in this group.
  talk({ group: 63 }, WORK, 5000, 270);
  talk({ group: 62 }, WORK, 160, 120);
  talk({ group: 64 }, WORK, 60, 90);
  talk({ group: 65 }, WORK, 24, 40);
  talk({ between: [DANA, OWEN] }, DESK, 140, 250);
  for (const other of [MIRIAM, AISHA, GUS]) talk({ between: [DANA, other] }, DESK, 30, 150);
  talk({ between: [OWEN, PILAR] }, DESK, 30, 60);
  // Dana must come first in `between`: in customer exchanges speaker 0 is the firm, and `first` is
  // 0.
  talk({ between: [DANA, ADA] }, CUSTOMER, 14, 80);

  // Picks the few fields that a message shows of its sender, so that the rest of the person's
  // record doesn't end up in each message.
  const senders = new Map(
    people.map(({ person_id: id, name, lastname, image_path }) => [
      id,
      { id, name, lastname, image_path },
    ]),
  );
  // Sorting comes before numbering, so ids rise with time from 1001. The sort is stable: lines
  // with the same time keep the order in which they were added.
  return spoken
    .sort((a, b) => a.at - b.at)
    .map(({ room, from, text, at, sample }, i): Message => {
      const created_at = new Date(at).toISOString();
      const others = membersIn(room).filter((id) => id !== from);
      // A message 190 minutes old is under the limit of 200 and has no reads. One of 260 minutes
      // was read by everyone but its sender, at the moment it was sent. Between two people,
      // `others` holds just the recipient.
      return {
        id: 1001 + i,
        message: text,
        chat_type: 'group' in room ? 'group' : 'individual',
        chat_group_id: 'group' in room ? room.group : null,
        person_id: from,
        outgoing_person_id: from,
        incoming_person_id: 'group' in room ? null : others[0]!,
        person: senders.get(from)!,
        created_at,
        attachments: sample ? [sampleFile(files, sample, from, luck)] : [],
        reads:
          now - at < UNREAD ? [] : others.map((id) => ({ person_id: id, read_at: created_at })),
      };
    });
}

/**
 * Picks a time within working hours on the given day, or on the Friday before if it is a weekend.
 */
function workingTime(near: number, luck: Luck): number {
  // The epoch began at midnight UTC, so rounding down to whole days gives midnight UTC. The
  // weekday must then be read in UTC too.
  const midnight = Math.floor(near / DAY) * DAY;
  const weekday = new Date(midnight).getUTCDay();
  // Sunday (0) goes back two days and Saturday (6) one, both to Friday.
  const free = weekday === 0 ? 2 : weekday === 6 ? 1 : 0;
  // The hours are in UTC: 13.2 is 13:12, and the latest start is 22:00.
  return midnight - free * DAY + luck.between(13.2, 22) * HOUR;
}
