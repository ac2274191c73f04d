/** A product of the materials store. */
export type Producto = {
  id: number;
  /** The product's name, often all in capital letters. */
  name: string;
  image_url?: string | null;
  image_urls?: string[] | null;
  /** An alternative name for `image_urls`. */
  images?: string[] | null;
  /** The price for the signed-in user, in US dollars. Null if it is unknown. */
  price: number | string | null;
  unit?: string | null;
  category?: string | null;
  brand?: string | null;
  application?: string | null;
  description?: string | null;
};

/** A page of the catalogue. */
export type StorePage = {
  data: Producto[];
  total: number;
  last_page: number;
  /** The outcome of the request for the member's prices; absent if none was sent. */
  price_lookup?: 'done' | 'failed';
};

export type OrderLine = {
  id: number;
  name: string;
  quantity: number;
  unit?: string | null;
  unit_amount: number | string | null;
};

/** An order of the store. Its amounts are in hundredths of the currency. */
export type CompraMateriales = {
  id: string;
  /**
   * The order's status: "pending", "paid", "expired", "refunded", "failed", or one that this app
   * doesn't know yet.
   */
  status: string;
  /**
   * Whether the order is a test without a real payment. Only single orders have `test`; orders in
   * the list have `livemode`, which is the opposite.
   */
  test?: boolean;
  livemode?: boolean;
  created_at: string;
  paid_at?: string | null;
  currency: string;
  subtotal: number | string | null;
  tax?: number | string | null;
  /** The order's total, in hundredths of the currency. Null until the taxes are known. */
  total?: number | string | null;
  items: OrderLine[];
};

export type OrdersPage = { data: CompraMateriales[]; current_page: number; last_page: number };
