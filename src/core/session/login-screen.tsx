/*
 * Shows the sign-in form and hands its input to `useLogin`, which holds the address, password,
 * error and busy state and does the signing in. The same form serves two modes: a normal sign-in,
 * and linking a new Facebook identity to an existing account with that account's email and
 * password. The language chosen at the bottom decides the labels here as well as the texts given
 * to the hook.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import Check from 'lucide-react-native/icons/check';
import Eye from 'lucide-react-native/icons/eye';
import { useRef, useState } from 'react';
import { Pressable, Text, View, type TextInput } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { Button } from '@/core/ui/button';

import { EntryError, EntryField, EntryPage, EntrySubmit } from './entry-form';
import { facebookLoginAvailable } from './facebook';
import { LOGIN_TEXTS, type LoginLanguage } from './login-texts';
import { useLogin } from './use-login';

/**
 * Renders both modes from `isLinking`. While linking, a hint appears on top, the main button reads
 * `texts.link`, and a cancel button takes the place of the Facebook one. The fields stay mounted
 * across the switch, so whatever the hook keeps in `email` and `password` remains on show.
 */
export function LoginScreen() {
  const { C, st } = useThemeStyles(styles);
  const router = useRouter();
  // Starts in English whatever the device's language, and lasts only as long as this screen is
  // mounted.
  const [language, setLanguage] = useState<LoginLanguage>('en');
  const texts = LOGIN_TEXTS[language];
  // The hook gets the texts because it words some errors itself, such as the one for an empty
  // password. `submit` serves both modes, so the button and the keyboard's "go" key need no check
  // of their own. The remaining members stay under `login`, which keeps its setters apart from the
  // local ones.
  const { email, password, busy, isLinking, submit, ...login } = useLogin(texts);
  const [passwordShown, setPasswordShown] = useState(false);
  const [remember, setRemember] = useState(false);
  // Lets the keyboard's "next" key on the email field move the focus here. That field uses
  // `submitBehavior="submit"` so that it doesn't blur first, which would make the keyboard close
  // and reopen.
  const passwordField = useRef<TextInput>(null);

  // Both fields are read-only while busy, so the values on screen stay those that were sent. The
  // forgot-password link passes on the address as typed along with the language, so that screen
  // opens prefilled and in the same language. The Facebook button needs
  // `facebookLoginAvailable()`, which is false in the browser build.
  return (
    <EntryPage title={texts.welcome} lead={texts.subtitle} maxWidth={420}>
      {isLinking && <Text style={st.linkHint}>{texts.linkHint}</Text>}

      <EntryField
        label={texts.email}
        value={email}
        onChangeText={login.setEmail}
        placeholder={texts.emailPlaceholder}
        readOnly={busy}
        keyboardType="email-address"
        autoComplete="username"
        textContentType="username"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <EntryField
        ref={passwordField}
        label={texts.password}
        value={password}
        onChangeText={login.setPassword}
        placeholder={texts.passwordPlaceholder}
        readOnly={busy}
        secureTextEntry={!passwordShown}
        autoComplete="current-password"
        textContentType="password"
        returnKeyType="go"
        onSubmitEditing={submit}
        end={
          <Pressable
            role="button"
            aria-label={passwordShown ? texts.hidePassword : texts.showPassword}
            onPress={() => setPasswordShown(!passwordShown)}
            style={st.eye}
          >
            {passwordShown ? (
              <Ionicons name="eye-off-outline" size={22} color={C.muted} />
            ) : (
              <Eye size={22} color={C.muted} />
            )}
          </Pressable>
        }
      />

      <View style={st.options}>
        <Pressable
          role="checkbox"
          aria-checked={remember}
          onPress={() => setRemember(!remember)}
          style={st.option}
        >
          <View style={[st.box, remember && st.boxTicked]}>
            {remember && <Check size={14} strokeWidth={3} color={C.onAccent} />}
          </View>
          <Text style={st.optionText}>{texts.remember}</Text>
        </Pressable>
        <Pressable
          role="link"
          onPress={() =>
            router.push({ pathname: '/forgot-password', params: { email, lang: language } })
          }
          style={[st.option, st.forgot]}
        >
          <Text style={[st.optionText, st.forgotText]}>{texts.forgot}</Text>
        </Pressable>
      </View>

      <EntryError text={login.error} busy={busy} />
      <EntrySubmit text={isLinking ? texts.link : texts.signIn} busy={busy} onPress={submit} />

      {!isLinking && facebookLoginAvailable() && (
        <Pressable
          role="button"
          disabled={busy}
          onPress={login.continueWithFacebook}
          style={({ pressed }) => [st.facebookButton, (busy || pressed) && st.dimmed]}
        >
          <Ionicons name="logo-facebook" size={20} color="#FFFFFF" />
          <Text style={st.facebookText}>{texts.facebook}</Text>
        </Pressable>
      )}
      {isLinking && (
        <Button
          kind="quiet"
          title={texts.cancelLink}
          disabled={busy}
          onPress={login.cancelLinking}
          style={{ marginTop: 8 }}
        />
      )}

      <View style={st.languages}>
        <Language code="en" current={language} onChoose={setLanguage} />
        <View style={st.divider} />
        <Language code="es" current={language} onChoose={setLanguage} />
      </View>
    </EntryPage>
  );
}

