import { useLocalSearchParams } from 'expo-router';

import { Conversacion } from '@/community/messages/conversation-screen';

export default function ConversacionRoute() {
  const { id, nombre } = useLocalSearchParams<{ id: string; nombre?: string }>();
  return <Conversacion key={id} id={id} nombre={nombre} />;
}
