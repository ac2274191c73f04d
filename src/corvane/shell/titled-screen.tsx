import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

/** A business screen with nothing but its title and the way back. */
export function TitledScreen({ title }: { title: string }) {
  return (
    <Screen>
      <ScreenHeader title={title} fallbackHref="/" />
    </Screen>
  );
}
