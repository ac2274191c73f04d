import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

export const OpportunityDetailScreen = () => <ScreenHeader title="Deal" />;
