/** One status that the server defines. One list serves orders and estimates, told apart by group. */
export type OrderStatus = {
  id?: number | string;
  name?: string | null;
  slug?: string | null;
  label?: string | null;
  group?: string | null;
  position?: number | null;
  color?: string | null;
  type?: string | null;
};
