import { imageUrl } from '@/core/ui/image-url';

import type { Order } from './order';

type Sale = Pick<Order, 'company' | 'company_name' | 'client' | 'client_name'>;

/** The customer's name on an order or estimate, or an empty string if unknown. */
export const customerOf = ({ company, company_name, client, client_name }: Sale): string =>
  company?.name ?? company_name ?? client?.name ?? client_name ?? '';

export const customerPicture = ({ company }: Sale): string | undefined =>
  imageUrl(company?.logo ?? company?.photo_url ?? company?.image);
