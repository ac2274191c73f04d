/*
 * Holds the fixed list of menu tiles and finds a tile by its key. The menu order is kept elsewhere
 * as a list of keys, and `entryByKey` turns these back into tiles. The order of the catalogue
 * matters too, as it decides where tiles go that an order doesn't name.
 */
import type { IconName } from '@/corvane/kit/icons/icon';
import type { Href } from '@/corvane/kit/navigation/business-route';

export type MenuEntry = {
  /**
   * Identifies the tile in the order stored on the device, so it must be unique and stay the same.
   * After a rename, `normalize` drops the old key and appends the tile as a missing one, and the
   * user's place for it is lost.
   */
  key: string;
  /**
   * The grid uses a smaller font above 13 characters: "Communications" has 14 and shrinks, "Time
   * Tracking" has 13 and doesn't.
   */
  label: string;
  icon: IconName;
  /**
   * Can differ from the key: "calendar" opens "/production-calendar".
   */
  route: Href;
  /**
   * The icon's background is a gradient from a lighter shade of this colour to the colour itself.
   */
  color: string;
  /** The module whose read permission is needed to see the tile. Omit to show it to everybody. */
  slug?: string;
  /** Whether the tile can't be moved from the first place. */
  locked?: boolean;
};

/** The tiles of the business area's menu. New ones are appended to a stored menu in this order. */
export const MENU_CATALOG: readonly MenuEntry[] = [
  { key: 'home', label: 'Home', icon: 'home', route: '/', color: '#0A84FF', locked: true },
  {
    key: 'opportunities',
    label: 'Opportunities',
    icon: 'trending-up',
    route: '/opportunities',
    color: '#FF2D55',
    slug: 'opportunities',
  },
  {
    key: 'estimates',
    label: 'Estimates',
    icon: 'document-text',
    route: '/estimates',
    color: '#007AFF',
    slug: 'estimates',
  },
  {
    key: 'orders',
    label: 'Orders',
    icon: 'cube',
    route: '/orders',
    color: '#FF9500',
    slug: 'orders',
  },
  {
    key: 'messages',
    label: 'Chat',
    icon: 'chatbubbles',
    route: '/messages',
    color: '#30D158',
    slug: 'chat_internal',
  },
  { key: 'sales', label: 'Sales', icon: 'cash', route: '/sales', color: '#34C759' },
  {
    key: 'invoices',
    label: 'Invoices',
    icon: 'receipt',
    route: '/invoices',
    color: '#00C7BE',
    slug: 'invoices',
  },
  { key: 'contacts', label: 'Contacts', icon: 'people', route: '/contacts', color: '#A2845E' },
  {
    key: 'companies',
    label: 'Companies',
    icon: 'business',
    route: '/companies',
    color: '#5856D6',
    slug: 'companies',
  },
  {
    key: 'prospecting',
    label: 'Prospecting',
    icon: 'search',
    route: '/prospecting',
    color: '#32ADE6',
  },
  {
    key: 'tasks',
    label: 'Tasks',
    icon: 'checkbox',
    route: '/tasks',
    color: '#FFCC00',
    slug: 'tasks',
  },
  {
    key: 'work-orders',
    label: 'Work Orders',
    icon: 'construct',
    route: '/work-orders',
    color: '#FF7A45',
    slug: 'work_orders',
  },
  {
    key: 'communications',
    label: 'Communications',
    icon: 'call',
    route: '/communications',
    color: '#30D158',
    slug: 'chat',
  },
  { key: 'email', label: 'Email', icon: 'mail', route: '/email', color: '#64D2FF', slug: 'email' },
  {
    key: 'time-tracking',
    label: 'Time Tracking',
    icon: 'time',
    route: '/time-tracking',
    color: '#8FD14F',
    slug: 'time_tracking',
  },
  {
    key: 'calendar',
    label: 'Calendar',
    icon: 'calendar',
    route: '/production-calendar',
    color: '#FF3B30',
    slug: 'production_calendar',
  },
  {
    key: 'inventory',
    label: 'Inventory',
    icon: 'layers',
    route: '/inventory',
    color: '#BF5AF2',
    slug: 'inventory',
  },
  {
    key: 'vendors',
    label: 'Vendors',
    icon: 'storefront',
    route: '/vendors',
    color: '#FF9F0A',
    slug: 'vendors',
  },
  {
    key: 'files',
    label: 'Files',
    icon: 'folder',
    route: '/files',
    color: '#5AC8FA',
    slug: 'file_manager',
  },
  {
    key: 'wallet',
    label: 'Wallet',
    icon: 'wallet',
    route: '/wallet',
    color: '#30B0C7',
    slug: 'transactions',
  },
  { key: 'playbook', label: 'Playbook', icon: 'book', route: '/playbook', color: '#AF52DE' },
  { key: 'settings', label: 'Settings', icon: 'settings', route: '/settings', color: '#8E8E93' },
];

/**
 * Built once, when the module loads. If two entries had the same key, the later one would win.
 */
const byKey = new Map(MENU_CATALOG.map((entry) => [entry.key, entry]));

/**
 * Undefined for an unknown key. `normalize` relies on this to drop keys that no tile has, so that
 * every key in a normalized order has an entry.
 */
export const entryByKey = (key: string): MenuEntry | undefined => byKey.get(key);
