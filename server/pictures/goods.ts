/*
 * Draws the pictures of the store's goods from the name of a sort and a number. `stuffOf` turns
 * these into a maker, a colour and a fabric, which `ware` uses to show the whole product on paper
 * and `closeup` to fill the picture with its cloth. The number selects the colour, while `luck`
 * varies the rest.
 */
import { cloth, type WeaveName } from './cloth';
import type { Luck } from '../luck';
import { lighter, line, path, svg } from './drawing';
import { onPaper } from './materials';
import * as supplies from './supplies';
import type { ThingMaker } from './things';

/** The colours that the store's goods come in. */
export const SHADES: [name: string, colour: string][] = [
  ['Marfil', '#e9e0cc'],
  ['Arena', '#cdb892'],
  ['Camel', '#b98a55'],
  ['Miel', '#c98f3c'],
  ['Terracota', '#b45a3a'],
  ['Vino', '#6e2a36'],
  ['Rosa viejo', '#c08d86'],
  ['Salvia', '#93a287'],
  ['Olivo', '#636b3f'],
  ['Verde botella', '#24493c'],
  ['Petróleo', '#1f5460'],
  ['Azul marino', '#22344f'],
  ['Gris perla', '#b9bbb8'],
  ['Grafito', '#4a4e52'],
  ['Chocolate', '#4b3226'],
  ['Negro', '#24252a'],
];

/**
 * The keys are the names that callers pass as `sort`. Things that aren't fabric have a weave too,
 * since a close-up can be asked for any sort.
 */
const SORTS: Record<string, { thing: ThingMaker; weave: WeaveName }> = {
  lino: { thing: supplies.fabricRoll, weave: 'lino' },
  terciopelo: { thing: supplies.fabricRoll, weave: 'terciopelo' },
  boucle: { thing: supplies.fabricRoll, weave: 'boucle' },
  espiga: { thing: supplies.fabricRoll, weave: 'espiga' },
  rayas: { thing: supplies.fabricRoll, weave: 'rayas' },
  cuadros: { thing: supplies.fabricRoll, weave: 'cuadros' },
  hojas: { thing: supplies.fabricRoll, weave: 'hojas' },
  vinil: { thing: supplies.fabricRoll, weave: 'piel' },
  pespunte: { thing: supplies.fabricRoll, weave: 'pespunte' },
  cuero: { thing: supplies.hide, weave: 'piel' },
  espuma: { thing: supplies.foam, weave: 'lino' },
  hilo: { thing: supplies.spool, weave: 'lino' },
  cierre: { thing: supplies.zip, weave: 'lino' },
  cordon: { thing: supplies.cord, weave: 'lino' },
  botones: { thing: supplies.buttons, weave: 'terciopelo' },
  cincha: { thing: supplies.webbing, weave: 'lino' },
  grapas: { thing: supplies.staples, weave: 'lino' },
  tachuelas: { thing: supplies.nails, weave: 'lino' },
  resortes: { thing: supplies.spring, weave: 'lino' },
  pegamento: { thing: supplies.glue, weave: 'lino' },
};

/**
 * An unknown sort is drawn as `lino`. The number must be a whole one from 0 up and wraps around
 * the 16 shades, so 18 gives the third, Camel; a negative one would find no shade and throw.
 */
function stuffOf(sort: string, number: number, grain?: number) {
  const { thing, weave } = SORTS[sort] ?? SORTS.lino!;
  const [, colour] = SHADES[number % SHADES.length]!;
  return { thing, colour, fabric: cloth('main', weave, colour, lighter(colour, 0.6), grain) };
}

/** The catalogue picture of a product of the materials store. */
export function ware(sort: string, number: number, luck: Luck): string {
  // Passes no grain, so that choice is left to `cloth`. The ratio of 1 below makes the picture
  // square.
  const { thing, colour, fabric } = stuffOf(sort, number);
  return onPaper(thing(colour, luck, fabric), fabric, 1, luck);
}

/** A close-up of a product's fabric, with a soft fold. */
export function closeup(sort: string, number: number, luck: Luck): string {
  const { fabric } = stuffOf(sort, number, 0.9);
  const bend = luck.between(-9, 9);
  // The start and the middle shift with `bend` and the end against it: 5 gives x values of -25, 5
  // and -17. The fold runs from -24 to 24, past the view's edges at 22.5, so its ends don't show.
  const fold = `M${-30 + bend} -24Q${bend} 0 ${-12 - bend} 24`;
  // Two faint dark strokes, the narrower on top, make a shadow with a soft edge. The pale one lies
  // 4 units to the left, where the light comes from.
  return svg(
    { left: -30, top: -22.5, width: 60, height: 45 },
    path('M-30 -22.5H30V22.5H-30Z', fabric.fill) +
      line(fold, '#000', 9, 'opacity=".07"') +
      line(fold, '#000', 4, 'opacity=".1"') +
      line(fold, '#fff', 2.5, 'opacity=".16" transform="translate(-4 0)"') +
      path('M-30 -22.5H30V22.5H-30Z', 'url(#corner)'),
    fabric.definition,
    800,
  );
}
