import { useForm } from '@/core/ui/use-form';
import { formCliente } from '@/workshop/clients/client-form';

export type NewClient = ReturnType<typeof useNewClient>;

/** Somebody who isn't in the list yet, as they are written down for a quote. */
export const useNewClient = (onClose: () => void) =>
  useForm({
    place: 'new client of a quote',
    title: 'Nuevo cliente',
    start: formCliente(),
    onClose,
  });
