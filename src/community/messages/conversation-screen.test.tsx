import { act, fireEvent, screen } from '@testing-library/react-native';
import { AxiosError } from 'axios';
import { router } from 'expo-router';
import { Profiler } from 'react';

import { pass, renderScreen } from '@/core/shell/testing';

import { Conversacion } from './conversation-screen';

let texts: string[];
/** If set, the server's response for the conversation, in place of one with `texts`. */
let odd: unknown;
const thread = () => ({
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
});

const drawn = jest.fn();
const openThread = (send?: () => Promise<object>) => {
  [texts, odd] = [['Hola'], undefined];
  return renderScreen(
    <Profiler id="conversation" onRender={drawn}>
      <Conversacion id={7} />
    </Profiler>,
    {
      route: '/mensajes/7',
      answers: {
        '/velmora/mensajes': { person_id: 1, data: [] },
        '/admin/chat/presence': { data: { online: [7], last_seen: {}, last_active: {} } },
        '/velmora/mensajes/7': ({ method }) => (method === 'post' ? send?.() : (odd ?? thread())),
      },
    },
  );
};

test('polls without news draw nothing, and none are made under another screen', async () => {
  const { asked } = await openThread();
  await pass(1000);
  expect(screen.getByText('En línea')).toBeOnTheScreen();

  asked.length = 0;
  drawn.mockClear();
  await pass(30_000);
  expect(asked.filter((path) => path === 'get /velmora/mensajes/7')).toHaveLength(10);
  expect(drawn).not.toHaveBeenCalled();

  texts.push('¿Estás?');
  await pass(3000);
  expect(screen.getByText('¿Estás?')).toBeOnTheScreen();
  expect(drawn).toHaveBeenCalled();

  act(() => router.push('/ranking'));
  asked.length = 0;
  await pass(30_000);
  expect(asked).toEqual([]);
});

test.each(['', {}, { data: null }, { data: {} }, { data: { messages: [null] } }])(
  'a poll that is answered with %j leaves the conversation as it is',
  async (answered) => {
    await openThread();
    await pass(1000);
    odd = answered;
    await pass(6000);
    expect(screen.getByText('Hola')).toBeOnTheScreen();
    odd = { data: { messages: [null, { id: 1, outgoing_person_id: 7, message: 'Sigo aquí' }] } };
    await pass(6000);
    expect(screen.getByText('Sigo aquí')).toBeOnTheScreen();
  },
);

test('the field is free for the next text at once, and two taps send one', async () => {
  let arrive = (_: object) => {};
  const { asked } = await openThread(() => new Promise((resolve) => (arrive = resolve)));
  await pass(1000);
  const field = screen.getByLabelText('Escribir mensaje');
  const send = screen.getByRole('button', { name: 'Enviar mensaje' });
  fireEvent.changeText(field, 'Ya voy');
  act(() => {
    fireEvent.press(send);
    fireEvent.press(send);
  });
  expect(field.props.value).toBe('');
  expect(screen.getByText('Enviando…')).toBeOnTheScreen();
  fireEvent.changeText(field, 'Espera');
  await pass(0);
  arrive({ data: { id: 5, outgoing_person_id: 1, message: 'Ya voy' } });
  await pass(100);
  expect(screen.queryByText('Enviando…')).toBeNull();
  expect(field.props.value).toBe('Espera');
  expect(asked.filter((path) => path.startsWith('post'))).toHaveLength(1);
});

test('a message whose response was lost is not offered for a retry once it is listed', async () => {
  const { asked } = await openThread(() => Promise.reject(new AxiosError('Network Error')));
  await pass(1000);
  const field = screen.getByLabelText('Escribir mensaje');
  const send = screen.getByRole('button', { name: 'Enviar mensaje' });
  fireEvent.changeText(field, 'Ya voy');
  odd = {};
  fireEvent.press(send);
  await pass(5000);
  expect(screen.getByText(/^No se pudo enviar/)).toBeOnTheScreen();
  expect(field.props.value).toBe('Ya voy');
  expect(send).toBeDisabled();

  odd = { data: { messages: [{ id: 9, outgoing_person_id: 1, message: 'Ya voy' }] } };
  await pass(5000);
  expect(field.props.value).toBe('');
  expect(screen.queryByText(/^No se pudo enviar/)).toBeNull();
  expect(asked.filter((path) => path.startsWith('post'))).toHaveLength(1);
});
