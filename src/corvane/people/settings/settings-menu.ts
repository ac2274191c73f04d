/*
 * Holds the settings menu as plain data, in display order. The settings screen draws one row for
 * each entry and opens its `route` on a press, so adding an entry here needs no change there.
 * Routes may lead outside `/settings`, as `/users` and `/logs/audit` do.
 */
import type { IconName } from '@/corvane/kit/icons/icon';
import type { Href } from '@/corvane/kit/navigation/business-route';

/**
 * The screen gives `label` and `sub` one line each and cuts off the rest, so both should be short.
 */
type SettingsEntry = {
  label: string;
  sub: string;
  /**
   * Need not be unique: Business Profile and Workstations share one.
   */
  icon: IconName;
  /**
   * Keeps only the string forms of `Href`, because the screen also uses the route as the row's
   * React key. For the same reason no two entries may have the same route.
   */
  route: Extract<Href, string>;
};

/** Every user sees all entries: each screen checks permissions itself. */
export const SETTINGS_MENU: readonly SettingsEntry[] = [
  {
    label: 'My Profile',
    sub: 'Personal info, bio, password',
    icon: 'person-circle-outline',
    route: '/settings/my-profile',
  },
  {
    label: 'Business Profile',
    sub: 'Company details',
    icon: 'business-outline',
    route: '/settings/business-profile',
  },
  {
    label: 'Notifications',
    sub: 'Email, push and SMS preferences',
    icon: 'notifications-outline',
    route: '/settings/notifications',
  },
  { label: 'Users', sub: 'Team members', icon: 'people-outline', route: '/users' },
  {
    label: 'Roles & Permissions',
    sub: 'Access matrix per module',
    icon: 'ribbon-outline',
    route: '/roles',
  },
  {
    label: 'Workstations',
    sub: 'Stores and factories',
    icon: 'business-outline',
    route: '/workstations',
  },
  { label: 'AI Agents', sub: 'Automation agents', icon: 'sparkles-outline', route: '/ai-agents' },
  {
    label: 'Careers',
    sub: 'Job openings and applications',
    icon: 'briefcase-outline',
    route: '/careers',
  },
  { label: 'Playbook', sub: 'Your role playbook', icon: 'book-outline', route: '/playbook' },
  {
    label: 'Integrations',
    sub: 'QuickBooks, Gmail, Twilio',
    icon: 'git-network-outline',
    route: '/settings/integrations',
  },
  {
    label: 'Notification Logs',
    sub: 'Email, push and SMS delivery',
    icon: 'receipt-outline',
    route: '/logs/notifications',
  },
  {
    label: 'Audit Log',
    sub: 'System activity trail',
    icon: 'document-text-outline',
    route: '/logs/audit',
  },
  {
    label: 'Diagnostics',
    sub: 'System health (24h)',
    icon: 'pulse-outline',
    route: '/diagnostics',
  },
];
