/*
 * Looks up one icon and colour for the state, and adds words only for a failed or scheduled text.
 */
import { Text } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';

import type { DeliveryState } from '../delivery-state';
import { bubbleStyles } from './styles';

const DIM = 'rgba(255,255,255,0.7)';
/** A light red: the theme's red is unreadable on the blue bubbles of sent messages. */
const FAILED = '#FFC9C9';

/**
 * Typed by state, so a new state doesn't compile until it has a mark. Delivered and read share an
 * icon and differ only in colour.
 */
const MARKS: Record<DeliveryState, [icon: IconName, color: string]> = {
  failed: ['alert-circle', FAILED],
  scheduled: ['alarm-outline', DIM],
  sending: ['time-outline', DIM],
  sent: ['checkmark', DIM],
  delivered: ['checkmark-done', DIM],
  read: ['checkmark-done', colors.text],
};

/** The delivery status of an outbound text. */
export function DeliveryTicks({ state, canRetry }: { state: DeliveryState; canRetry: boolean }) {
  // canRetry only picks the wording; the tap itself isn't handled here.
  const [icon, color] = MARKS[state];
  return (
    <>
      <Icon name={icon} size={13} color={color} />
      {state === 'failed' && (
        <Text style={[bubbleStyles.small, { color }]}>
          {canRetry ? 'Not delivered · Tap to retry' : 'Not delivered'}
        </Text>
      )}
      {state === 'scheduled' && <Text style={bubbleStyles.small}>Scheduled</Text>}
    </>
  );
}
