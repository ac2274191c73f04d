/*
 * Renders single bubbles and checks what they show: the retry of a failed message, the delivery
 * line of an own message, and the initials beside someone else's.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { ChatBubble } from './chat-bubble';
import type { ChatMessage } from './records';

const message: ChatMessage = { id: 1, message: '**Done**', created_at: '2026-03-05T15:05:00Z' };

test('a failed message is sent again by a tap on it', () => {
  const retry = jest.fn();
  render(<ChatBubble own message={message} optimisticStatus="failed" onRetry={retry} />);
  expect(screen.getByText('Not delivered · Tap to retry')).toBeOnTheScreen();
  fireEvent.press(screen.getByLabelText('Message not delivered — tap to retry'));
  expect(retry).toHaveBeenCalledTimes(1);
});

// A scheduled message shows its time like a sent one. The reads are only counted, so empty objects
// will do.
test.each([
  ['sending', [], /^\*\*Done\*\*Sending…$/],
  ['scheduled', [], /^\*\*Done\*\*\d+:05 [AP]M$/],
  [undefined, [{}], /M Seen$/],
  [undefined, [{}, {}, {}], /M Seen 3$/],
] as const)('an own message that is %s, with the reads %j', (status, reads, shown) => {
  render(<ChatBubble own message={{ ...message, reads: [...reads] }} optimisticStatus={status} />);
  const texts = screen.getAllByText(/./).map((text) => text.props.children);
  expect(texts.join(' ').replace('Done** ', 'Done**')).toMatch(shown);
});

// The avatar name wins over the sender's name. One word gives its first two letters, and no name
// at all gives "#". The text reads "Done" without asterisks because other people's messages are
// formatted.
test.each([
  ['  ada zavevazi ', 'Ben', 'AZ'],
  [undefined, 'Zaz', 'ZA'],
  ['x', '', 'X'],
  [undefined, undefined, '#'],
])('the initials for the name %p of the sender %p', (avatarName, senderName, initials) => {
  render(
    <ChatBubble own={false} message={message} avatarName={avatarName} senderName={senderName} />,
  );
  expect(screen.getByText(initials)).toBeOnTheScreen();
  expect(screen.getByText('Done')).toBeOnTheScreen();
});
