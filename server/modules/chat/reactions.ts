import { setTimeout } from 'node:timers/promises';

import { ANSWERS, CUSTOMER_ANSWERS } from './answers';
import { dealerOf, topicOf, withSample, WORK, type Line } from './exchanges';
import { sampleFile } from './files';
import { isCustomer } from './people';
import {
  isIn,
  markRead,
  membersOf,
  personOf,
  roomOf,
  sendMessage,
  setOnline,
  setTyping,
  type Message,
  type Room,
} from './rooms';
import { MINUTE } from '../../clock';
import { luckOf, type Luck } from '../../luck';
import type { World } from '../../types';

/** Waits without keeping the server's process alive. */
const pause = (ms: number) => setTimeout(ms, undefined, { ref: false });

/**
 * The members of a room who aren't connected with an app of their own: their replies are simulated.
 */
const othersIn = (world: World, room: Room) =>
  membersOf(world, room).filter((id) => !world.chat.present.has(id));

/** Simulates a person who types for a while and then sends a message. */
async function say(world: World, from: number, room: Room, said: string, luck: Luck) {
  const { text, sample } = withSample(said);
  setOnline(world, from, true);
  setTyping(world, from, room);
  await pause(900 + Math.min(3500, text.length * 45));
  setTyping(world, from, room, false);
  const attachments = sample ? [sampleFile(world.chat.files, sample, from, luck)] : [];
  sendMessage(world, from, room, text, { attachments });
}

/** Simulates the reaction to a message: the others read it, and one replies unless more follows. */
export async function react(world: World, message: Message) {
  const room = roomOf(message);
  const others = othersIn(world, room).filter((id) => id !== message.person_id);
  const luck = luckOf(`answer to ${message.id}`);
  const addressed = others.find((id) => message.message.includes(personOf(world, id)!.name));
  const answering = addressed ?? (others.length ? luck.pick(others) : undefined);
  if (!answering) return;

  await pause(luck.between(700, 1500));
  for (const person of others) {
    if (person === answering || world.chat.online.has(person)) markRead(world, person, room);
  }
  await pause(luck.between(800, 1600));
  const latest = world.chat.messages.findLast((one) => isIn(room, one));
  if (latest !== message) return;
  await say(world, answering, room, answerTo(world, message, answering), luck);
}

/** A reply that suits the message and hasn't been used recently. */
function answerTo(world: World, message: Message, from: number): string {
  const luck = luckOf(`words for ${message.id}`);
  const answers = isCustomer(personOf(world, from)!)
    ? CUSTOMER_ANSWERS
    : ANSWERS.find(([to]) => to.test(message.message.trim()))![1];
  const recent = world.chat.messages.slice(-12).map((one) => one.message);
  const about = topicOf(luck, { companies: world.companies });
  const fresh = answers.map(about).filter((answer) => !recent.includes(withSample(answer).text));
  return luck.pick(fresh.length ? fresh : answers.map(about));
}

/** Simulates conversations in the staff's groups every few minutes, while a user is connected. */
export async function startSmallTalk(world: World) {
  const luck = luckOf(`small talk of ${Date.now()}`);
  const next = dealerOf(luck, WORK);
  const rooms: Room[] = [{ group: 63 }, { group: 62 }];
  for (;;) {
    await pause(2 * MINUTE);
    const room = luck.pick(rooms);
    const people = othersIn(world, room);
    if (!world.chat.present.size || people.length < 3) continue;
    await exchange(world, room, people, next(), luck);
  }
}

async function exchange(world: World, room: Room, people: number[], lines: Line[], luck: Luck) {
  const about = topicOf(luck, { companies: world.companies });
  const first = luck.whole(0, people.length - 1);
  for (const { speaker, text, sample } of lines) {
    const from = people[(first + speaker) % people.length]!;
    await say(world, from, room, (sample ? `<${sample}> ` : '') + about(text), luck);
    await pause(luck.between(2000, 6000));
  }
}
