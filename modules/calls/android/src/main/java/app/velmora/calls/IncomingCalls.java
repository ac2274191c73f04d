package app.velmora.calls;

import android.content.Context;

import androidx.annotation.NonNull;
import androidx.annotation.Nullable;

import com.twilio.voice.CallException;
import com.twilio.voice.CallInvite;
import com.twilio.voice.CancelledCallInvite;
import com.twiliovoicereactnative.CallLibrary;
import com.twiliovoicereactnative.VoiceFirebaseMessagingService;

/**
 * Passes incoming calls to the calling library, unless they are for another user or the line is
 * busy.
 */
class IncomingCalls extends VoiceFirebaseMessagingService.MessageHandler {
  private final Context context;

  IncomingCalls(Context context) {
    this.context = context;
  }

  @Override
  public void onCallInvite(@NonNull CallInvite invite) {
    // Ignore a call for another user. Rejecting it would also stop the ringing on that user's
    // phones.
    if (!new CallOwner(context).isCalled(invite.getTo())) return;
    if (CallLibrary.isTalking() || CallLibrary.isRinging()) {
      // The library would take the audio away from the current call.
      invite.reject(context);
      return;
    }
    super.onCallInvite(invite);
    CallLibrary.stopTone();
    CallWatch.start();
  }

  @Override
  public void onCancelledCallInvite(
      @NonNull CancelledCallInvite invite, @Nullable CallException exception) {
    // The library crashes if a call is cancelled that it doesn't know.
    if (CallLibrary.knows(invite.getCallSid())) super.onCancelledCallInvite(invite, exception);
  }
}
