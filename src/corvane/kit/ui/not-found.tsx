import type { Href } from '@/corvane/kit/navigation/router';

import { Screen } from './screen';
import { ScreenHeader } from './screen-header';
import { ErrorView } from './state-views';

type Props = { title: string; message: string; fallbackHref: Href };

/**
 * The screen for a route with an invalid id. If the id is valid but has no record, `RecordView`
 * shows the error.
 */
export const NotFound = ({ title, message, fallbackHref }: Props) => (
  <Screen>
    <ScreenHeader title={title} fallbackHref={fallbackHref} />
    <ErrorView message={message} />
  </Screen>
);
