/**
 * The relative bar heights of the waveform. They are the same for every voice note, whatever its
 * sound.
 */
export const WAVE_HEIGHTS = [
  0.35, 0.6, 0.85, 0.5, 0.7, 1, 0.45, 0.65, 0.9, 0.4, 0.75, 0.55, 0.8, 0.5, 0.95, 0.6, 0.4, 0.7,
  0.85, 0.45, 0.65, 0.5, 0.9, 0.55, 0.7, 0.4,
];

/** The played part of a recording, from 0 to 1. */
export const playProgress = (current: number, duration: number): number =>
  duration > 0 ? Math.min(1, current / duration) : 0;
