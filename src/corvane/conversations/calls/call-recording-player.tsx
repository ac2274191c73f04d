import { useAudioPlayer, useAudioPlayerStatus, type AudioPlayer } from 'expo-audio';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { lengthOf } from '@/corvane/kit/format/length';
import { setPlaybackAudioMode } from '@/corvane/kit/messaging/voice/audio-modes';
import { forgetPlayer, playAlone } from '@/corvane/kit/messaging/voice/playback';

import { CallPill } from './call-pill';
import { getCallRecordingSource } from './recordings';

type Props = {
  callLogId: number | null | undefined;
  /** False while the server is still processing the recording. */
  hasRecording?: boolean;
};

/** Plays the recording of a call. Downloads it only on the first tap, to keep long lists fast. */
export function CallRecordingPlayer({ callLogId, hasRecording = true }: Props) {
  const [uri, setUri] = useState<string>();
  const [failed, setFailed] = useState(false);
  const { busy, run } = useOneAtATime();

  if (!callLogId) return null;
  if (!hasRecording) return <CallPill label="Recording processing…" />;
  if (uri) {
    const fail = () => {
      setUri(undefined);
      setFailed(true);
    };
    return <LoadedRecording uri={uri} onFail={fail} />;
  }

  const load = () =>
    run(async () => {
      setFailed(false);
      await setPlaybackAudioMode();
      await getCallRecordingSource(callLogId).then(
        (source) => setUri(source.uri),
        () => setFailed(true),
      );
    });

  return (
    <CallPill
      icon={failed ? 'refresh' : 'play'}
      label={failed ? 'Retry' : 'Play'}
      busy={busy}
      onPress={load}
    >
      <Track share={0} />
    </CallPill>
  );
}

/** If less than this many seconds are left, Play starts the recording over. */
const END_SECONDS = 0.25;

/** Plays as soon as the recording has loaded, since the user already tapped Play. */
function LoadedRecording({ uri, onFail }: { uri: string; onFail: () => void }) {
  const player = useAudioPlayer(uri, { updateInterval: 250 });
  const status = useAudioPlayerStatus(player);
  const { isLoaded, playing, duration, currentTime, didJustFinish } = status;

  useEffect(() => {
    if (isLoaded) playAlone(player);
  }, [player, isLoaded]);
  const fail = useEffectEvent(onFail);
  useEffect(() => {
    // Listen for errors instead of reading them from `status`, where a later update can replace an
    // error before it is rendered.
    const listener = player.addListener('playbackStatusUpdate', ({ error }) => {
      if (error) fail();
    });
    return () => {
      listener.remove();
      forgetPlayer(player);
    };
  }, [player]);

  const toggle = async () => {
    if (playing) return player.pause();
    await setPlaybackAudioMode();
    const ended = didJustFinish || (duration > 0 && currentTime >= duration - END_SECONDS);
    await playFrom(player, ended ? 0 : undefined);
  };

  return (
    <CallPill
      icon={playing ? 'pause' : 'play'}
      label={
        !isLoaded
          ? 'Loading…'
          : duration > 0
            ? `${lengthOf(currentTime)} / ${lengthOf(duration)}`
            : 'Play'
      }
      busy={!isLoaded}
      onPress={toggle}
    >
      <Track share={duration > 0 ? Math.min(currentTime / duration, 1) : 0} />
    </CallPill>
  );
}

async function playFrom(player: AudioPlayer, start: number | undefined) {
  if (start !== undefined) await player.seekTo(start);
  playAlone(player);
}

const Track = ({ share }: { share: number }) => (
  <View style={styles.track}>
    <View style={[styles.played, { width: `${share * 100}%` }]} />
  </View>
);

const styles = StyleSheet.create({
  track: {
    width: 72,
    height: 3,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.25)',
  },
  played: { height: 3, backgroundColor: '#FFFFFF' },
});
