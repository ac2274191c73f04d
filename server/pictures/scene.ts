/*
 * Chooses a frame around a piece and stacks the scene inside it: room, wall pictures, side
 * objects, floor shadow, the piece and finally a shading over everything. One luck runs through
 * these steps, so their order affects the result.
 */
import type { Luck } from '../luck';
import { path, shadow } from './drawing';
import type { Piece } from './furniture';
import type { Palette } from './palettes';
import { above, besides } from './props';
import { roomAround } from './room';

/**
 * Takes the larger of two widths, so both dimensions fit: a 200 by 80 piece at ratio 1 needs 256
 * or 120, and gets 256.
 */
function framed(piece: Piece, ratio: number) {
  const width = Math.max(piece.width * 1.28, piece.height * 1.5 * ratio);
  const height = width / ratio;
  const bottom = Math.min(height * 0.2, 46);
  return { left: -width / 2, right: width / 2, top: bottom - height, bottom };
}

/** Draws a piece of furniture in a room, framed so that it fills a picture of any shape. */
export function inRoom(piece: Piece, palette: Palette, ratio: number, luck: Luck) {
  const frame = framed(piece, ratio);
  const { left, right, top, bottom } = frame;
  return {
    view: { left, top, width: right - left, height: bottom - top },
    drawing:
      roomAround(palette, frame, luck) +
      (piece.hangs ? '' : above(palette, frame, piece, luck)) +
      besides(palette, frame, piece, luck) +
      shadow(0, piece.width * 1.16, 7, -2) +
      piece.drawing +
      path(`M${left} ${top}H${right}V${bottom}H${left}Z`, 'url(#corner)'),
  };
}
