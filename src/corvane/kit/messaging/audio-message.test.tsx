/*
 * Tests voice notes against a fake `expo-audio`, whose players record themselves in a shared list
 * and change status only when told to. The tests press the rendered buttons, push status changes
 * into a player, then check the labels and the number of players made.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { AudioStatus } from 'expo-audio';

import { AudioMessage } from './audio-message';

type Status = Partial<AudioStatus>;

/**
 * In order of creation, not of position on the screen. Its length shows how many times audio was
 * loaded.
 */
const players: MockPlayer[] = [];

class MockPlayer {
  listeners = new Set<(status: Status) => void>();
  status: Status = { playing: false, currentTime: 0, duration: 5 };
  constructor(readonly uri: string) {
    players.push(this);
  }
  addListener(_: string, listener: (status: Status) => void) {
    this.listeners.add(listener);
    return { remove: () => void this.listeners.delete(listener) };
  }
  /**
   * Clears `didJustFinish` unless the change sets it, so the end of a note is reported in one
   * update only.
   */
  tell(change: Status) {
    this.status = { ...this.status, didJustFinish: false, ...change };
    this.listeners.forEach((listener) => listener(this.status));
  }
  play = () => this.tell({ playing: true });
  pause = () => this.tell({ playing: false });
  seekTo = async (currentTime: number) => this.tell({ currentTime });
}

// Jest moves this call above the imports, so the factory fetches React itself. It may refer to
// `MockPlayer` because the name starts with "mock" in any case.
jest.mock('expo-audio', () => {
  const { useEffect, useState } = jest.requireActual<typeof import('react')>('react');
  return {
    useAudioPlayer(uri: string) {
      const [made, setMade] = useState(() => new MockPlayer(uri));
      // A changed address makes a new player, so a re-signed address that reached this hook would
      // show up in `players`.
      if (made.uri === uri) return made;
      const next = new MockPlayer(uri);
      setMade(next);
      return next;
    },
    useAudioPlayerStatus(player: MockPlayer) {
      const [status, setStatus] = useState(player.status);
      useEffect(() => player.addListener('', setStatus).remove, [player]);
      return status;
    },
  };
});

beforeEach(() => players.splice(0));

const buttons = () =>
  screen.getAllByRole('button').map((button) => button.props.accessibilityLabel);
const press = (i: number) => fireEvent.press(screen.getAllByRole('button')[i]!);

test('a note is loaded when it is played, one is heard at a time, and the end leads to the start', () => {
  render(
    <>
      <AudioMessage uri="a.m4a" durationSec={5} own />
      <AudioMessage uri="b.m4a" own={false} />
    </>,
  );
  // Only the second note is loaded before it is played, to find out its length.
  expect(players.map(({ uri }) => uri)).toEqual(['b.m4a']);
  // One length comes from the prop, the other from the loaded player.
  expect(screen.getAllByText('0:05')).toHaveLength(2);

  press(0);
  expect(buttons()).toEqual(['Pause', 'Play']);
  press(1);
  expect(buttons()).toEqual(['Play', 'Pause']);

  // The second note was loaded first, so its player heads the list.
  const [second] = players;
  act(() => second!.tell({ currentTime: 3.4 }));
  expect(screen.getByText('0:03')).toBeOnTheScreen();
  act(() => second!.tell({ currentTime: 5, didJustFinish: true }));
  expect(buttons()).toEqual(['Play', 'Play']);
  expect(second!.status.currentTime).toBe(0);
});

test('a note goes on when the thread is read again and its address is signed anew', () => {
  render(<AudioMessage uri="a.m4a?signed=1" durationSec={5} own />);
  press(0);
  screen.rerender(<AudioMessage uri="a.m4a?signed=2" durationSec={5} own />);
  expect([players.length, buttons()]).toEqual([1, ['Pause']]);
});

test('a note that cannot be played says so, and the next tap tries again', () => {
  render(<AudioMessage uri="a.m4a" durationSec={5} own />);
  press(0);
  act(() => players[0]!.tell({ error: 'gone' }));
  expect(screen.getByText('Failed')).toBeOnTheScreen();
  // The failure unmounted the first player's component, so this tap mounts a new one with a second
  // player.
  press(0);
  expect(players).toHaveLength(2);
  expect(buttons()).toEqual(['Pause']);
});
