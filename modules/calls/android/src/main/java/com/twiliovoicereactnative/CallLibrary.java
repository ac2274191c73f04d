package com.twiliovoicereactnative;

import android.content.Intent;

import com.twiliovoicereactnative.CallRecordDatabase.CallRecord;
import com.twiliovoicereactnative.CallRecordDatabase.CallRecord.CallInviteState;

import java.util.UUID;

/** What the calling library knows and keeps to its own package, which this class therefore shares. */
public final class CallLibrary {
  private CallLibrary() {}

  /** Whether an intent comes from the notification of a call, under way or over. */
  public static boolean isOfCall(Intent intent) {
    return intent.hasExtra(Constants.MSG_KEY_UUID);
  }

  /** Whether the call that an intent names still waits for an answer. */
  public static boolean isRinging(Intent intent) {
    Object id = intent.getSerializableExtra(Constants.MSG_KEY_UUID);
    if (!(id instanceof UUID)) return false;
    CallRecord call = VoiceApplicationProxy.getCallRecordDatabase().get(new CallRecord((UUID) id));
    return call != null && call.getCallInviteState() == CallInviteState.ACTIVE;
  }

  /** Whether an intent answers its call, and doesn't only show it. */
  public static boolean isAnswer(Intent intent) {
    return Constants.ACTION_ACCEPT_CALL.equals(intent.getAction());
  }

  /** Whether there is a call, ringing or answered. */
  public static boolean hasCall() {
    return !VoiceApplicationProxy.getCallRecordDatabase().getCollection().isEmpty();
  }

  /** Gives a call its sound back. The library takes it away when it declines another one. */
  public static void restoreSound() {
    if (hasCall()) VoiceApplicationProxy.getAudioSwitchManager().getAudioSwitch().activate();
  }

  /** Looks for Bluetooth headsets anew. It does so only at its start, where it may have had no leave. */
  public static void findHeadsets() {
    // A call would lose its sound over it.
    if (hasCall()) return;
    AudioSwitchManager sound = VoiceApplicationProxy.getAudioSwitchManager();
    sound.stop();
    sound.start();
  }
}
