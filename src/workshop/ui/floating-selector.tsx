/*
 * Shows the current option on a button and lets the user pick another from a menu anchored to it.
 * The choice itself stays with the parent: a tap on an option closes the menu and hands the value
 * to onChange, and the button's text follows the valor that comes back in. Whether the menu is
 * open is read from place, which is null while it is closed and otherwise holds the spot that
 * selectorPlace works out from the button, the window and the number of options.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, Text, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AnchoredMenu, useAnchoredMenu } from '@/core/ui/anchored-menu';

import { selectorPlace } from './selector-place';

type Props<Value extends string> = {
  /**
   * May be a string that no option has. Then the button shows no text and no option is marked as
   * chosen.
   */
  valor: Value | string;
  /**
   * The valor of an option is also its React key, so it must be unique in the list.
   */
  opciones: readonly { valor: Value; texto: string }[];
  /** Called with the chosen option, even if it is already the current one. */
  onChange: (valor: Value) => void;
  /** What a screen reader calls the button. */
  etiqueta: string;
  /** Shows the button in the theme's accent colour. */
  amarillo?: boolean;
  /** A hex colour for the button and the current option, instead of the theme's colours. */
  colorAccion?: string;
  contorno?: boolean;
  disabled?: boolean;
};

/** A compact dropdown: the button shows the current option and opens a small menu. */
export function SelectorFlotante<Value extends string>(props: Props<Value>) {
  const { valor, opciones, onChange, etiqueta, amarillo, colorAccion, contorno, disabled } = props;
  const { C, st } = useThemeStyles(styles);
  const { control, place, open, close } = useAnchoredMenu((button, window) =>
    selectorPlace(button, window, opciones.length),
  );
  const current = opciones.find((option) => option.valor === valor);
  // colorAccion wins over amarillo, here as in the button's fill. Undefined leaves the label in
  // the theme's text colour and the chevron in its muted one.
  const ink = colorAccion ? '#10141B' : amarillo ? C.onAccent : undefined;

  return (
    <>
      <Pressable
        ref={control}
        role="button"
        aria-label={etiqueta}
        aria-expanded={place !== null}
        aria-disabled={disabled}
        disabled={disabled}
        style={({ pressed }) => [
          st.button,
          { backgroundColor: colorAccion ?? (amarillo ? C.accent : C.card) },
          contorno && st.outlined,
          (pressed || disabled) && st.dimmed,
        ]}
        onPress={open}
      >
        <Text style={[st.buttonText, ink !== undefined && { color: ink }]} numberOfLines={1}>
          {current?.texto}
        </Text>
        <Ionicons
          name={place ? 'chevron-up' : 'chevron-down'}
          size={16}
          color={ink ?? C.muted}
          aria-hidden
        />
      </Pressable>
      <AnchoredMenu place={place} onClose={close}>
        <View style={st.options} role="menu" aria-label={etiqueta}>
          {opciones.map((option) => {
            // The 22 added to colorAccion below is an alpha of about 13%, so the colour must have
            // six hex digits: #336699 becomes #33669922.
            const chosen = option === current;
            return (
              <Pressable
                key={option.valor}
                role="menuitem"
                aria-selected={chosen}
                style={({ pressed }) => [
                  st.option,
                  (chosen || pressed) && {
                    backgroundColor: colorAccion ? `${colorAccion}22` : C.accentSoft,
                  },
                ]}
                onPress={() => {
                  close();
                  onChange(option.valor);
                }}
              >
                <Text style={[st.optionText, chosen && { color: colorAccion ?? C.accent }]}>
                  {option.texto}
                </Text>
              </Pressable>
            );
          })}
        </View>
      </AnchoredMenu>
    </>
  );
}

/**
 * selectorPlace counts 48 for each option, the minHeight of option here. Change both together, or
 * the menu is placed by a height it doesn't have.
 */
const styles = (C: Tema) =>
  ({
    button: {
      flexShrink: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      minHeight: 44,
      paddingHorizontal: 14,
      borderRadius: 12,
    },
    outlined: { borderWidth: 0.5, borderColor: C.border },
    dimmed: { opacity: 0.6 },
    buttonText: { flexShrink: 1, fontSize: 15, fontWeight: '600', color: C.text },
    options: { padding: 4 },
    option: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 12, borderRadius: 8 },
    optionText: { fontSize: 16, color: C.text },
  }) as const;
