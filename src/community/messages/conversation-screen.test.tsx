import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Profiler } from 'react';

import { api } from '@/core/api/client';
import { queryClient } from '@/core/query/query-client';

import { Conversacion } from './conversation-screen';

jest.mock('@/core/device/secure-store');
jest.mock('expo-router', () => ({
  useIsFocused: () => mockFocused,
  usePathname: () => '/mensajes/7',
  useRouter: () => ({}),
}));
jest.mock('@/core/session/auth-provider', () => ({ useAuth: () => ({ user: { id: 5 } }) }));

let mockFocused = true;
let texts: string[];
let asked: string[];
let answer: Promise<void>;
/** What the server says of the conversation, where it doesn't tell the texts. */
let odd: unknown;
api.defaults.adapter = async (config) => {
  asked.push(`${config.method} ${config.url}`);
  if (config.method === 'post') await answer;
  const data: Record<string, unknown> = {
    '/velmora/mensajes': { person_id: 1, data: [] },
    '/admin/chat/presence': { data: { online: [7], last_seen: {}, last_active: {} } },
    '/velmora/mensajes/7': odd ?? {
      data: {
        messages: texts.map((message, id) => ({
          id,
          outgoing_person_id: 7,
          message,
          attachments: [],
          created_at: '2026-01-05 10:00:00',
        })),
        has_more: false,
        participants: { 7: { name: 'Ana' } },
      },
    },
  };
  return { data: data[config.url!], status: 200, statusText: '', headers: {}, config };
};

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const drawn = jest.fn();
const conversation = () => (
  <QueryClientProvider client={queryClient}>
    <Profiler id="conversation" onRender={drawn}>
      <Conversacion id="7" />
    </Profiler>
  </QueryClientProvider>
);

beforeEach(async () => {
  jest.useFakeTimers();
  queryClient.clear();
  [mockFocused, texts, asked, odd] = [true, ['Hola'], [], undefined];
});
afterEach(() => jest.useRealTimers());

test('polls without news draw nothing, and none are made under another screen', async () => {
  const { rerender } = render(conversation());
  await pass(1000);
  expect(screen.getByText('En línea')).toBeOnTheScreen();

  asked = [];
  drawn.mockClear();
  await pass(30_000);
  expect(asked.filter((path) => path === 'get /velmora/mensajes/7')).toHaveLength(10);
  expect(drawn).not.toHaveBeenCalled();

  texts.push('¿Estás?');
  await pass(3000);
  expect(screen.getByText('¿Estás?')).toBeOnTheScreen();
  expect(drawn).toHaveBeenCalled();

  mockFocused = false;
  rerender(conversation());
  asked = [];
  await pass(30_000);
  expect(asked).toEqual([]);
});

test.each(['', {}, { data: null }, { data: {} }, { data: { messages: [null] } }])(
  'a poll that is answered with %j leaves the conversation as it is',
  async (answered) => {
    render(conversation());
    await pass(1000);
    odd = answered;
    await pass(6000);
    expect(screen.getByText('Hola')).toBeOnTheScreen();
    odd = { data: { messages: [null, { id: 1, outgoing_person_id: 7, message: 'Sigo aquí' }] } };
    await pass(6000);
    expect(screen.getByText('Sigo aquí')).toBeOnTheScreen();
  },
);

test('a text stands still while it is being sent', async () => {
  render(conversation());
  await pass(1000);
  const field = screen.getByLabelText('Escribir mensaje');
  let arrive = () => {};
  answer = new Promise((resolve) => (arrive = resolve));
  fireEvent.changeText(field, 'Ya voy');
  fireEvent.press(screen.getByRole('button', { name: 'Enviar mensaje' }));
  fireEvent.changeText(field, 'Ya voy, espera');
  expect(field.props.value).toBe('Ya voy');
  arrive();
  await pass(100);
  expect(field.props.value).toBe('');
  expect(asked.filter((path) => path.startsWith('post'))).toHaveLength(1);
});
