/*
 * Lists the mailboxes in a sheet and reports what the person does through callbacks. The sheet
 * itself remembers just which mailbox is being renamed and a temporary position for the
 * notifications switch; everything else comes from `box`. The mailbox being renamed has its row
 * replaced by a `NameEditor`, whose save goes through the sheet to `onRename`. The result travels
 * back the same way: the sheet uses it to close the editor, and the editor uses it to drop its
 * draft.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';

import { useDraft } from '@/core/session/use-draft';
import { useForgetOnLeave } from '@/core/session/use-forget-on-leave';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { IconButton } from '@/core/ui/icon-button';
import { Input } from '@/core/ui/input';
import { SavingContext } from '@/core/ui/saving-context';
import { Sheet } from '@/core/ui/sheet';
import { SwitchRow } from '@/core/ui/switch-row';

import type { BandejaCorreo, Buzon } from './types';
import { useMailWords } from './words';

type Props = {
  onClose: () => void;
  /**
   * While this is undefined, no mailboxes are listed and the notifications switch is off and
   * disabled.
   */
  box: BandejaCorreo | undefined;
  /** The current mailbox. */
  chosen: number | undefined;
  /**
   * Blocks choosing a mailbox, and reaches the controls inside the sheet through `SavingContext`
   * as well.
   */
  busy: boolean;
  onChoose: (mailbox: number) => void;
  /** Resolves to whether the new sender name was saved. */
  onRename: (mailbox: number, name: string) => Promise<boolean>;
  /**
   * The switch keeps the position the person chose until this promise resolves.
   */
  onNotifications: (wanted: boolean) => Promise<unknown>;
  onAdd: () => void;
};

/** A sheet for choosing a mailbox, changing its sender name, or adding another mailbox. */
export function AccountsSheet(props: Props) {
  const { onClose, box, chosen, busy, onChoose, onRename, onNotifications, onAdd } = props;
  const { C, st } = useThemeStyles(styles);
  const { t } = useMailWords();
  // The id of the mailbox being renamed. There is one at most: starting on another row replaces
  // it, and undefined gives each mailbox its plain row.
  const [edited, setEdited] = useState<number>();
  // Undefined means that nothing overrides the stored setting. The switch reads this first, then
  // `box.message_emails`, then false, so an override of false still wins over a stored true.
  const [notifications, setNotifications] = useState<boolean>();

  const mailboxes = box?.mailboxes ?? [];

  const switchNotifications = async (wanted: boolean) => {
    // Show the notifications switch in its new position while the request is in flight.
    setNotifications(wanted);
    await onNotifications(wanted);
    // Dropping the override makes the switch follow `box` again, so it shows whatever value the
    // owner holds by then.
    setNotifications(undefined);
  };

  return (
    <Sheet
      visible
      title={t('Cuentas de correo')}
      closeLabel={t('Cerrar cuentas')}
      onClose={onClose}
    >
      <SavingContext value={busy}>
        {mailboxes.length > 0 && (
          <ScrollView style={st.mailboxes} nestedScrollEnabled keyboardShouldPersistTaps="handled">
            {mailboxes.map((mailbox) =>
              mailbox.id === edited ? (
                <NameEditor
                  key={mailbox.id}
                  mailbox={mailbox}
                  busy={busy}
                  onCancel={() => setEdited(undefined)}
                  onSave={async (name) => {
                    const isSaved = await onRename(mailbox.id, name);
                    // After a failed rename the editor stays open with the typed name, so the
                    // person can try again.
                    if (isSaved) setEdited(undefined);
                    // `NameEditor` needs the result too, as it clears its draft only on true.
                    return isSaved;
                  }}
                />
              ) : (
                <View key={mailbox.id} style={[st.mailbox, mailbox.id === chosen && st.chosen]}>
                  <Pressable
                    role="button"
                    aria-selected={mailbox.id === chosen}
                    disabled={busy}
                    style={({ pressed }) => [st.choice, pressed && st.pressed]}
                    onPress={() => onChoose(mailbox.id)}
                  >
                    <Ionicons name="mail-outline" size={22} color={C.accent} aria-hidden />
                    <View style={st.texts}>
                      <AppText kind="strong" numberOfLines={1}>
                        {mailbox.display_name || t('Sin nombre')}
                      </AppText>
                      <AppText kind="detail">{mailbox.address}</AppText>
                    </View>
                  </Pressable>
                  <IconButton
                    icon="pencil-outline"
                    label={`${t('Editar nombre de')} ${mailbox.address}`}
                    onPress={() => setEdited(mailbox.id)}
                  />
                </View>
              ),
            )}
          </ScrollView>
        )}
        <Button
          kind="quiet"
          icon="add-circle-outline"
          title={t('Agregar buzón')}
          style={st.add}
          onPress={onAdd}
        />
        <SwitchRow
          label={t('Avisos por email')}
          value={notifications ?? box?.message_emails ?? false}
          disabled={!box}
          onChange={(wanted) => void switchNotifications(wanted)}
        />
      </SavingContext>
    </Sheet>
  );
}

