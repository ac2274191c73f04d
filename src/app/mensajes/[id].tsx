/*
 * Opens the conversation that the route's id names, or a not-found notice without an id.
 */
import { Conversacion } from '@/community/messages/conversation-screen';
import { useRouteId, useRouteTexts } from '@/core/navigation/route-params';
import { NotFound } from '@/core/ui/not-found';

export default function ConversacionRoute() {
  const id = useRouteId();
  const { nombre } = useRouteTexts();
  if (!id) return <NotFound title="Conversación" text="No encontramos esta conversación." />;
  // The key remounts the screen for another id, so no state carries over.
  return <Conversacion key={id} id={id} nombre={nombre} />;
}
