import { useLocalSearchParams, useNavigation } from 'expo-router';

/**
 * An id that another screen put into the address for this one, and `done`, which takes it out again
 * once it has been used. Anything else that stands there counts as nothing.
 */
export function useHandedId(name: 'nuevoClienteId' | 'ordenId') {
  const navigation = useNavigation<{ setParams: (params: object) => void }>();
  const text = useLocalSearchParams()[name];
  return {
    id: typeof text === 'string' && /^\d+$/.test(text) ? Number(text) : null,
    done: () => navigation.setParams({ [name]: undefined }),
  };
}
