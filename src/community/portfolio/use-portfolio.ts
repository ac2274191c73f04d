import { socialSummaryQuery } from '@/community/account/queries';
import { deletePost } from '@/community/feed/api';
import { readPostsAgain, uniqueFeedItems } from '@/community/feed/feed-pages';
import { postOnce } from '@/community/feed/publish';
import { portfolioQuery } from '@/community/feed/queries';
import { recordIn } from '@/core/api/answers';
import { subirImagen, type ChosenImage } from '@/core/profile/upload-image';
import { useInfiniteQuery, useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { personIdOf } from '@/core/session/person';
import { choosePictures } from '@/core/ui/choose-pictures';
import { useJobs } from '@/core/ui/use-jobs';

/**
 * The user's follower counts and portfolio. The portfolio shows the user's posts that have a photo,
 * so adding a photo publishes a post without a caption, and deleting a photo deletes its post.
 */
export function usePortfolio() {
  const { user } = useAuth();
  const summary = useQuery(socialSummaryQuery(user));
  const myId = summary.data?.id;
  const posts = useInfiniteQuery(portfolioQuery(myId));
  const { busy: adding, run: runAdding } = useJobs('new photo', 'Mis trabajos');
  const { content: deleting, run: runDeleting } = useJobs<number>('photos', 'Mis trabajos');

  const addPhoto = () => {
    const chosen: ChosenImage = {};
    const add = async () => {
      // Let the user choose the photo first: `postOnce` may begin with a question about an earlier
      // photo.
      const image = chosen.image ?? (await choosePictures({ crop: [4, 3] }))[0];
      if (!image) return;
      chosen.image = image;
      await postOnce('', Number(personIdOf(user)), async () => {
        await subirImagen('/admin/feed', undefined, undefined, chosen);
        // `postOnce` remembers the id of the new post. So if a later upload fails, it doesn't
        // mistake this post for that upload.
        return recordIn(chosen.response);
      });
      await readPostsAgain();
    };
    return runAdding('add', add, 'No se pudo subir la foto', {
      whyNot: 'Prueba con una imagen JPG o PNG de menos de 10 MB.',
    });
  };

  const deletePhoto = (id: number) =>
    runDeleting('delete', () => deletePost(id), 'No se pudo eliminar', {
      content: id,
      ask: {
        title: 'Eliminar foto',
        message:
          'También se eliminará la publicación del feed y sus comentarios. Esta acción no se puede deshacer desde la app.',
        action: 'Eliminar',
        cancel: 'Cancelar',
        destructive: true,
      },
    });

  return {
    summary,
    posts,
    photos:
      posts.data &&
      uniqueFeedItems(posts.data.pages).filter(
        ({ image_url, author }) => image_url && Number(author.person_id) === Number(myId),
      ),
    adding,
    addPhoto,
    /** The post that is being deleted. */
    deleting,
    deletePhoto,
    readAgain: () => Promise.all([summary.refetch(), myId && posts.refetch()]),
  };
}
