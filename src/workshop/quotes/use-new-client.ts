import { useForm } from '@/core/ui/use-form';
import { formCliente } from '@/workshop/clients/client-form';

export type NewClient = ReturnType<typeof useNewClient>;

/** The form for adding a new client from within a quote. */
export const useNewClient = (onClose: () => void) =>
  useForm({
    place: 'new client of a quote',
    title: 'Nuevo cliente',
    start: formCliente(),
    onClose,
  });
