import type { AudioPlayer } from 'expo-audio';

/** The current player. Only one recording plays at a time, and none while a microphone is open. */
let heard: AudioPlayer | null = null;

export function playAlone(player: AudioPlayer): void {
  if (heard !== player) pausePlayback();
  heard = player;
  player.play();
}

export const pausePlayback = (): void => heard?.pause();

/** Call when a player is released: any further call on it would throw. */
export function forgetPlayer(player: AudioPlayer): void {
  if (heard === player) heard = null;
}
