import { View } from 'react-native';

import { AppText } from './app-text';

type Props = { title: string; text: string };

/** The head of a tab: its name, and what it is for. */
export const PageHead = ({ title, text }: Props) => (
  <View style={styles.head}>
    <AppText kind="pageTitle">{title}</AppText>
    <AppText kind="muted">{text}</AppText>
  </View>
);

const styles = { head: { gap: 4, paddingTop: 16 } } as const;
