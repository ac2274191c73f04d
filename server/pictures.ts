import { luckOf } from './luck';
import { closeup, ware } from './pictures/goods';
import { material } from './pictures/materials';
import { person } from './pictures/people';
import { logo } from './pictures/signs';
import { work } from './pictures/work';

const SHAPES: Record<string, number> = { '1x1': 1, '4x5': 4 / 5, '3x2': 3 / 2, pano: 5 / 2 };

/**
 * A drawn sample picture by its name, KIND-NUMBER[-SHAPE].svg: always the same one for a name.
 *
 * Kinds: `persona` (even numbers are women, odd ones men), `logo` and `portada` of a workshop,
 * `material` from a shop, and `obra`, upholstery work of any sort. One sort has its own name:
 * `butaca`, `sofa`, `silla`, `banco`, `taburete`, `puf`, `reservado`, `cabecero`, `asiento` (of a
 * car), `armazon`, `restauracion` (before and after), `telas`, `costura`, `capitone`, `rollos`, `mesa`.
 * What the materials store sells is `articulo-SORT`, and `detalle-SORT` from close by: `goods.ts` has
 * the sorts, and the number picks the colour.
 * Shapes: `1x1` (when none is named), `4x5`, `3x2`, `pano`.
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
