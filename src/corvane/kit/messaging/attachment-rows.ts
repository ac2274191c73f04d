import type { IconName } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';

export type AttachmentRow = {
  /** What the row adds to the conversation. Null for a feature that isn't available yet. */
  key: AttachmentKey | null;
  label: string;
  icon: IconName;
  /** The colour of the badge behind the icon. */
  color: string;
  disabled?: boolean;
  note?: string;
};

const ROWS = {
  sms: { label: 'SMS', icon: 'chatbubble', color: '#30D158' },
  email: { label: 'Email', icon: 'mail', color: '#0A84FF' },
  photos: { label: 'Photos & videos', icon: 'images', color: '#34C759' },
  camera: { label: 'Camera', icon: 'camera', color: '#5856D6' },
  document: { label: 'Document', icon: 'document-attach', color: '#FF9500' },
  templates: { label: 'Quick Replies', icon: 'chatbubble-ellipses', color: '#FFCC00' },
  opportunity: { label: 'New Opportunity', icon: 'trending-up', color: '#FF2D55' },
  appointment: { label: 'New appointment', icon: 'calendar', color: '#FF3B30' },
  estimate: { label: 'New Estimate', icon: 'document-text', color: '#007AFF' },
  invoice: { label: 'New Invoice', icon: 'receipt', color: '#00C7BE' },
  note: { label: 'New Note', icon: 'create', color: '#BF5AF2' },
  task: { label: 'New Task', icon: 'checkbox', color: '#FFD60A' },
} as const satisfies Record<string, Pick<AttachmentRow, 'label' | 'icon' | 'color'>>;

export type AttachmentKey = keyof typeof ROWS;

export type AttachmentOptions = {
  /** Whether to offer quick replies, which are saved message texts. */
  templates?: boolean;
  /** Set if the conversation is with a known contact: offers to create records for that contact. */
  clientActions?: boolean;
  /** Whether to offer a switch between SMS and email. */
  channelSwitch?: boolean;
  smsEnabled?: boolean;
  emailEnabled?: boolean;
  /** Set if the conversation belongs to an order: leaves out the actions that create records. */
  ofOrder?: boolean;
};

const row = (key: AttachmentKey): AttachmentRow => ({ key, ...ROWS[key] });

/** The rows for planned features, which are disabled and labelled "Soon". */
const SOON = (
  [
    ['Contact', 'person'],
    ['Share Order', 'cube'],
    ['Location', 'location'],
    ['Send Money', 'cash'],
  ] as const
).map(([label, icon]): AttachmentRow => {
  return { key: null, label, icon, color: colors.surface4, disabled: true, note: 'Soon' };
});

const channel = (key: 'sms' | 'email', enabled: boolean | undefined, note: string) =>
  enabled ? row(key) : { ...row(key), disabled: true, note };

export function attachmentRows(options: AttachmentOptions): AttachmentRow[] {
  const { templates, clientActions, channelSwitch, smsEnabled, emailEnabled, ofOrder } = options;
  const actions: AttachmentKey[] = clientActions
    ? ['opportunity', 'appointment', 'estimate', 'invoice', 'note', 'task']
    : ['appointment'];
  return [
    ...(channelSwitch
      ? [channel('sms', smsEnabled, 'No number'), channel('email', emailEnabled, 'No email')]
      : []),
    ...(['photos', 'camera', 'document'] as const).map(row),
    ...(templates ? [row('templates')] : []),
    ...(ofOrder ? SOON : actions.map(row)),
  ];
}
