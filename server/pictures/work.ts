import { club, nordic, shell, wing } from './armchairs';
import { quilted, rolls, stitches, swatches, table } from './closeups';
import { anyCloth } from './cloth';
import type { Luck } from '../luck';
import { svg } from './drawing';
import { booth, carSeat, frame, headboard } from './fitted';
import type { Maker, Stuff } from './furniture';
import { PALETTES } from './palettes';
import { restored } from './restored';
import { inRoom } from './scene';
import { bench, diningChairs, pouf, stools } from './seats';
import { chester, roundSofa, straightSofa } from './sofas';

type Subject = (number: number, ratio: number, luck: Luck) => string;

/** Pictures of finished furniture in a room. The picture's number selects one of the `makers`. */
function pieces(...makers: Maker[]): Subject {
  return (number, ratio, luck) => {
    const make = makers[(number >> 2) % makers.length]!;
    const palette = luck.pick(PALETTES);
    const [first, second] = luck.pick(palette.cloths);
    const stuff: Stuff = {
      // Tufted furniture never gets a printed fabric, which would clash with its buttons.
      main: anyCloth(luck, 'main', first, second, make === chester || make === booth ? 0 : 0.18),
      second: anyCloth(luck, 'second', second, first, 0.4),
      wood: palette.wood,
      metal: palette.metal,
    };
    const { view, drawing } = inRoom(make(stuff, luck), palette, ratio, luck);
    return svg(view, drawing, stuff.main.definition + stuff.second.definition);
  };
}

const SUBJECTS = {
  butaca: pieces(club, wing, shell, nordic),
  sofa: pieces(straightSofa, chester, roundSofa),
  silla: pieces(diningChairs),
  banco: pieces(bench),
  taburete: pieces(stools),
  puf: pieces(pouf),
  reservado: pieces(booth),
  cabecero: pieces(headboard),
  asiento: pieces(carSeat),
  armazon: pieces(frame),
  restauracion: (number, ratio, luck) => restored([club, wing, nordic][number % 3]!, ratio, luck),
  telas: (_, ratio, luck) => swatches(ratio, luck),
  costura: (_, ratio, luck) => stitches(ratio, luck),
  capitone: (_, ratio, luck) => quilted(ratio, luck),
  rollos: (_, ratio, luck) => rolls(ratio, luck),
  mesa: (_, ratio, luck) => table(ratio, luck),
} satisfies Record<string, Subject>;
type SubjectName = keyof typeof SUBJECTS;

/**
 * Kinds of pictures with changing subjects. The picture's number selects one, so neighbours differ.
 */
const MIXED: Record<string, SubjectName[]> = {
  // prettier-ignore
  obra: [
    'butaca', 'telas', 'sofa', 'restauracion', 'cabecero', 'costura', 'silla', 'butaca', 'mesa', 'banco',
    'reservado', 'sofa', 'capitone', 'taburete', 'armazon', 'butaca', 'rollos', 'asiento', 'puf',
  ],
  portada: ['rollos', 'sofa', 'mesa', 'reservado', 'telas', 'capitone', 'silla'],
};

/** A picture of upholstery work. The same number shows the same work in every shape. */
export function work(kind: string, number: number, ratio: number, luck: Luck): string {
  const mixed = MIXED[kind] ?? MIXED.obra!;
  const subject = kind in SUBJECTS ? (kind as SubjectName) : mixed[number % mixed.length]!;
  return SUBJECTS[subject](number, ratio, luck);
}
