/**
 * Gives each category key the label and colour it is shown with. A key outside the list still gets
 * a category: "party" serves as its own label, in the fallback colour.
 */
export type EventCategory = { key: string; label: string; color: string };

export const EVENT_CATEGORIES: EventCategory[] = [
  { key: 'installation', label: 'Installation', color: '#3B82F6' },
  { key: 'on_site_job', label: 'On Site Job', color: '#F59E0B' },
  { key: 'shop_job', label: 'Shop Job', color: '#8B5CF6' },
  { key: 'delivery', label: 'Delivery', color: '#10B981' },
  { key: 'on_site_consultation', label: 'On Site Consultation', color: '#EC4899' },
];

export const APPOINTMENT_COLOR = '#7C3AED';

const OTHER_COLOR = '#6B7280';

export function getCategory(key: string | null | undefined): EventCategory {
  const known = EVENT_CATEGORIES.find((category) => category.key === key);
  // `??` replaces only a missing key, while `||` also replaces an empty label. An empty key
  // therefore stays empty but reads "Other".
  return known ?? { key: key ?? 'other', label: key || 'Other', color: OTHER_COLOR };
}

export const getCategoryColor = (key: string | null | undefined): string => getCategory(key).color;
