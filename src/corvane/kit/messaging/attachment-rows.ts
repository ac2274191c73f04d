import type { IconName } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';

export type AttachmentRow = {
  /** Null for a row that isn't available yet. */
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
  /** Quick replies are on offer. */
  templates?: boolean;
  /** The conversation belongs to a known contact, for whom records can be made. */
  clientActions?: boolean;
  /** The conversation can go on by SMS or e-mail. */
  channelSwitch?: boolean;
  smsEnabled?: boolean;
  emailEnabled?: boolean;
  /** The conversation belongs to an order, so the actions that create records aren't offered. */
  ofOrder?: boolean;
};

const row = (key: AttachmentKey): AttachmentRow => ({ key, ...ROWS[key] });

/** What a conversation will be able to share. */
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
