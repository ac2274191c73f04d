/*
 * Joins the inbox query, the domain orders and the mail actions for the screen. Most actions go
 * through `run`, which adds the failure texts and hands them to one job runner; sending uses a
 * second runner, so it doesn't show up in `busy`. The ids of opened messages are kept here and
 * laid over the fetched inbox each time it is returned.
 */
import { useState } from 'react';

import { newsRead } from '@/core/api/news';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { useJobs } from '@/core/ui/use-jobs';
import { createOnce } from '@/workshop/records/create-once';

import { correo } from './correo';
import { domainOrdersQuery, inboxQuery } from './queries';
import type { BandejaCorreo, Buzon, MensajeCorreo } from './types';
import { NOT_DONE, whyNot } from './why-not';
import { useMailWords } from './words';

/**
 * The workshop's inbox and its actions. Actions run one at a time; mails are sent independently of
 * them.
 */
export function useMail() {
  const { user } = useAuth();
  const { t, title } = useMailWords();
  const why = (failure: unknown) => t(whyNot(failure));
  // `inboxQuery` has no `enabled` of its own, unlike `domainOrdersQuery`, so the check for a
  // signed-in user is added here.
  const inbox = useQuery({ ...inboxQuery(user?.id), enabled: user?.id != null });
  const orders = useQuery(domainOrdersQuery(user?.id));
  // The ids of the messages opened here. They are shown as read, even if the list was fetched
  // before they were opened.
  const [opened, setOpened] = useState<number[]>([]);
  const { busy, content: busyWith, run: begin } = useJobs<number | undefined>('own mail', title);
  const outbox = useJobs('own outgoing mail', title);
  // Undefined until the orders are loaded, and also if none is active. `addMailbox` puts it into
  // the address, so a domain must be there before that is called.
  const domain = orders.data?.find(({ status }) => status === 'active')?.domain;

  /** Resolves to whether the action succeeded. */
  const run = (name: string, action: () => Promise<unknown>, about?: string, message?: number) =>
    begin(name, action, t(NOT_DONE), { whyNot: why, about, content: message });
  // The id is part of the job's name, as in `archive 7`, which keeps the same action on two
  // messages apart. It is also passed as the job's content, which is where `busyWith` comes from.
  const runWith = ({ id, subject }: MensajeCorreo, name: string, action: () => Promise<unknown>) =>
    run(`${name} ${id}`, action, `«${subject || t('(Sin asunto)')}»`, id);

  return {
    box: inbox.data && withOpened(inbox.data, opened),
    isLoading: inbox.isLoading,
    failure: inbox.error,
    domain,
    busy,
    busyWith,
    run,
    reload: () => inbox.refetch(),

    /** Sends a mail in the background, so that the user can write and send others meanwhile. */
    send: (name: string, about: string, action: () => Promise<unknown>) =>
      outbox.run(name, action, t(NOT_DONE), { whyNot: why, about, turn: name }),
    // Fetches the message in full, because a list row lacks the attachments. The mailbox fields
    // are copied from the row, since the server doesn't send them and `answerTo` takes the sender
    // from `mailbox_id`. The id joins `opened` only after the read succeeds, so a message that
    // failed to open stays unread.
    open: (row: MensajeCorreo, show: (message: MensajeCorreo) => void) => {
      const { id, mailbox_id, mailbox_address } = row;
      const read = async () => {
        const message = await correo.leer(id, mailbox_id);
        setOpened((before) => [...before, id]);
        show({ ...message, mailbox_id, mailbox_address });
      };
      return runWith(row, 'open', read);
    },
    archive: (message: MensajeCorreo) =>
      runWith(message, 'archive', () => correo.archivar(message.id)),
    rename: (mailbox: number, name: string) =>
      run(`rename ${mailbox}`, () => correo.nombre(mailbox, name), name),
    setNotifications: (wanted: boolean) =>
      run('notifications', () => correo.avisos(wanted), t('Avisos por email')),
    // `choose` gets the id of the new mailbox last, after `newsRead` has finished. If a step
    // before it throws, nothing is chosen.
    addMailbox: (name: string, choose: (mailbox: number) => void) => {
      const address = `${name}@${domain}`;
      const add = async () => {
        const { id } = await createOnce<Buzon>({
          family: ['correo', 'buzones'],
          sent: { address },
          make: () => correo.crearBuzon(name),
          list: async () => (await correo.ver()).mailboxes ?? [],
          inWords: ({ address }) => [address],
        });
        await newsRead();
        choose(id);
      };
      return run('add', add, address);
    },
  };
}

/**
 * Marks the opened messages as read in a copy, leaving the query's data untouched. With `opened` =
 * [7], an unread message 7 gets `read_at: 'read'` and an unread 8 stays as it is. That value only
 * has to be truthy; it is not a date. A real `read_at` from the server is kept.
 */
const withOpened = (box: BandejaCorreo, opened: number[]): BandejaCorreo => ({
  ...box,
  messages: box.messages.map((one) =>
    opened.includes(one.id) && !one.read_at ? { ...one, read_at: 'read' } : one,
  ),
});
