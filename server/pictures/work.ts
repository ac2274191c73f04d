import { anyCloth } from './cloth';
import { path, shadow, svg, type Luck } from './drawing';
import { MAKERS, type Maker } from './furniture';
import { above, besides, PALETTES, roomAround } from './room';

/** A finished piece in its room, framed so that it fills the picture whatever the picture's shape. */
export function pieceInRoom(make: Maker, ratio: number, luck: Luck): string {
  const palette = luck.pick(PALETTES);
  const [first, second] = luck.pick(palette.cloths);
  const stuff = {
    main: anyCloth(luck, 'main', first, second),
    second: anyCloth(luck, 'second', second, first, 0.4),
    wood: palette.wood,
    metal: palette.metal,
  };
  const piece = make(stuff, luck);
  const width = Math.max(piece.width * 1.28, piece.height * 1.5 * ratio);
  const height = width / ratio;
  const bottom = Math.min(height * 0.2, 46);
  const frame = { left: -width / 2, right: width / 2, top: bottom - height, bottom };
  return svg(
    { left: frame.left, top: frame.top, width, height },
    roomAround(palette, frame, luck) +
      above(palette, frame, piece, luck) +
      besides(palette, frame, piece, luck) +
      shadow(0, piece.width * 1.12) +
      piece.drawing +
      path(
        `M${frame.left} ${frame.top}H${frame.right}V${frame.bottom}H${frame.left}Z`,
        'url(#corner)',
      ),
    stuff.main.definition + stuff.second.definition,
  );
}

const ALL = Object.values(MAKERS).flat();

/** Neighbouring numbers show different subjects; the same number is the same piece in any shape. */
export function work(subject: string, number: number, ratio: number, luck: Luck): string {
  const makers = MAKERS[subject as keyof typeof MAKERS] as Maker[] | undefined;
  return pieceInRoom(makers ? luck.pick(makers) : ALL[(number * 7) % ALL.length]!, ratio, luck);
}
