/*
 * Asks the server to email a password reset link. The address starts as the one typed on the
 * sign-in screen, is checked on the device and then posted directly with axios. Success swaps the
 * form for a confirmation in the same page layout, while a failure keeps the form and shows a
 * message above the button.
 */
import axios from 'axios';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { Pressable, Text } from 'react-native';

import { refuseWebPage } from '@/core/api/client';
import { httpStatus } from '@/core/api/errors';
import { API_URL } from '@/core/api/roots';
import { isEmail } from '@/core/format/email';
import { useRouteTexts } from '@/core/navigation/route-params';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { EntryError, EntryField, EntryPage, EntrySubmit } from './entry-form';
import { FORGOT_PASSWORD_TEXTS } from './forgot-password-texts';

export function ForgotPasswordScreen() {
  const { st } = useThemeStyles(styles);
  const router = useRouter();
  const { email: typed = '', lang } = useRouteTexts();
  // Anything but 'en' gives Spanish, including a missing `lang`.
  const texts = FORGOT_PASSWORD_TEXTS[lang === 'en' ? 'en' : 'es'];
  // The route value only seeds the field; later edits live in this state.
  const [email, setEmail] = useState(typed);
  const [error, setError] = useState('');
  const [sent, setSent] = useState(false);
  const { busy, run } = useOneAtATime();

  const submit = () =>
    run(async () => {
      // Trimmed for the check and the request only, so the field keeps what was typed.
      const address = email.trim();
      if (!isEmail(address)) return setError(texts.invalid);
      setError('');
      try {
        await requestResetLink(address);
        setSent(true);
      } catch (failure) {
        // 429 is HTTP's "too many requests". Other failures share one text, including the
        // 'refused' error thrown below.
        setError(httpStatus(failure) === 429 ? texts.limited : texts.error);
      }
    });

  return (
    <EntryPage
      title={sent ? texts.success : texts.title}
      lead={sent ? texts.detail : texts.description}
      maxWidth={440}
    >
      {!sent && (
        <>
          <EntryField
            label={texts.email}
            value={email}
            onChangeText={setEmail}
            placeholder={texts.emailPlaceholder}
            readOnly={busy}
            keyboardType="email-address"
            autoComplete="email"
            textContentType="emailAddress"
            returnKeyType="send"
            onSubmitEditing={submit}
          />
          <EntryError text={error} busy={busy} />
          <EntrySubmit text={texts.send} busy={busy} onPress={submit} />
        </>
      )}
      <Pressable role="link" onPress={() => router.replace('/login')} style={st.back}>
        <Text style={st.backText}>{texts.back}</Text>
      </Pressable>
    </EntryPage>
  );
}

/** Bypasses the app's HTTP client: this request must not carry or end an existing session. */
async function requestResetLink(email: string): Promise<void> {
  // By default axios rejects a status outside 2xx, which lands in the `catch` of `submit`, as does
  // the 20-second timeout.
  const answer = await axios.post(
    `${API_URL}/forgot-password`,
    { email, portal: 'velmora' },
    { headers: { Accept: 'application/json' }, timeout: 20_000 },
  );
  const { data } = refuseWebPage(answer);
  // A 2xx answer can still report a refusal in its body. Only a literal `false` counts, so a body
  // with neither field passes as success.
  if (data?.success === false || data?.status === false) throw new Error('refused');
}

const styles = (C: Tema) =>
  ({
    back: { minHeight: 44, marginTop: 16, alignItems: 'center', justifyContent: 'center' },
    backText: { fontSize: 15, fontWeight: '600', color: C.accent },
  }) as const;
