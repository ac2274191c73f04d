import { use } from 'react';

import { obstacleOf } from '@/core/api/errors';
import { useJobs as useAnyJobs, type Doing } from '@/core/jobs/use-jobs';
import { LanguageContext } from '@/core/preferences/texts';

const WORDS = {
  es: { notNow: 'Ahora no', tryAgain: 'Reintentar', open: 'Abrir', why: 'Intenta de nuevo.' },
  en: { notNow: 'Not now', tryAgain: 'Try again', open: 'Open', why: 'Please try again.' },
};

type Options<Content> = Omit<Doing<Content>, 'failed' | 'whyNot'> & {
  /** A mere text is said of what was refused, and not of a dead line. */
  whyNot?: string | ((failure: unknown) => string);
};

/**
 * What members have set going about one thing, which `title` names to those who are elsewhere by then:
 *
 *     const { busy, run } = useJobs(`post ${id}`, 'Tu publicación');
 *     run('delete', () => deletePost(id), 'No se pudo borrar');
 *
 * Where the title has no English, neither have the buttons beside it.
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
