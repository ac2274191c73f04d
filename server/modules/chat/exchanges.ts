import { CUSTOMER_TALK, DAYS, DESK_TALK, FABRICS, FOAMS, WORK_TALK } from './talk';
import type { Books } from '../../books';
import type { Luck } from '../../luck';

/** A line of a sample conversation. `speaker` is the index of the participant who says it. */
export type Line = { speaker: number; text: string; sample?: string };

const exchangesOf = (talk: string): Line[][] =>
  talk
    .trim()
    .split('\n\n')
    .map((exchange) => exchange.split('\n').map(lineOf));

function lineOf(line: string): Line {
  const [, speaker = 'a', said = ''] = /^(\w) (.*)$/.exec(line) ?? [];
  return { speaker: speaker.charCodeAt(0) - 97, ...withSample(said) };
}

/**
 * Splits off the name of a sample file: "<booth> Here it is." has a picture of a booth attached.
 */
export function withSample(said: string): { text: string; sample?: string } {
  const [, sample, text = ''] = /^(?:<([\w-]+)> ?)?(.*)$/.exec(said) ?? [];
  return { text, sample };
}

export const WORK = exchangesOf(WORK_TALK);
export const DESK = exchangesOf(DESK_TALK);
export const CUSTOMER = exchangesOf(CUSTOMER_TALK);

/**
 * Returns a function that fills in placeholders such as `{customer}`, always with the same values.
 */
export function topicOf(luck: Luck, { companies }: Pick<Books['firm'], 'companies'>) {
  const words: Record<string, string> = {
    customer: luck.pick(companies).name!,
    fabric: luck.pick(FABRICS),
    foam: luck.pick(FOAMS),
    day: luck.pick(DAYS),
    n: String(luck.whole(4, 24)),
  };
  return (text: string) => text.replace(/\{(\w+)\}/g, (_, slot) => words[slot]!);
}

/**
 * Returns a function that deals the items of a list in random order, each once before any repeats.
 */
export function dealerOf<Card>(luck: Luck, cards: readonly Card[]): () => Card {
  let left: Card[] = [];
  return () => {
    if (!left.length) left = [...cards];
    return left.splice(luck.whole(0, left.length - 1), 1)[0]!;
  };
}
