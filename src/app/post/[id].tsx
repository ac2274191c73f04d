/*
 * Shows the comments of the post that the route's id names, or a not-found notice.
 */
import { Comentarios } from '@/community/feed/comments-screen';
import { useRouteId } from '@/core/navigation/route-params';
import { NotFound } from '@/core/ui/not-found';

export default function ComentariosRoute() {
  const id = useRouteId();
  if (!id) return <NotFound title="Comentarios" text="No encontramos esta publicación." />;
  // Another id remounts the screen with fresh state.
  return <Comentarios key={id} id={id} />;
}
