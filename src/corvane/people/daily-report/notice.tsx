import { StyleSheet, Text, View } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

type Props = {
  icon: IconName;
  title: string;
  body: string;
  /** The label of the button. Omit for no button. */
  action?: string;
  onPress?: () => void;
};

/** A message with an icon that replaces the form when there is nothing to fill in. */
export function Notice({ icon, title, body, action, onPress }: Props) {
  return (
    <View style={uiStyles.centred}>
      <Icon name={icon} size={40} color={colors.textMuted} />
      <Text style={[text.heading, styles.title]} role="heading">
        {title}
      </Text>
      <Text style={uiStyles.centredText}>{body}</Text>
      {action && onPress && <Button title={action} style={styles.button} onPress={onPress} />}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { textAlign: 'center' },
  button: { minWidth: 160, marginTop: spacing.sm },
});
