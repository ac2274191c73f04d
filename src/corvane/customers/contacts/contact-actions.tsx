/*
 * Offers a single action that depends on who holds the contact: release it if it is the user's
 * own, otherwise take it. The menu changes nothing itself and leaves the work to the callbacks of
 * its parent.
 */
import { personIdOf } from '@/core/session/person';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { ActionRow } from '@/corvane/kit/ui/action-row';
import { ActionSheet } from '@/corvane/kit/ui/action-sheet';
import type { Contact } from '@/corvane/records/contacts/contact';

import { holderOf } from './holder';

type Props = {
  /**
   * Null until the contact has loaded. The row is then disabled, so neither callback can run
   * without a contact.
   */
  contact: Contact | null;
  visible: boolean;
  onClose: () => void;
  onTake: () => void;
  onRelease: () => void;
};

/** A menu to assign a contact to the user, or to unassign it. */
export function ContactActions({ contact, visible, onClose, onTake, onRelease }: Props) {
  // Compares the contact's holder with the signed-in user. Everything except 'me' leads to the row
  // for taking the contact.
  const holder = holderOf(contact, personIdOf(useAuth().user));
  // Appears in the title only when someone else holds the contact. The fallback covers a holder
  // whose name is missing or empty.
  const colleague = contact?.project_manager_person?.name || 'another user';
  return (
    <ActionSheet
      visible={visible}
      title={holder === 'another' ? `Assigned to ${colleague}` : undefined}
      onClose={onClose}
    >
      {holder === 'me' ? (
        <ActionRow
          icon="person-remove-outline"
          label="Release contact"
          hint="Return it to the shared pool"
          disabled={!contact}
          onPress={onRelease}
        />
      ) : (
        <ActionRow
          icon="person-add-outline"
          label={holder === 'another' ? 'Reassign to me' : 'Assign to me'}
          hint={holder === 'another' ? undefined : 'Claim this contact'}
          disabled={!contact}
          onPress={onTake}
        />
      )}
    </ActionSheet>
  );
}
