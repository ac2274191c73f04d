/*
 * Checks that a playback error turns the player into a Retry pill, with the audio library and the
 * download replaced by mocks so that the test can raise the error itself.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { CallRecordingPlayer } from './call-recording-player';

/**
 * Holds the listener that the player registers. It is set on mount of the loaded player, so call
 * it only after Play was pressed.
 */
let mockTell: (status: { error: string }) => void;
jest.mock('expo-audio', () => {
  const player = {
    addListener: (_: string, hear: typeof mockTell) => {
      mockTell = hear;
      return { remove: () => undefined };
    },
  };
  return {
    setAudioModeAsync: async () => undefined,
    useAudioPlayer: () => player,
    // Stays unloaded, which keeps the label at "Loading…" until the error.
    useAudioPlayerStatus: () => ({ isLoaded: false, duration: 0, currentTime: 0 }),
  };
});
jest.mock('./recordings', () => ({
  getCallRecordingSource: async () => ({ uri: 'https://x/1.mp3' }),
}));

test('a recording that cannot be played offers another try', async () => {
  render(<CallRecordingPlayer callLogId={1} />);
  await act(async () => fireEvent.press(screen.getByText('Play')));
  expect(screen.getByText('Loading…')).toBeOnTheScreen();
  act(() => mockTell({ error: 'The line is gone' }));
  expect(screen.getByText('Retry')).toBeOnTheScreen();
});
