import { useSyncExternalStore } from 'react';
import { Text, type StyleProp, type TextStyle } from 'react-native';

import { everyMinute } from '@/core/dates/ticks';

import { hace } from './elapsed-text';

/** How long ago something was written. It keeps up with the time by itself, without its row. */
export function TimeAgo({ date, style }: { date: string; style?: StyleProp<TextStyle> }) {
  const text = useSyncExternalStore(everyMinute, () => hace(date));
  return <Text style={style}>{text}</Text>;
}
