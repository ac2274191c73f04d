import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { View, type FlatList } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';

import type { PickedFile } from '@/core/device/files';
import { useAuth } from '@/core/session/auth-provider';
import { personIdOf } from '@/core/session/person';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { RetryText } from '@/core/ui/retry-text';
import { Cargando } from '@/core/ui/states';
import { PantallaTaller } from '@/core/ui/titled-screen';

import { mensajes } from './api';
import { RedactorMensaje } from './message-composer';
import { ListaMensajes } from './message-list';
import { VisorFoto } from './photo-viewer';
import { useChatActivo } from './use-active-chat';
import { claveContactos, useContactos } from './use-contacts';
import { usePresencia } from './use-presence';
import { claveHilo, useHilo } from './use-thread';

type Props = {
  /** The other member's person id, as the address has it. */
  id: string;
  /** Their name, as far as the screen before this one knew it. */
  nombre?: string;
};

export function Conversacion({ id, nombre }: Props) {
  const { st } = useThemeStyles(styles);
  const { user } = useAuth();
  const cache = useQueryClient();
  const lista = useRef<FlatList>(null);
  const [fotoAbierta, setFotoAbierta] = useState<string>();
  const activo = useChatActivo();
  const otro = Number(id);
  const presencia = usePresencia(otro, activo);
  const hilo = useHilo(otro, activo);
  const contactos = useContactos();
  // The session knows it too, should the list not come.
  const yo = contactos.data?.person_id ?? (contactos.isError ? personIdOf(user) : null);

  // The server takes a message for read once it has handed it out, and the list of conversations
  // shows which ones aren't.
  const recibido = hilo.mensajes?.find((m) => Number(m.outgoing_person_id) === otro)?.id;
  useEffect(() => {
    if (recibido) void cache.invalidateQueries({ queryKey: claveContactos(user?.id) });
  }, [recibido, cache, user?.id]);

  const enviar = async (texto: string, foto: PickedFile | null) => {
    await mensajes.enviar(otro, texto, foto);
    void mostrarEnviado();
  };
  const mostrarEnviado = async () => {
    const claves = [claveHilo(user?.id, otro), claveContactos(user?.id)];
    await Promise.all(claves.map((queryKey) => cache.invalidateQueries({ queryKey })));
    lista.current?.scrollToOffset({ offset: 0, animated: true });
  };

  return (
    <KeyboardAvoidingView behavior="padding" style={st.screen}>
      <PantallaTaller
        titulo={hilo.participantes?.[otro]?.name || nombre || 'Conversación'}
        subtitulo={presencia}
      >
        <View style={st.body}>
          {hilo.mensajes ? (
            <ListaMensajes
              ref={lista}
              mensajes={hilo.mensajes}
              yo={Number(yo)}
              hayAnteriores={hilo.hayAnteriores}
              anteriores={hilo.anteriores}
              onVerAnteriores={hilo.cargarAnteriores}
              onVerFoto={setFotoAbierta}
            />
          ) : hilo.fallo ? (
            <RetryText
              text="No se pudo cargar la conversación. Reintentar"
              onRetry={hilo.reintentar}
            />
          ) : (
            <Cargando />
          )}
        </View>
        <RedactorMensaje disponible={hilo.responde} enviar={enviar} />
      </PantallaTaller>
      {fotoAbierta && <VisorFoto url={fotoAbierta} onCerrar={() => setFotoAbierta(undefined)} />}
    </KeyboardAvoidingView>
  );
}

const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    body: { flex: 1, borderTopWidth: 1, borderTopColor: C.border },
  }) as const;
