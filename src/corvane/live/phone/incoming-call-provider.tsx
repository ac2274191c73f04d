import { replaceEqualDeep } from '@tanstack/react-query';
import { createContext, use, useState, type PropsWithChildren } from 'react';

import { personIdOf } from '@/core/session/person';
import { getWorkstationId, inSpace } from '@/core/spaces/active-workstation';
import { formatPhoneDisplay } from '@/corvane/kit/format/phone-numbers';
import { useAuth } from '@/corvane/kit/session/use-auth';

import { useCallNotes } from './call-notes';
import { CallOverlay, overlayOf } from './call-overlay';
import type { CallOutcome } from './outcomes';
import { useTwilioCall, type CallController } from './use-twilio-call';

const CallContext = createContext<CallController | null>(null);

/**
 * The current call, shared by the whole business area. Null while no user who can call is signed in.
 * Its `duration` isn't updated every second, only when something else about the call changes.
 */
export const useIncomingCall = (): CallController | null => use(CallContext);

type Props = PropsWithChildren<{
  /**
   * Saves a call's outcome. Resolves to true once it was saved or discarded; otherwise the user is
   * asked again.
   */
  onOutcome: (who: string, outcome: CallOutcome, note: string) => Promise<boolean>;
}>;

/** Shows incoming and current calls over all business screens. */
export function IncomingCallProvider({ onOutcome, children }: Props) {
  const { user, token } = useAuth();
  const personId = personIdOf(user);
  const canCall = !!token && personId !== null;
  const call = useTwilioCall(canCall ? `mobile-${personId}` : 'mobile-anon', {
    registerIncoming: canCall,
  });
  const { notes } = useCallNotes();
  // A note interrupted by another call or the end of the session is shown again once no call is
  // active.
  const unsaved = call.status === 'idle' ? Object.keys(notes)[0] : undefined;
  const { name, subtitle } =
    unsaved === undefined ? whoCalls(call) : { name: unsaved, subtitle: undefined };

  const saveOutcome = (outcome: CallOutcome, note: string) =>
    inSpace(unsaved === undefined ? call.space : getWorkstationId(), () =>
      onOutcome(name, outcome, note),
    );

  // Only the overlay gets the ticking duration, so that other screens don't re-render every second.
  const [shared, share] = useState(call);
  const sameButForSeconds = { ...call, duration: shared.duration };
  if (replaceEqualDeep(shared, sameButForSeconds) !== shared) share(call);

  return (
    <CallContext value={canCall ? shared : null}>
      {children}
      <CallOverlay
        visible={canCall && (call.status !== 'idle' || unsaved !== undefined)}
        name={name}
        subtitle={subtitle}
        status={unsaved === undefined ? call.status : 'ended'}
        {...overlayOf(call)}
        onDisposition={saveOutcome}
      />
    </CallContext>
  );
}

/** The caller's name and number for display, or only the number if there is no name. */
export function whoCalls({ incoming, party }: Pick<CallController, 'incoming' | 'party'>) {
  const number = incoming?.from || party?.number || '';
  const given = incoming?.displayName || party?.name || '';
  const formatted = formatPhoneDisplay(number);
  return !given || given === number
    ? { name: formatted || 'Unknown caller', subtitle: undefined }
    : { name: given, subtitle: formatted || undefined };
}
