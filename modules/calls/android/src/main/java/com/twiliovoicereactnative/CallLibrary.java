package com.twiliovoicereactnative;

import android.content.Intent;

import com.twilio.audioswitch.AudioDevice;
import com.twiliovoicereactnative.CallRecordDatabase.CallRecord;
import com.twiliovoicereactnative.CallRecordDatabase.CallRecord.CallInviteState;

import java.util.ArrayList;
import java.util.List;
import java.util.UUID;

/**
 * Access to the calling library's package-private state. For this, the class is in the library's
 * own package.
 */
public final class CallLibrary {
  private static final int NOT_SHOWN = -1;

  private CallLibrary() {}

  /** Whether an intent comes from the notification of a call, even one that is over. */
  public static boolean isOfCall(Intent intent) {
    return intent.hasExtra(Constants.MSG_KEY_UUID);
  }

  /** Whether the call that an intent names is still ringing. */
  public static boolean isRinging(Intent intent) {
    Object id = intent.getSerializableExtra(Constants.MSG_KEY_UUID);
    return id instanceof UUID && isRinging(find(new CallRecord((UUID) id)));
  }

  /** Whether any call is ringing. */
  public static boolean isRinging() {
    return calls().stream().anyMatch(CallLibrary::isRinging);
  }

  /** Whether a call is connected, or an outgoing call is waiting for an answer. */
  public static boolean isTalking() {
    return calls().stream().anyMatch(call -> call.getVoiceCall() != null);
  }

  /**
   * Whether there is any call, even one that can't ring because the app may not use the microphone.
   */
  public static boolean hasCall() {
    return !calls().isEmpty();
  }

  public static boolean knows(String callSid) {
    return find(new CallRecord(callSid)) != null;
  }

  /** Whether the earpiece plays the call, not the loudspeaker or a headset. */
  public static boolean isAtEar() {
    return sound().getSelectedAudioDevice() instanceof AudioDevice.Earpiece;
  }

  /** Stops the library's own ringtone, which only the earpiece would play. */
  public static void stopTone() {
    VoiceApplicationProxy.getMediaPlayerManager().stop();
  }

  /** Switches the call from the loudspeaker to the headset or, without one, to the earpiece. */
  public static void leaveSpeaker() {
    sound().getAudioSwitch().selectDevice(null);
  }

  /**
   * Restarts the library's search for Bluetooth headsets. It only searches when it starts, and the
   * app may not have had the permission then.
   */
  public static void findHeadsets() {
    // A restart would cut off the audio of a running call.
    if (hasCall()) return;
    sound().stop();
    sound().start();
  }

  private static AudioSwitchManager sound() {
    return VoiceApplicationProxy.getAudioSwitchManager();
  }

  /**
   * Returns a copy of the library's calls, since other threads can add and remove calls at any
   * time.
   */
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
