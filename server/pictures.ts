import { luckOf } from './luck';
import { closeup, ware } from './pictures/goods';
import { material } from './pictures/materials';
import { person } from './pictures/people';
import { logo } from './pictures/signs';
import { work } from './pictures/work';

const SHAPES: Record<string, number> = { '1x1': 1, '4x5': 4 / 5, '3x2': 3 / 2, pano: 5 / 2 };

/**
 * Generates a sample picture from its name, KIND-NUMBER[-SHAPE].svg. The same name always gives the
 * same picture.
 *
 * Kinds: `persona` (a portrait; even numbers are women, odd ones men), a workshop's `logo` and
 * `portada` (cover picture), `material` (a shop's product), and `obra` (any upholstery work).
 * Particular subjects: `butaca`, `sofa`, `silla`, `banco`, `taburete`, `puf`, `reservado`,
 * `cabecero`, `asiento` (of a car), `armazon`, `restauracion` (before and after), `telas`,
 * `costura`, `capitone`, `rollos`, `mesa`.
 *
 * Products of the materials store: `articulo-SORT`, and `detalle-SORT` for a close-up. `goods.ts`
 * lists the sorts, and the number selects the colour.
 *
 * Shapes: `1x1` (default), `4x5`, `3x2`, `pano`.
 */
export function picture(name: string): { body: string; type: string } {
  const [, kind = 'obra', number = '0', shape = ''] =
    /^([a-z-]+?)-(\d+)(?:-(\w+))?(?:\.svg)?$/.exec(name) ?? [];
  const luck = luckOf(`${kind}-${number}`);
  const ratio = SHAPES[shape] ?? (kind === 'portada' ? 3 : 1);
  const draw: Record<string, () => string> = {
    persona: () => person(Number(number), luck),
    logo: () => logo(Number(number), luck),
    material: () => material(Number(number), ratio, luck),
  };
  const [, view, sort] = /^(articulo|detalle)-(\w+)$/.exec(kind) ?? [];
  if (sort) draw[kind] = () => (view === 'detalle' ? closeup : ware)(sort, Number(number), luck);
  const body = (draw[kind] ?? (() => work(kind, Number(number), ratio, luck)))();
  return { body, type: 'image/svg+xml' };
}