/**
 * `code` is the language this button stands for and `current` the one in use; the button is shown
 * as chosen when they are equal.
 */
type LanguageProps = {
  code: LoginLanguage;
  current: LoginLanguage;
  onChoose: (language: LoginLanguage) => void;
};

/**
 * One of the language buttons below the form. It shows the code in capitals, such as "EN", while
 * screen readers get the language's own name. Pressing the current language sets the same value
 * again, which changes nothing.
 */
function Language({ code, current, onChoose }: LanguageProps) {
  const { st } = useThemeStyles(styles);
  return (
    <Pressable
      role="button"
      aria-label={code === 'en' ? 'English' : 'Español'}
      aria-selected={code === current}
      onPress={() => onChoose(code)}
      style={st.language}
    >
      <Text style={[st.languageText, code === current && st.languageChosen]}>
        {code.toUpperCase()}
      </Text>
    </Pressable>
  );
}

/**
 * Some sizes here depend on `entry-form`. `eye` is 52 by 52 to fill the field's minimum height of
 * 52, and the field reserves 56 on the right, so typed text ends 4 short of the button. `option`
 * is 44 high to give the 20-wide tick box a larger touch area. `forgot` may shrink, so that a long
 * label wraps instead of pushing past the edge. The Facebook button keeps fixed colours in every
 * theme.
 */
const styles = (C: Tema) =>
  ({
    linkHint: {
      marginTop: 8,
      padding: 16,
      borderRadius: 12,
      backgroundColor: C.accentSoft,
      color: C.text,
      fontSize: 14,
      lineHeight: 20,
    },
    eye: {
      position: 'absolute',
      right: 0,
      width: 52,
      height: 52,
      alignItems: 'center',
      justifyContent: 'center',
    },
    options: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      gap: 12,
      marginTop: 4,
    },
    option: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
    optionText: { fontSize: 14, color: C.muted },
    box: {
      width: 20,
      height: 20,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: C.muted,
      borderRadius: 4,
    },
    boxTicked: { borderColor: C.accent, backgroundColor: C.accent },
    forgot: { flexShrink: 1 },
    forgotText: { fontWeight: '600', color: C.accent, textAlign: 'right' },
    facebookButton: {
      flexDirection: 'row',
      gap: 8,
      minHeight: 52,
      marginTop: 12,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 12,
      backgroundColor: '#1877F2',
    },
    facebookText: { fontSize: 16, fontWeight: '700', color: '#FFFFFF' },
    dimmed: { opacity: 0.6 },
    languages: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      marginTop: 16,
    },
    language: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    languageText: { fontSize: 14, fontWeight: '600', color: C.muted },
    languageChosen: { color: C.accent },
    divider: { width: 1, height: 14, backgroundColor: C.border },
  }) as const;
