import { use } from 'react';

import { obstacleOf } from '@/core/api/errors';
import { useJobs as useAnyJobs, type Doing } from '@/core/jobs/use-jobs';
import { LanguageContext } from '@/core/preferences/texts';

const WORDS = {
  es: { notNow: 'Ahora no', tryAgain: 'Reintentar', open: 'Abrir', why: 'Intenta de nuevo.' },
  en: { notNow: 'Not now', tryAgain: 'Try again', open: 'Open', why: 'Please try again.' },
};

type Options<Content> = Omit<Doing<Content>, 'failed' | 'whyNot'> & {
  /**
   * The reason shown on failure. A general reason, such as no connection, replaces a string, but
   * never the result of a function.
   */
  whyNot?: string | ((failure: unknown) => string);
};

/**
 * The jobs of one `place`, for the community and the workshop. `title` names them in alerts if the
 * user has left the screen:
 *
 *     const { busy, run } = useJobs(`post ${id}`, 'Tu publicación');
 *     run('delete', () => deletePost(id), 'No se pudo borrar');
 *
 * If the title has no English version, the alert's buttons stay Spanish too.
 */
export function useJobs<Content = unknown>(
  place: string,
  title: string | [spanish: string, english: string],
) {
  const language = use(LanguageContext);
  const [spanish, english] = [title].flat();
  const isEnglish = language === 'en' && english !== undefined;
  const spoken = isEnglish ? 'en' : 'es';
  const { why, ...words } = WORDS[spoken];
  const { run, ...jobs } = useAnyJobs<Content>({
    place,
    title: isEnglish ? english : spanish!,
    words,
  });
  return {
    ...jobs,
    run: (
      name: string,
      act: Parameters<typeof run>[1],
      failed: string,
      { whyNot = why, ...how }: Options<Content> = {},
    ) =>
      run(name, act, {
        ...how,
        failed,
        whyNot:
          whyNot instanceof Function ? whyNot : (failure) => obstacleOf(failure, spoken) ?? whyNot,
      }),
  };
}
