/*
 * Shows single goods on a sheet of paper. `material` chooses a maker by number and its colours by
 * `luck`, and `onPaper` fits the view around the finished thing.
 */
import { anyCloth, type Cloth } from './cloth';
import type { Luck } from '../luck';
import { disc, lighter, moved, oval, path, svg } from './drawing';
import { PALETTES } from './palettes';
import * as supplies from './supplies';
import type { Thing } from './things';
import { hammer, needle, scissors, stapler } from './tools';

const PAPERS = ['#f2efe9', '#e9ebe8', '#f3ead9', '#e6eaee', '#efe3da'];
/**
 * Each export of `supplies` gets called as a maker, and adding one changes which good a number
 * shows.
 */
const GOODS = [...Object.values(supplies), scissors, hammer, stapler, needle];

export function material(number: number, ratio: number, luck: Luck): string {
  const [colour, second] = luck.pick(luck.pick(PALETTES).cloths);
  const cloth = anyCloth(luck, 'main', colour, second, 0.35);
  return onPaper(GOODS[number % GOODS.length]!(colour, luck, cloth), cloth, ratio, luck);
}

/** A product as a shop shows it: alone, on paper, in soft light. */
export function onPaper(thing: Thing, cloth: Cloth, ratio: number, luck: Luck): string {
  const [width, height] = thing.size;
  // Leaves a margin in both directions. A thing of 100 by 80 at a ratio of 1.5 needs 135 or 174,
  // so the view is 174 wide and 116 high.
  const view = Math.max(width * 1.35, height * 1.45 * ratio);
  const [left, top, tall] = [-view / 2, -view / ratio / 2, view / ratio];
  const paper = luck.pick(PAPERS);
  const turn = thing.lies ? luck.pick([-32, -18, 14, 28]) : 0;
  const under = thing.lies
    ? oval(0.6, 1, width * 0.56, height * 0.54, 'url(#shadow)', 'opacity=".4"')
    : oval(1, height * 0.44, width * 0.56, height * 0.16, 'url(#shadow)', 'opacity=".55"');
  // Shadow and thing turn as one group, so they stay aligned.
  return svg(
    { left, top, width: view, height: tall },
    path(`M${left} ${top}h${view}v${tall}h${-view}Z`, paper) +
      disc(left + view * 0.3, top + tall * 0.25, view * 0.7, lighter(paper, 0.8), 'opacity=".6"') +
      moved(0, 0, under + thing.drawing, `rotate(${turn})`),
    cloth.definition,
    800,
  );
}
