import { View } from 'react-native';

import { AppText } from './app-text';

type Props = { title: string; text: string };

/** The heading of a tab, with a text about its purpose. */
export const PageHead = ({ title, text }: Props) => (
  <View style={styles.head}>
    <AppText kind="pageTitle">{title}</AppText>
    <AppText kind="muted">{text}</AppText>
  </View>
);

const styles = { head: { gap: 4, paddingTop: 16 } } as const;
