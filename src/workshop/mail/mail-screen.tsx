/*
 * Shows the inbox and, over it, at most one page: a message, the composer or the form for a new
 * mailbox. `Mail` keeps the open page, the chosen mailbox and the search switch, while `useMail`
 * supplies the inbox with its actions and `useWriting` the draft. Both exported screens render the
 * same `Mail` and differ in the language set around it. The accounts sheet has a state of its own,
 * so it can open over the inbox and over a page.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Coverable } from '@/core/device/covered-screen';
import { LanguageContext, SpanishOnly } from '@/core/preferences/texts';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { IconButton } from '@/core/ui/icon-button';
import { Recargar } from '@/core/ui/pull-refresh';
import { Cargando } from '@/core/ui/states';
import { PantallaTaller } from '@/core/ui/titled-screen';

import { AccountsSheet } from './accounts-sheet';
import { AddMailbox } from './add-mailbox';
import { Compose } from './compose';
import { InboxList } from './inbox-list';
import { isUsable, mailboxOf } from './mailboxes';
import type { AnswerMode } from './message-draft';
import { NoConnection } from './no-connection';
import { Reader } from './reader';
import type { MensajeCorreo } from './types';
import { useMail } from './use-mail';
import { useWriting } from './use-writing';
import { useMailWords } from './words';

/**
 * The page that covers the inbox, if any: a message, the composer or the form for a new mailbox.
 */
type Page = null | { message: MensajeCorreo } | 'compose' | 'mailbox';

/** The workshop's mail. */
export const Correo = () => (
  <SpanishOnly value>
    <Mail />
  </SpanishOnly>
);

/** The mail for the firm's staff, whose screens are in English. */
export const FirmCorreo = () => (
  <LanguageContext value="en">
    <Mail />
  </LanguageContext>
);

