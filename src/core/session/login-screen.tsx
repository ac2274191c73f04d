import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import Check from 'lucide-react-native/icons/check';
import Eye from 'lucide-react-native/icons/eye';
import { useRef, useState } from 'react';
import { Pressable, Text, View, type TextInput } from 'react-native';

import { errorMessage, spanishMessage } from '@/core/api/errors';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { Button } from '@/core/ui/button';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { useAuth } from './auth-provider';
import { EntryError, EntryField, EntryPage, EntrySubmit } from './entry-form';
import { facebookLoginAvailable, linkFacebookAccount, loginWithFacebook } from './facebook';
import { LOGIN_TEXTS, type LoginLanguage } from './login-texts';

export function LoginScreen() {
  const { C, st } = useThemeStyles(styles);
  const router = useRouter();
  const { signIn, acceptFacebookSession } = useAuth();
  const [language, setLanguage] = useState<LoginLanguage>('en');
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [passwordShown, setPasswordShown] = useState(false);
  const [remember, setRemember] = useState(false);
  const [error, setError] = useState('');
  /** Held while Facebook's identity waits to be linked to an account. */
  const [linkTicket, setLinkTicket] = useState<string | null>(null);
  const { busy, run } = useOneAtATime();
  const passwordField = useRef<TextInput>(null);
  const texts = LOGIN_TEXTS[language];
  const inWords = language === 'es' ? spanishMessage : errorMessage;

  const attempt = (action: () => Promise<void>) =>
    run(async () => {
      setError('');
      await action().catch((failure: unknown) => setError(inWords(failure, texts.invalid)));
    });

  const submit = () =>
    attempt(async () => {
      if (!email.trim() || !password.trim()) throw new Error(texts.required);
      if (linkTicket) {
        await acceptFacebookSession(await linkFacebookAccount(linkTicket, email, password));
      } else {
        await signIn(email.trim(), password);
      }
    });

  const continueWithFacebook = () =>
    attempt(async () => {
      const answer = await loginWithFacebook();
      if (answer?.link_required) setLinkTicket(answer.link_ticket ?? null);
      else if (answer) await acceptFacebookSession(answer.access_token ?? '');
    });

  const cancelLinking = () => {
    setLinkTicket(null);
    setError('');
  };

  return (
    <EntryPage title={texts.welcome} lead={texts.subtitle} maxWidth={420}>
      {linkTicket && <Text style={st.linkHint}>{texts.linkHint}</Text>}

      <EntryField
        label={texts.email}
        value={email}
        onChangeText={setEmail}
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
        onChangeText={setPassword}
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

      <EntryError text={error} busy={busy} />
      <EntrySubmit text={linkTicket ? texts.link : texts.signIn} busy={busy} onPress={submit} />

      {!linkTicket && facebookLoginAvailable() && (
        <Pressable
          role="button"
          disabled={busy}
          onPress={continueWithFacebook}
          style={({ pressed }) => [st.facebookButton, (busy || pressed) && st.dimmed]}
        >
          <Ionicons name="logo-facebook" size={20} color="#FFFFFF" />
          <Text style={st.facebookText}>{texts.facebook}</Text>
        </Pressable>
      )}
      {linkTicket && (
        <Button
          kind="quiet"
          title={texts.cancelLink}
          disabled={busy}
          onPress={cancelLinking}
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

type LanguageProps = {
  code: LoginLanguage;
  current: LoginLanguage;
  onChoose: (language: LoginLanguage) => void;
};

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