type EditorProps = {
  mailbox: Buzon;
  busy: boolean;
  onCancel: () => void;
  /** Resolves to whether the new sender name was saved. */
  onSave: (name: string) => Promise<boolean>;
};

/**
 * Edits one sender name as a draft. The draft ends in one of three ways: a successful save, a
 * cancel, or leaving while nothing is being saved.
 */
function NameEditor({ mailbox, busy, onCancel, onSave }: EditorProps) {
  const { st } = useThemeStyles(styles);
  const { t } = useMailWords();
  // The mailbox id is part of the draft's key, so the names typed for two mailboxes don't mix. A
  // mailbox without a name starts with an empty field.
  const {
    draft: name,
    setDraft: setName,
    clear,
  } = useDraft(`name of mailbox ${mailbox.id}`, mailbox.display_name ?? '');
  // While a request is running, leaving must not discard the text, because the rename may still
  // fail. `save` clears it once the rename has succeeded.
  useForgetOnLeave(() => {
    if (!busy) clear();
  });
  // The draft has to be cleared as well as the editor closed; otherwise the abandoned name would
  // outlive the cancel.
  const cancel = () => {
    clear();
    onCancel();
  };
  const save = async () => {
    // Outer spaces are removed here and not while typing, so that a name of several words can be
    // typed. A name of spaces alone can't get here, as the save button is then disabled.
    if (await onSave(name.trim())) clear();
  };
  return (
    <View style={st.editor}>
      <Input
        value={name}
        onChangeText={setName}
        aria-label={`${t('Nombre de')} ${mailbox.address}`}
        placeholder={t('Nombre del remitente')}
        maxLength={120}
        autoFocus
      />
      <AppText kind="detail">{mailbox.address}</AppText>
      <View style={st.answers}>
        <Button small kind="secondary" title={t('Cancelar')} onPress={cancel} />
        <Button
          small
          title={t(busy ? 'Guardando…' : 'Guardar')}
          disabled={!name.trim()}
          onPress={() => void save()}
        />
      </View>
    </View>
  );
}

/**
 * Rows are at least 60 high, so the limit of 300 shows five of them at most before the list
 * scrolls.
 */
const styles = (C: Tema) =>
  ({
    mailboxes: { maxHeight: 300 },
    mailbox: { flexDirection: 'row', alignItems: 'center', borderRadius: 12 },
    chosen: { backgroundColor: C.accentSoft },
    choice: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 60,
      paddingLeft: 12,
      paddingVertical: 8,
    },
    pressed: { opacity: 0.6 },
    texts: { flex: 1 },
    editor: { gap: 8, paddingVertical: 10 },
    answers: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8 },
    add: { alignSelf: 'flex-start' },
  }) as const;
