import type { Href } from '@/corvane/kit/navigation/router';

import { Screen } from './screen';
import { ScreenHeader } from './screen-header';
import { ErrorView } from './state-views';

type Props = { title: string; message: string; fallbackHref: Href };

/** The screen of a route that names nothing. Where the record itself isn't there, `RecordView` says so. */
export const NotFound = ({ title, message, fallbackHref }: Props) => (
  <Screen>
    <ScreenHeader title={title} fallbackHref={fallbackHref} />
    <ErrorView message={message} />
  </Screen>
);
