import type { AudioPlayer } from 'expo-audio';

/** One recording is heard at a time, and none while a microphone listens. */
let heard: AudioPlayer | null = null;

export function playAlone(player: AudioPlayer): void {
  if (heard !== player) pausePlayback();
  heard = player;
  player.play();
}

export const pausePlayback = (): void => heard?.pause();

/** For a player that is gone, and would fail at any further word. */
export function forgetPlayer(player: AudioPlayer): void {
  if (heard === player) heard = null;
}
