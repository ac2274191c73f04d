package com.twiliovoicereactnative;

import android.content.Intent;

import com.twilio.audioswitch.AudioDevice;
import com.twiliovoicereactnative.CallRecordDatabase.CallRecord;
import com.twiliovoicereactnative.CallRecordDatabase.CallRecord.CallInviteState;

import java.util.ArrayList;
import java.util.List;
import java.util.UUID;

/** What the calling library knows and keeps to its own package, which this class therefore shares. */
public final class CallLibrary {
  private static final int NOT_SHOWN = -1;

  private CallLibrary() {}

  /** Whether an intent comes from the notification of a call, under way or over. */
  public static boolean isOfCall(Intent intent) {
    return intent.hasExtra(Constants.MSG_KEY_UUID);
  }

  /** Whether the call that an intent names still waits for an answer. */
  public static boolean isRinging(Intent intent) {
    Object id = intent.getSerializableExtra(Constants.MSG_KEY_UUID);
    return id instanceof UUID && isRinging(find(new CallRecord((UUID) id)));
  }

  /** Whether a call rings. */
  public static boolean isRinging() {
    return calls().stream().anyMatch(CallLibrary::isRinging);
  }

  /** Whether somebody here talks, or waits for the other party to answer. */
  public static boolean isTalking() {
    return calls().stream().anyMatch(call -> call.getVoiceCall() != null);
  }

  /** Whether there is a call, also one that can't ring for want of the microphone. */
  public static boolean hasCall() {
    return !calls().isEmpty();
  }

  public static boolean knows(String callSid) {
    return find(new CallRecord(callSid)) != null;
  }

  /** Whether calls are heard as on a telephone: not from the loudspeaker, nor in a headset. */
  public static boolean isAtEar() {
    return sound().getSelectedAudioDevice() instanceof AudioDevice.Earpiece;
  }

  /** Ends the library's own tone for a call, which only the earpiece would play. */
  public static void stopTone() {
    VoiceApplicationProxy.getMediaPlayerManager().stop();
  }

  /** Takes calls to the headset or, without one, to the earpiece, whatever was chosen before. */
  public static void leaveSpeaker() {
    sound().getAudioSwitch().selectDevice(null);
  }

  /** Looks for Bluetooth headsets anew. It does so only at its start, where it may have had no leave. */
  public static void findHeadsets() {
    // A call would lose its sound over it.
    if (hasCall()) return;
    sound().stop();
    sound().start();
  }

  private static AudioSwitchManager sound() {
    return VoiceApplicationProxy.getAudioSwitchManager();
  }

  /** A copy, since calls come and go on other threads too. */
  private static List<CallRecord> calls() {
    return new ArrayList<>(VoiceApplicationProxy.getCallRecordDatabase().getCollection());
  }

  private static CallRecord find(CallRecord call) {
    return VoiceApplicationProxy.getCallRecordDatabase().get(call);
  }

  private static boolean isRinging(CallRecord call) {
    return call != null
        && call.getCallInviteState() == CallInviteState.ACTIVE
        && call.getNotificationId() != NOT_SHOWN;
  }
}
