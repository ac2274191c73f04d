import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import { textOf } from '@/core/api/answers';
import { spanishMessage } from '@/core/api/errors';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';
import { useDraft } from '@/core/session/use-draft';
import { useJobs } from '@/core/ui/use-jobs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { analysedLines, analyzeItems, itemsPdf, ownPlaceQuery } from './api';
import { choosePhotos } from './choose-photos';
import {
  FIRST_CURRENCY,
  newLine,
  readableParts,
  validQuote,
  type DatosCotizacion,
  type PartidaCotizacion,
} from './quote';

type Place = Pick<DatosCotizacion, 'city' | 'country'>;

type Draft = Omit<DatosCotizacion, keyof Place> & {
  lines: PartidaCotizacion[];
  /** The city and country that the user typed. Until then, those of the user's profile are used. */
  place?: Place;
  /** Identifies the analysis that the prices come from. Set while the quote is under review. */
  ticket?: string;
};

const EMPTY: Draft = { lines: [newLine()], client: '', currency: FIRST_CURRENCY, notes: '' };

const whyNot = (failure: unknown) =>
  spanishMessage(failure, 'No pudimos completar la solicitud. Inténtalo de nuevo.');

/**
 * The state of a quote that is made from photos. The draft is in memory only: it survives an
 * expired session, and is cleared on sign-out.
 */
export function usePhotoQuote() {
  const { user, isLeaving } = useAuth();
  const { draft, setDraft, clear } = useDraft('photo quote', EMPTY);
  useEffect(() => {
    if (isLeaving) clear();
  }, [isLeaving, clear]);
  const { lines, ticket, client, currency, notes } = draft;
  const profile = useQuery(ownPlaceQuery(user?.id));
  const place = draft.place ?? {
    city: textOf(profile.data?.city),
    country: textOf(profile.data?.country),
  };
  const header: DatosCotizacion = { client, currency, notes, ...place };
  // The client's name is only asked for after the analysis, so until then a placeholder is sent.
  const forAnalysis = { ...header, client: client.trim() ? client : 'Cliente' };

  const [pdf, setPdf] = useState<string>();
  const router = useRouter();
  const { running, failed, forget, run } = useJobs('photo quote', 'Cotiza con IA');
  // The form is also busy while the photo library is open: photos added during an analysis would
  // discard its result.
  const choosing = useOneAtATime();
  const busy = !!running || choosing.busy;

  const attempt = (name: 'analyse' | 'preview', action: () => Promise<void>) => {
    Keyboard.dismiss();
    const open = () => router.navigate('/cotizar');
    void run(name, action, 'No se pudo preparar', { inline: true, whyNot, open });
  };
  const forgetFailure = () => failed && forget(failed);
  const change = (part: Partial<Draft>) => setDraft((now) => ({ ...now, ...part }));
  /**
   * Edits a line. If its photos change, the quote has to be analysed again, since the prices belong
   * to the photos.
   */
  const changeLine = (id: string, edit: (line: PartidaCotizacion) => PartidaCotizacion) => {
    forgetFailure();
    setDraft((now) => {
      const before = now.lines.find((line) => line.id === id);
      if (!before) return now;
      const after = edit(before);
      const next = { ...now, lines: now.lines.map((line) => (line === before ? after : line)) };
      return after.photos === before.photos ? next : withoutReview(next);
    });
  };

  return {
    lines,
    header,
    isReview: ticket !== undefined,
    failure: failed?.why,
    pdf,
    closePdf: () => setPdf(undefined),
    busy,
    isAnalysing: running === 'analyse',
    isPreparing: running === 'preview',
    canAnalyse: !busy && validQuote(lines, forAnalysis, true),
    canPreview: !busy && ticket !== undefined && validQuote(lines, header),
    isPlaceLoading: !draft.place && profile.isLoading,

    change,
    changePlace: (part: Partial<Place>) => change({ place: { ...place, ...part } }),
    changeLine: (line: PartidaCotizacion) => changeLine(line.id, () => line),
    addLine: () => change({ lines: [...lines, newLine()] }),
    removeLine: (id: string) =>
      setDraft((now) => ({ ...now, lines: now.lines.filter((line) => line.id !== id) })),
    addPhotos: (id: string) =>
      choosing.run(async () => {
        const chosen = await choosePhotos(lines.flatMap(({ photos }) => photos).length);
        if (!chosen.length) return;
        changeLine(id, (line) => ({ ...line, photos: [...line.photos, ...chosen] }));
      }),
    startOver: () => {
      forgetFailure();
      setDraft((now) => withoutReview({ ...now, lines: [newLine()], client: '', notes: '' }));
    },

    analyse: () =>
      attempt('analyse', async () => {
        const answer = await analyzeItems(lines, forAnalysis);
        const analysed = analysedLines(lines, answer);
        const result = {
          lines: analysed,
          currency: textOf(answer.currency) || currency,
          notes: textOf(answer.notes),
          ticket: answer.ticket,
        };
        // Drop the result if the lines have changed meanwhile. The fields are locked, but a photo
        // picker that was opened before the user left the screen can still add photos.
        setDraft((now) => (now.lines === lines ? { ...now, ...result } : now));
      }),
    preview: () => attempt('preview', async () => setPdf(await itemsPdf(lines, header, ticket!))),
  };
}

const withoutReview = (draft: Draft): Draft => ({
  ...draft,
  ...readableParts(draft.lines, draft.currency),
  ticket: undefined,
});
