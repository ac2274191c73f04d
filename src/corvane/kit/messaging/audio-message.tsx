import { useAudioPlayer, useAudioPlayerStatus } from 'expo-audio';
import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import { lengthOf } from '@/corvane/kit/format/length';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { playProgress, WAVE_HEIGHTS } from './audio-rules';
import { forgetPlayer, playAlone } from './voice/playback';

type Props = { uri?: string; durationSec?: number; own: boolean };

/**
 * A voice note in a thread. Its audio file is loaded on first play, since a thread can hold
 * hundreds of notes. If the message doesn't tell the note's length, the file is loaded at once to
 * find out.
 */
export function AudioMessage({ uri, durationSec, own }: Props) {
  const [state, setState] = useState<'resting' | 'wanted' | 'failed'>('resting');
  const duration = Number(durationSec) || 0;
  const shared = { duration, own };

  if (uri && (state === 'wanted' || (state === 'resting' && !duration))) {
    const fail = () => setState('failed');
    return <LoadedAudio uri={uri} plays={state === 'wanted'} onFail={fail} {...shared} />;
  }
  const play = () => setState(uri ? 'wanted' : 'failed');
  return <AudioRow failed={state === 'failed'} onPress={play} {...shared} />;
}

type LoadedProps = {
  uri: string;
  duration: number;
  own: boolean;
  /** Whether to play the note as soon as it is loaded. */
  plays: boolean;
  onFail: () => void;
};

function LoadedAudio({ uri, duration: expected, own, plays, onFail }: LoadedProps) {
  // Keep the first URL: each refetch of the thread may re-sign it, which must not restart playback.
  const [source] = useState(uri);
  const player = useAudioPlayer(source, { updateInterval: 100 });
  const status = useAudioPlayerStatus(player);
  const duration = status.duration || expected;
  const current = status.currentTime || 0;

  const fail = useEffectEvent(onFail);
  useEffect(() => {
    // Detect the end of the note with a listener, not with `status`: the next status update can
    // replace this one before it has rendered.
    const listener = player.addListener('playbackStatusUpdate', ({ didJustFinish, error }) => {
      if (error) fail();
      if (!didJustFinish) return;
      player.pause();
      void player.seekTo(0);
    });
    return () => {
      listener.remove();
      forgetPlayer(player);
    };
  }, [player]);
  useEffect(() => {
    if (plays) playAlone(player);
  }, [player, plays]);

  const toggle = async () => {
    if (status.playing) return player.pause();
    if (playProgress(current, duration) === 1) await player.seekTo(0);
    playAlone(player);
  };

  return (
    <AudioRow
      current={current}
      duration={duration}
      playing={status.playing}
      busy={plays && status.isBuffering && !status.playing}
      own={own}
      onPress={toggle}
    />
  );
}

type RowProps = {
  current?: number;
  duration: number;
  playing?: boolean;
  busy?: boolean;
  failed?: boolean;
  own: boolean;
  onPress: () => void;
};

function AudioRow(props: RowProps) {
  const { current = 0, duration, playing = false, busy = false, failed = false, own } = props;
  const progress = playProgress(current, duration);
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        aria-label={playing ? 'Pause' : 'Play'}
        aria-busy={busy}
        hitSlop={6}
        style={styles.button}
        onPress={props.onPress}
      >
        {busy ? (
          <ActivityIndicator size="small" color={colors.onBrand} />
        ) : (
          <Icon name={playing ? 'pause' : 'play'} size={16} color={colors.onBrand} />
        )}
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
    backgroundColor: colors.brand,
  },
  wave: { flexDirection: 'row', alignItems: 'center', gap: 2, height: 26 },
  bar: { width: 3, borderRadius: 1.5, backgroundColor: colors.text },
  dim: { backgroundColor: 'rgba(255,255,255,0.25)' },
  ownDim: { backgroundColor: 'rgba(255,255,255,0.35)' },
  time: {
    minWidth: 28,
    fontFamily: fonts.regular,
    fontSize: 12,
    lineHeight: 18,
    color: 'rgba(255,255,255,0.5)',
  },
  ownTime: { color: 'rgba(255,255,255,0.7)' },
});
