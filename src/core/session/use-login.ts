import { useState } from 'react';

import { errorMessage } from '@/core/api/errors';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { useAuth } from './auth-provider';
import { linkFacebookAccount, loginWithFacebook } from './facebook';
import type { LOGIN_TEXTS, LoginLanguage } from './login-texts';

/**
 * Signs in with a password or with Facebook. A new Facebook identity first has to be linked to an
 * account.
 */
export function useLogin(texts: (typeof LOGIN_TEXTS)[LoginLanguage]) {
  const { signIn, acceptFacebookSession } = useAuth();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [error, setError] = useState('');
  /**
   * The server's ticket for linking a Facebook identity to an account. Null if none has to be
   * linked.
   */
  const [linkTicket, setLinkTicket] = useState<string | null>(null);
  const { busy, run } = useOneAtATime();

  const attempt = (action: () => Promise<void>) =>
    run(async () => {
      setError('');
      await action().catch((failure: unknown) =>
        setError(errorMessage(failure, texts.invalid, texts.unanswered)),
      );
    });

  return {
    email,
    setEmail,
    password,
    setPassword,
    error,
    busy,
    isLinking: !!linkTicket,
    submit: () =>
      attempt(async () => {
        if (!email.trim() || !password.trim()) throw new Error(texts.required);
        if (linkTicket) {
          await acceptFacebookSession(await linkFacebookAccount(linkTicket, email, password));
        } else {
          await signIn(email.trim(), password);
        }
      }),
    continueWithFacebook: () =>
      attempt(async () => {
        const answer = await loginWithFacebook();
        if (answer?.link_required) setLinkTicket(answer.link_ticket ?? null);
        else if (answer) await acceptFacebookSession(answer.access_token ?? '');
      }),
    cancelLinking: () => {
      setLinkTicket(null);
      setError('');
    },
  };
}
