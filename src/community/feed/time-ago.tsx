import { useSyncExternalStore } from 'react';
import { Text, type StyleProp, type TextStyle } from 'react-native';

import { hace } from './elapsed-text';

function everyMinute(update: () => void) {
  const timer = setInterval(update, 60_000);
  return () => clearInterval(timer);
}

/** How long ago something was written. It keeps up with the time by itself, without its row. */
export function TimeAgo({ date, style }: { date: string; style?: StyleProp<TextStyle> }) {
  const text = useSyncExternalStore(everyMinute, () => hace(date));
  return <Text style={style}>{text}</Text>;
}
