/*
 * Turns a tap on a phone number into a call, or into an alert that says why not. It checks for a
 * dialable number, then for an available calling line, then for a company number to call from, and
 * stops at the first that is missing.
 */
import { showAlert } from '@/core/device/dialogs';
import { personIdOf } from '@/core/session/person';
import { useAuth } from '@/corvane/kit/session/use-auth';

import { dialable, resolveCallFrom, UNAVAILABLE } from './call-from';
import { useCompanyNumbers } from './company-numbers-provider';
import { useIncomingCall } from './incoming-call-provider';

/**
 * Returns a function that calls a phone number, from the user's own company number or else a shared
 * one.
 */
export function usePhoneCall(): (phone: string | null | undefined, name?: string) => void {
  const call = useIncomingCall();
  const company = useCompanyNumbers();
  const personId = personIdOf(useAuth().user);

  return (phone, name) => {
    const number = dialable(phone);
    if (!number) return showAlert('No phone number', 'There is no number to call.');
    if (!call?.available) return showAlert(...UNAVAILABLE);
    const result = resolveCallFrom(company, personId);
    if (result.ok) return void call.placeCall(number, result.from, name);
    // Fetches the company numbers again for a later attempt; this one still ends with the alert.
    if (result.retryable) company?.refetch(true);
    showAlert(result.title, result.message);
  };
}
