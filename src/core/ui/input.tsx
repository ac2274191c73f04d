/*
 * Draws a themed text input whose look and lock follow both its props and two contexts. A saving
 * form, or the caller's `readOnly`, locks it; a surrounding card changes its background. The
 * styles run from general to specific with the caller's last, so a wrong field keeps its danger
 * border while focused.
 */
import { use, type Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';

import { GROWS_WITH_TEXT } from '@/core/device/grows-with-text';
import { useThemeStyles } from '@/core/theme/theme-provider';
import { dangerColor, type Tema } from '@/core/theme/themes';

import { OnCard } from './on-card';
import { SavingContext } from './saving-context';
import { useAutoFocus } from './use-auto-focus';
import { useFocused } from './use-focused';

/**
 * `editable` is left out, so that `readOnly` is the one prop that locks the field.
 */
type Props = Omit<TextInputProps, 'editable'> & {
  ref?: Ref<TextInput>;
  /** Marks the input as invalid. */
  wrong?: boolean;
};

/**
 * A text input without a visible label, so give it an `aria-label`. Read-only while the surrounding
 * form is being saved.
 */
export function Input({ ref, autoFocus, wrong = false, readOnly = false, ...props }: Props) {
  const { style, multiline } = props;
  const field = useAutoFocus(autoFocus, ref);
  const { C, st } = useThemeStyles(styles);
  // `readOnly={false}` can't unlock a field while its form is being saved.
  const locked = use(SavingContext) || readOnly;
  // The handlers are spread after the props, so they replace the caller's props of the same name.
  const [focused, handlers] = useFocused(props);
  return (
    <TextInput
      ref={field}
      placeholderTextColor={C.muted}
      {...props}
      {...handlers}
      style={[
        st.input,
        use(OnCard) && st.onCard,
        multiline && [st.tall, GROWS_WITH_TEXT],
        focused && st.focused,
        wrong && st.wrong,
        locked && st.locked,
        style,
      ]}
      readOnly={locked}
    />
  );
}

const styles = (C: Tema) =>
  ({
    input: {
      minHeight: 48,
      paddingHorizontal: 14,
      paddingVertical: 12,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      // Hides the browser's focus outline, since the border shows the focus.
      outlineStyle: 'solid',
      outlineWidth: 0,
      backgroundColor: C.card,
      color: C.text,
      fontSize: 16,
    },
    onCard: { backgroundColor: C.bg },
    tall: { minHeight: 96, textAlignVertical: 'top' },
    focused: { borderColor: C.accent },
    wrong: { borderColor: dangerColor(C) },
    locked: { opacity: 0.6 },
  }) as const;
