export type ProductCategory = { value: string; label: string; description: string };

/** The categories of an estimate or invoice line. The first three are the firm's own product ranges. */
export const PRODUCT_CATEGORIES: ProductCategory[] = [
  {
    value: 'corvane_ready',
    label: 'Corvane | Ready',
    description: 'Ready-to-ship booths from our catalog.',
  },
  {
    value: 'corvane_crafted',
    label: 'Corvane | Crafted',
    description: 'Curated crafted designs made to order.',
  },
  {
    value: 'corvane_custom',
    label: 'Corvane | Custom',
    description: 'Fully custom builds tailored to the client.',
  },
  {
    value: 'reupholstery_service',
    label: 'Reupholstery Service',
    description: 'Refinishing and reupholstery of existing pieces.',
  },
  { value: 'delivery', label: 'Delivery', description: 'Shipping and delivery charges.' },
  { value: 'installation', label: 'Installation', description: 'On-site installation labor.' },
  {
    value: 'materials',
    label: 'Materials',
    description: 'Standalone materials, parts or supplies.',
  },
  {
    value: 'discount',
    label: 'Discount',
    description: 'Promotional or negotiated discount line.',
  },
];

/** A category's label, or the stored value if the category is unknown. */
export const categoryLabel = (value: string | null | undefined): string | null =>
  PRODUCT_CATEGORIES.find((category) => category.value === value)?.label ?? (value || null);

/** The category options of the item form. */
export const useOrderCategories = () => CHOICES;

const CHOICES = PRODUCT_CATEGORIES.map(({ value, label }) => ({ value, label }));
