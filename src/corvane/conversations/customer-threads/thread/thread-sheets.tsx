import { showAlert } from '@/core/device/dialogs';
import { whenText } from '@/corvane/conversations/team-chats/appointment-text';
import { useQuery } from '@/corvane/kit/data/use-query';
import { joined } from '@/corvane/kit/format/words';
import { NewEventModal, type CreatedEvent } from '@/corvane/records/calendar/new-event-modal';
import type { Contact } from '@/corvane/records/contacts/contact';
import { AddOpportunityModal } from '@/corvane/records/opportunities/add-opportunity-modal';
import { pipelinesIn } from '@/corvane/records/opportunities/opportunity';
import { TaskFormModal } from '@/corvane/records/tasks/task-form-modal';

import { TemplatePicker } from '../template-picker';
import type { Recipient } from './recipient';

export type OpenSheet = 'templates' | 'appointment' | 'opportunity' | 'task';

type Props = {
  open: OpenSheet | null;
  onClose: () => void;
  /** The contact's name. Empty if unknown. */
  name: string;
  recipient: Recipient;
  record: Contact | null;
  /** Appends text to the message draft, separated by `between`. */
  onWrite: (text: string, between: string) => void;
};

const TEXT_IS_READY =
  'A confirmation text is ready in the message box — review it and tap send to text the client.';

/** The sheets of a thread: quick replies, and forms for appointments, opportunities and tasks. */
export function ThreadSheets(props: Props) {
  const { open, onClose, name, recipient, record, onWrite } = props;
  const { contactId, shownPhone, title } = recipient;
  const pipelines = useQuery(contactId ? 'admin/pipelines' : null, undefined, pipelinesIn);
  const { company } = record ?? {};

  const confirm = (event: CreatedEvent) => {
    onClose();
    onWrite(confirmationText(name, event), '\n\n');
    // Name the customer in the alert: the user may be in another customer's thread by now.
    showAlert('Appointment created', joined([name || shownPhone, TEXT_IS_READY], '\n\n'));
  };

  return (
    <>
      <TemplatePicker
        visible={open === 'templates'}
        onClose={onClose}
        onSelect={(text) => onWrite(text, ' ')}
      />
      <NewEventModal
        visible={open === 'appointment'}
        defaultTitle={`Appointment with ${name || shownPhone || 'client'}`}
        onClose={onClose}
        onCreated={confirm}
      />
      <AddOpportunityModal
        visible={open === 'opportunity'}
        pipelines={pipelines.data ?? []}
        prefillContactId={contactId ? Number(contactId) : null}
        prefillContactName={name || title}
        prefillSource={record?.source}
        prefillCompany={company?.id ? { id: company.id, name: company.name ?? '' } : null}
        onClose={onClose}
        onCreated={() => {
          onClose();
          showAlert('Opportunity created', 'The deal was added to your pipeline.');
        }}
      />
      <TaskFormModal
        visible={open === 'task'}
        defaultName={name ? `Follow up with ${name}` : undefined}
        onClose={onClose}
        onSaved={() => showAlert('Task created', 'The task was added.')}
      />
    </>
  );
}

/** The draft of the text message that confirms an appointment to the customer. */
function confirmationText(name: string, event: CreatedEvent): string {
  const [first] = name.trim().split(/\s+/);
  return `Hi ${first || 'there'}, this confirms your appointment with Corvane on ${whenText(event)}. Please reply here if you need to reschedule. Thank you!`;
}
