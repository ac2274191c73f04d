import { useSyncExternalStore } from 'react';
import { Text, type StyleProp, type TextStyle } from 'react-native';

import { everyMinute } from '@/core/dates/ticks';

import { hace } from './elapsed-text';

/** A relative time, such as "hace 5 min". Updates every minute, without re-rendering its row. */
export function TimeAgo({ date, style }: { date: string; style?: StyleProp<TextStyle> }) {
  const text = useSyncExternalStore(everyMinute, () => hace(date));
  return <Text style={style}>{text}</Text>;
}
