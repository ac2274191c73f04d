import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useKeyboardVisible } from '@/core/device/keyboard';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { IconButton } from '@/core/ui/icon-button';
import { Input } from '@/core/ui/input';

import type { useWriting } from './use-writing';

type Props = {
  writing: Pick<ReturnType<typeof useWriting>, 'words' | 'hasFailed' | 'write' | 'send'>;
  /** Whether the server is currently reachable. */
  available?: boolean;
  field: { 'aria-label': string; placeholder: string; maxLength?: number };
  button: { 'aria-label': string; icon: 'paper-plane' | 'arrow-up' };
  /** The text shown when a send has failed. */
  failed: string;
  /** Content above the text field, such as a preview of the attached photo. */
  above?: ReactNode;
  /** Content to the left of the text field, such as a button that attaches a photo. */
  before?: ReactNode;
};

/** The text field and send button at the bottom of a conversation or a comments screen. */
export function Composer(props: Props) {
  const { writing, available = true, field, button, failed, above, before } = props;
  const { words, hasFailed, write, send } = writing;
  const { st } = useThemeStyles(styles);
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardVisible();

  return (
    <View style={[st.composer, { paddingBottom: keyboard ? 12 : Math.max(12, bottom) }]}>
      {hasFailed && (
        <AppText kind="error" style={st.failure} accessibilityLiveRegion="polite">
          {failed}
        </AppText>
      )}
      {above}
      <View style={st.row}>
        {before}
        <Input
          {...field}
          style={st.field}
          value={words.text}
          onChangeText={(text) => write({ text })}
          multiline
        />
        <IconButton
          primary
          icon={button.icon}
          label={button['aria-label']}
          disabled={!available || (!words.text.trim() && !words.photo)}
          onPress={send}
        />
      </View>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    composer: {
      gap: 10,
      paddingHorizontal: 8,
      paddingTop: 8,
      borderTopWidth: 1,
      borderTopColor: C.border,
    },
    failure: { paddingHorizontal: 8 },
    row: { flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
    field: {
      flex: 1,
      minHeight: 44,
      maxHeight: 120,
      marginVertical: 2,
      marginRight: 4,
      paddingVertical: 11,
      lineHeight: 21,
    },
  }) as const;