function Mail() {
  const { st } = useThemeStyles(styles);
  const { t } = useMailWords();
  const { bottom } = useSafeAreaInsets();
  const [page, setPage] = useState<Page>(null);
  // Undefined stands for the default mailbox. The choice decides which mailbox one writes from;
  // `useMail` doesn't receive it, so it doesn't filter the list.
  const [chosen, choose] = useState<number>();
  const [searching, setSearching] = useState(false);
  const [accountsOpen, setAccountsOpen] = useState(false);

  const mail = useMail();
  // A send can end after the composer was left. Checking the current page keeps a message that was
  // opened meanwhile from being closed.
  const writing = useWriting(() => setPage((now) => (now === 'compose' ? null : now)));
  const { box, busy, run, reload } = mail;
  const { draft, sending } = writing;
  // In the composer, the draft's own mailbox goes before the chosen one. With `draft.from` 2 and
  // `chosen` 3, the composer shows 2 and the inbox 3. A draft without a mailbox follows `chosen`.
  const mailbox = box && mailboxOf(box, (page === 'compose' ? draft.from : undefined) ?? chosen);
  // Also false until the inbox has loaded. It blocks the write button and answering, but not
  // reading.
  const canWrite = !!mailbox && isUsable(mailbox);

  // The composer can be left while busy: a send goes on without it.
  const toInbox = () => (!busy || page === 'compose') && setPage(null);
  // The sheet opens at once with the accounts at hand, without waiting for the reload.
  const openAccounts = () => {
    setAccountsOpen(true);
    void reload();
  };
  // Used by the accounts sheet and handed to `addMailbox`. An open draft has to be changed too,
  // because its `from` outranks `chosen` and the composer would otherwise keep the old sender.
  // From the form for a new mailbox, this leads back to the inbox.
  const chooseMailbox = (id: number) => {
    choose(id);
    if (page === 'compose') writing.change({ from: id });
    if (page === 'mailbox') setPage(null);
    setAccountsOpen(false);
  };
  const write = () => {
    if (mailbox) writing.start(mailbox.id);
    setPage('compose');
  };
  // `from` is the mailbox that the composer shows, which can be the default one if the draft's
  // mailbox no longer exists. The sending is passed as a function, so `mail.send` decides when it
  // starts.
  const send = (from: number) =>
    mail.send(writing.place, `«${draft.subject}»`, () => writing.send(from, box?.messages ?? []));
  const answer = (message: MensajeCorreo, mode: AnswerMode) => {
    // Reply from the mailbox that holds the message.
    if (message.mailbox_id) choose(message.mailbox_id);
    writing.answer(message, mode, box?.mailboxes);
    setPage('compose');
  };

  // `box` is tested before the loading state, so a reload or a failure doesn't replace a list that
  // is there. A message's page opens from the callback of `mail.open`, with the message it passes
  // on rather than the row. Going back from the composer just hides it, and the draft stays in
  // `useWriting`; `onClose` instead waits for `writing.close` before it leaves.
  return (
    <PantallaTaller
      titulo={page === 'mailbox' ? t('Agregar buzón') : 'Inbox'}
      onVolver={page ? toInbox : undefined}
      accionCabecera={
        <View style={st.controls}>
          {!page && (
            <IconButton
              icon={searching ? 'close' : 'search'}
              label={t(searching ? 'Cerrar buscador' : 'Buscar correo')}
              onPress={() => setSearching(!searching)}
            />
          )}
          <IconButton icon="person-outline" label={t('Cuentas de correo')} onPress={openAccounts} />
        </View>
      }
    >
      {mailbox && !canWrite && (
        <AppText kind="muted" style={st.note}>
          {t('Activa tu correo opcional antes de enviar o recibir mensajes.')}
        </AppText>
      )}
      <View style={st.content}>
        <Coverable covered={!!page}>
          {box ? (
            <>
              <InboxList
                messages={box.messages}
                busy={busy}
                busyWith={mail.busyWith}
                searchOpen={searching}
                onOpen={(row) => void mail.open(row, (message) => setPage({ message }))}
                onArchive={(message) => void mail.archive(message)}
                refreshControl={<Recargar />}
              />
              <IconButton
                primary
                icon="pencil"
                label={t('Escribir correo')}
                disabled={busy || !canWrite}
                style={[st.write, { bottom: bottom + 20 }]}
                onPress={write}
              />
            </>
          ) : mail.isLoading ? (
            <Cargando />
          ) : (
            <NoConnection failure={mail.failure} onRetry={reload} />
          )}
        </Coverable>

        {page === 'mailbox' && (
          <AddMailbox
            domain={mail.domain}
            busy={busy}
            onBack={toInbox}
            onAdd={(name) => mail.addMailbox(name, chooseMailbox)}
          />
        )}
        {page === 'compose' && mailbox && (
          <Compose
            draft={draft}
            onChange={writing.change}
            mailbox={mailbox}
            busy={busy || sending}
            sending={sending}
            onBack={toInbox}
            onMailbox={openAccounts}
            onAttach={(kind) => void run('attach', () => writing.attach(kind))}
            onClose={() => void writing.close().then(() => setPage(null))}
            onSend={() => void send(mailbox.id)}
          />
        )}
        {page && typeof page === 'object' && (
          <Reader
            message={page.message}
            busy={busy}
            canAnswer={canWrite}
            onBack={toInbox}
            onAnswer={(mode) => answer(page.message, mode)}
          />
        )}
      </View>
      {accountsOpen && (
        <AccountsSheet
          onClose={() => setAccountsOpen(false)}
          box={box}
          chosen={mailbox?.id}
          busy={busy}
          onChoose={chooseMailbox}
          onRename={mail.rename}
          onNotifications={mail.setNotifications}
          onAdd={() => {
            // The sheet doesn't depend on `page`, so without this it would stay open over the
            // form.
            setAccountsOpen(false);
            setPage('mailbox');
          }}
        />
      )}
    </PantallaTaller>
  );
}

/**
 * Takes the theme to fit `useThemeStyles`, but uses no colour of it.
 */
const styles = (_: Tema) =>
  ({
    controls: { flexDirection: 'row', marginRight: -10 },
    note: { paddingHorizontal: 16, paddingBottom: 10 },
    content: { flex: 1 },
    write: { position: 'absolute', right: 20 },
  }) as const;
