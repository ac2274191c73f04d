import type { ChatAttachment } from '@/corvane/chat/records';

import { sampleFile, type ChatFiles } from './files';
import type { ChatPerson } from './people';
import type { Group, Message, Room } from './rooms';
import { CUSTOMER_TALK, DAYS, DESK_TALK, FABRICS, FOAMS, WORK_TALK } from './talk';
import type { Books } from '../../books';
import { ago, DAY, HOUR, MINUTE, serverTime } from '../../clock';
import { luckOf, type Luck } from '../../luck';

const DANA = 104;
const OWEN = 105;
const [MIRIAM, THEO, AISHA, GUS, PILAR, WALT, CHRIS] = [201, 202, 203, 204, 205, 206, 207] as const;
const ADA = 9;

type Line = { speaker: string; text: string; sample?: string };
type Spoken = { room: Room; from: number; text: string; at: number; sample?: string };

const exchangesOf = (talk: string): Line[][] =>
  talk
    .trim()
    .split('\n\n')
    .map((exchange) =>
      exchange.split('\n').map((line) => {
        const [, speaker, sample, text] = /^(\w) (?:<(\w+)> ?)?(.*)$/.exec(line)!;
        return { speaker: speaker!, sample, text: text! };
      }),
    );
const WORK = exchangesOf(WORK_TALK);
const DESK = exchangesOf(DESK_TALK);
const CUSTOMER = exchangesOf(CUSTOMER_TALK);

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
    group(65, 'Order #1038 Bar stools', [DANA, OWEN, MIRIAM]),
    group(66, 'Friday lunch 🌮', [DANA, OWEN, MIRIAM, THEO, GUS, PILAR], { admins: [THEO] }),
  ];
}

/** What was written lately, in minutes before now; it fits what the staff's notices tell. */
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
        [102, OWEN, '', 'fabric'],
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

/** Of these chats the signed-in staff have not read the end yet. */
const UNREAD = 200 * MINUTE;

/** Months of conversations, the oldest first. */
export function makeHistory(
  firm: Books['firm'],
  people: ChatPerson[],
  groups: Group[],
  files: ChatFiles,
): Message[] {
  const luck = luckOf('team chat');
  const now = Date.parse(ago());
  const customers = firm.companies.map(({ name }) => name!);
  const spoken: Spoken[] = LATELY.flatMap(([room, lines]) =>
    lines.map(([age, from, text, sample]) => ({
      room,
      from,
      text,
      sample,
      at: now - age * MINUTE,
    })),
  );

  const talk = (
    room: Room,
    members: number[],
    exchanges: Line[][],
    count: number,
    days: number,
  ) => {
    const until = spoken.length + count;
    const rounds = count / 3.2;
    for (let i = 0; spoken.length < until; i += 1) {
      const start = workingTime(now - (2 + days * Math.max(0, 1 - i / rounds)) * DAY, luck);
      const exchange = luck.pick(exchanges);
      const words = wordsFor(luck, customers);
      const first = exchanges === CUSTOMER ? 0 : luck.whole(0, members.length - 1);
      let at = start;
      for (const { speaker, text, sample } of exchange) {
        const from = members[(first + speaker.charCodeAt(0) - 97) % members.length]!;
        spoken.push({
          room,
          from,
          at,
          sample,
          text: text.replace(/\{(\w+)\}/g, (_, slot) => words[slot]!),
        });
        at += luck.between(0.4, 6) * MINUTE;
      }
    }
  };
  const membersOf = (id: number) => groups.find((group) => group.id === id)!.members;
  talk({ group: 63 }, membersOf(63), WORK, 5000, 270);
  talk({ group: 62 }, membersOf(62), WORK, 160, 120);
  talk({ group: 64 }, membersOf(64), WORK, 60, 90);
  talk({ group: 65 }, membersOf(65), WORK, 24, 40);
  for (const other of [OWEN, MIRIAM, AISHA, GUS]) {
    talk({ between: [DANA, other] }, [DANA, other], DESK, other === OWEN ? 140 : 40, 150);
  }
  talk({ between: [OWEN, PILAR] }, [OWEN, PILAR], DESK, 30, 60);
  talk({ between: [DANA, ADA] }, [DANA, ADA], CUSTOMER, 16, 80);

  const senders = new Map(
    people.map(({ person_id: id, name, lastname, image_path }) => [
      id,
      { id, name, lastname, image_path },
    ]),
  );
  return spoken
    .sort((a, b) => a.at - b.at)
    .map(({ room, from, text, at, sample }, i): Message => {
      const created_at = new Date(at).toISOString();
      const members = 'group' in room ? membersOf(room.group) : room.between;
      const isNew = now - at < UNREAD;
      return {
        id: 1001 + i,
        message: text,
        chat_type: 'group' in room ? 'group' : 'individual',
        chat_group_id: 'group' in room ? room.group : null,
        person_id: from,
        outgoing_person_id: from,
        incoming_person_id: 'group' in room ? null : members.find((id) => id !== from)!,
        person: senders.get(from)!,
        created_at,
        attachments: sample ? [sampleOf(sample, luck, files)] : [],
        reads: isNew
          ? []
          : members.flatMap((id) => (id === from ? [] : [{ person_id: id, read_at: created_at }])),
      };
    });
}

/** A time at which people are at work, on the day of the given one. */
function workingTime(near: number, luck: Luck): number {
  const midnight = Math.floor(near / DAY) * DAY;
  const weekday = new Date(midnight).getUTCDay();
  const free = weekday === 0 ? 2 : weekday === 6 ? 1 : 0;
  return midnight - free * DAY + luck.between(13.2, 22) * HOUR;
}

const wordsFor = (luck: Luck, customers: string[]): Record<string, string> => ({
  customer: luck.pick(customers),
  fabric: luck.pick(FABRICS),
  foam: luck.pick(FOAMS),
  day: luck.pick(DAYS),
  n: String(luck.whole(4, 24)),
});

function sampleOf(name: string, luck: Luck, files: ChatFiles): ChatAttachment {
  if (name === 'drawing') {
    return sampleFile(files, 'Booths, signed drawing.pdf', 'application/pdf', {
      kind: 'pdf',
      title: 'Order #1042',
      lines: ['24 booths for the banquet hall.', 'Approved by the customer as drawn.'],
    });
  }
  const picture = `${name === 'fabric' ? 'telas' : 'reservado'}-${luck.whole(1, 40)}-4x5.svg`;
  return {
    ...sampleFile(files, `${name}.svg`, 'image/svg+xml', { kind: 'picture', name: picture }),
    width: 800,
    height: 1000,
  };
}
