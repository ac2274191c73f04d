/*
 * Adapts a mailbox's folders to the shared tab row, adding a count to each tab and passing the
 * selection straight through to the caller.
 */
import { TabRow, type Tab } from '@/corvane/kit/ui/tab-row';

/**
 * The keys double as folder ids: they look up the counts and are matched with the folder prop.
 */
const FOLDERS: Tab[] = [
  { key: 'ALL_INBOX', label: 'All Inbox', icon: 'albums-outline' },
  { key: 'INBOX', label: 'Inbox', icon: 'mail-outline' },
  { key: 'STARRED', label: 'Starred', icon: 'star-outline' },
  { key: 'SENT', label: 'Sent', icon: 'send-outline' },
  { key: 'DRAFT', label: 'Drafts', icon: 'document-text-outline' },
  { key: 'SPAM', label: 'Spam', icon: 'alert-circle-outline' },
  { key: 'TRASH', label: 'Trash', icon: 'trash-outline' },
];

type Props = {
  folder: string;
  /**
   * A count of 0 and a missing folder both reach the tab row as null.
   */
  counts: Record<string, number>;
  onSelect: (id: string) => void;
};

/** The tabs for a mailbox's folders, each with the server's count for the folder. */
export const FolderTabs = ({ folder, counts, onSelect }: Props) => (
  <TabRow
    tabs={FOLDERS.map((tab) => ({ ...tab, count: counts[tab.key] || null }))}
    activeKey={folder}
    onChange={onSelect}
  />
);
