/*
 * Draws a voice note as a play button, a wave and a time, in two stages: a plain row without a
 * player, then `LoadedAudio` with one. Pressing the plain row sets `wanted`, which mounts the
 * player and starts it from an effect. `play` and `forget` share the module's `heard`, so starting
 * one note pauses another.
 */
import { useAudioPlayer, useAudioPlayerStatus, type AudioPlayer } from 'expo-audio';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { lengthOf } from '@/corvane/format/length';
import { Icon } from '@/corvane/icons/icon';
import { colors, fonts, spacing } from '@/corvane/theme/tokens';

import { playProgress, WAVE_HEIGHTS } from './audio-rules';

type Props = { uri?: string; durationSec?: number; own: boolean };

/**
 * A voice note. Its sound is loaded when it is first played, since a thread can hold hundreds; or at
 * once where only the sound knows how long it is.
 */
export function AudioMessage({ uri, durationSec = 0, own }: Props) {
  const [wanted, setWanted] = useState(false);
  // A note without a length loads unasked, but with `plays` false it stays silent until pressed.
  // Without a `uri`, a press is remembered and playback starts once one arrives.
  if (uri && (wanted || !durationSec)) {
    return <LoadedAudio uri={uri} durationSec={durationSec} own={own} plays={wanted} />;
  }
  return <AudioRow duration={durationSec} own={own} onPress={() => setWanted(true)} />;
}

type LoadedProps = Props & { uri: string; durationSec: number; plays: boolean };

function LoadedAudio({ uri, durationSec, own, plays }: LoadedProps) {
  const player = useAudioPlayer(uri, { updateInterval: 100 });
  const status = useAudioPlayerStatus(player);
  // The player reports 0 until the sound is loaded, so the length given with the message stands in
  // until then.
  const duration = status.duration || durationSec;
  const current = status.currentTime || 0;

  useEffect(() => {
    if (plays) play(player);
  }, [player, plays]);
  // Rewinding after the end puts `current` back to 0, so the row shows the full length again and
  // the next press plays from the start.
  useEffect(() => {
    if (!status.didJustFinish) return;
    player.pause();
    void player.seekTo(0);
  }, [player, status.didJustFinish]);
  // The player is released on unmount, so `heard` must let go of it, or the next `play` would call
  // `pause` on a released player.
  useEffect(() => () => forget(player), [player]);

  const toggle = async () => {
    if (status.playing) return player.pause();
    // At the very end there is nothing left to play, so it rewinds first and waits for that before
    // starting.
    if (playProgress(current, duration) === 1) await player.seekTo(0);
    play(player);
  };

  return (
    <AudioRow
      current={current}
      duration={duration}
      playing={status.playing}
      failed={!!status.error}
      own={own}
      onPress={toggle}
    />
  );
}

/** One voice note is heard at a time. */
let heard: AudioPlayer | null = null;

function play(player: AudioPlayer) {
  // The check keeps a player that is resumed from pausing itself.
  if (heard !== player) heard?.pause();
  heard = player;
  player.play();
}

function forget(player: AudioPlayer) {
  // Another note may have started since; its entry must stay.
  if (heard === player) heard = null;
}

type RowProps = {
  current?: number;
  duration: number;
  playing?: boolean;
  failed?: boolean;
  own: boolean;
  onPress: () => void;
};

function AudioRow({ current = 0, duration, playing = false, failed, own, onPress }: RowProps) {
  // Bars past this share of the wave are dimmed: at 0.5, those whose index divided by the number
  // of bars is above 0.5. The first bar is never dim, as 0 is not above any progress from 0 up. A
  // wave height of 0.5 draws a bar of 4 + 20 × 0.5 = 14.
  const progress = playProgress(current, duration);
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        aria-label={playing ? 'Pause' : 'Play'}
        hitSlop={6}
        style={styles.button}
        onPress={onPress}
      >
        <Icon name={playing ? 'pause' : 'play'} size={16} color="#000000" />
      </Pressable>
      <View style={styles.wave}>
        {WAVE_HEIGHTS.map((height, i) => (
          <View
            key={i}
            style={[
              styles.bar,
              { height: 4 + 20 * height },
              i / WAVE_HEIGHTS.length > progress && (own ? styles.ownDim : styles.dim),
            ]}
          />
        ))}
      </View>
      <Text style={[styles.time, own && styles.ownTime]}>
        {failed ? 'Failed' : lengthOf(playing || current > 0 ? current : duration)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minWidth: 200 },
  button: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    backgroundColor: '#FFFFFF',
  },
  wave: { flexDirection: 'row', alignItems: 'center', gap: 2, height: 26 },
  bar: { width: 3, borderRadius: 1.5, backgroundColor: colors.text },
  dim: { backgroundColor: 'rgba(255,255,255,0.25)' },
  ownDim: { backgroundColor: 'rgba(255,255,255,0.35)' },
  time: { fontFamily: fonts.regular, fontSize: 12, color: 'rgba(255,255,255,0.5)' },
  ownTime: { color: 'rgba(255,255,255,0.7)' },
});
