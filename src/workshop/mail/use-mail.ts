import { useIsFocused } from 'expo-router';
import { useState } from 'react';

import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { createOnce } from '@/workshop/records/create-once';

import { correo } from './correo';
import { domainOrdersQuery, inboxQuery } from './queries';
import { tellFailure } from './tell-failure';
import type { BandejaCorreo, Buzon, MensajeCorreo } from './types';

/** The workshop's mail, and what can be done with it: one thing at a time. */
export function useMail() {
  const { user } = useAuth();
  const inFront = useIsFocused();
  const inbox = useQuery({ ...inboxQuery(user?.id), enabled: inFront && user?.id != null });
  const orders = useQuery(domainOrdersQuery(user?.id));
  // The next read of the inbox may have begun before a message was opened.
  const [opened, setOpened] = useState<number[]>([]);
  const [busyWith, setBusyWith] = useState<number>();
  const { busy, run: runAlone } = useOneAtATime();
  const reload = () => inbox.refetch();
  const domain = orders.data?.find(({ status }) => status === 'active')?.domain;

  /** Resolves to whether it was done. `message` is the one that it is about. */
  const run = async (action: () => Promise<unknown>, message?: MensajeCorreo) => {
    let isDone = false;
    await runAlone(async () => {
      setBusyWith(message?.id);
      try {
        await action();
        isDone = true;
      } catch (failure) {
        tellFailure(failure);
      }
    });
    return isDone;
  };

  return {
    box: inbox.data && withOpened(inbox.data, opened),
    isLoading: inbox.isLoading,
    domain,
    busy,
    busyWith,
    run,
    reload,

    open: (row: MensajeCorreo, show: (message: MensajeCorreo) => void) =>
      run(async () => {
        const { id, mailbox_id, mailbox_address } = row;
        const message = await correo.leer(id, mailbox_id);
        setOpened((before) => [...before, id]);
        show({ ...message, mailbox_id, mailbox_address });
      }, row),
    archive: (message: MensajeCorreo) =>
      run(async () => {
        await correo.archivar(message.id);
        await reload();
      }, message),
    rename: (mailbox: number, name: string) =>
      run(async () => {
        await correo.nombre(mailbox, name);
        await reload();
      }),
    setNotices: (wanted: boolean) =>
      run(async () => {
        await correo.avisos(wanted);
        await reload();
      }),
    addMailbox: (name: string, choose: (mailbox: number) => void) =>
      run(async () => {
        const { id } = await createOnce<Buzon>({
          family: ['correo', 'buzones'],
          body: { address: `${name}@${domain}` },
          send: () => correo.crearBuzon(name),
          list: async () => (await correo.ver()).mailboxes ?? [],
          inWords: ({ address }) => [address],
        });
        await reload();
        choose(id);
      }),
  };
}

const withOpened = (box: BandejaCorreo, opened: number[]): BandejaCorreo => ({
  ...box,
  messages: box.messages.map((one) =>
    opened.includes(one.id) && !one.read_at ? { ...one, read_at: 'read' } : one,
  ),
});
