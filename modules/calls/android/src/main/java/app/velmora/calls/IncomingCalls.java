package app.velmora.calls;

import android.content.Context;

import androidx.annotation.NonNull;
import androidx.annotation.Nullable;

import com.twilio.voice.CallException;
import com.twilio.voice.CallInvite;
import com.twilio.voice.CancelledCallInvite;
import com.twiliovoicereactnative.CallLibrary;
import com.twiliovoicereactnative.VoiceFirebaseMessagingService;

/** Hands the calling library those calls that this phone takes. */
class IncomingCalls extends VoiceFirebaseMessagingService.MessageHandler {
  private final Context context;

  IncomingCalls(Context context) {
    this.context = context;
  }

  @Override
  public void onCallInvite(@NonNull CallInvite invite) {
    // Not declined, which would silence the other phones of whom it is for.
    if (!new CallOwner(context).isCalled(invite.getTo())) return;
    if (CallLibrary.isTalking() || CallLibrary.isRinging()) {
      // The library would take the sound from the call that is there.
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
    // The library fails over a call that it never had.
    if (CallLibrary.knows(invite.getCallSid())) super.onCancelledCallInvite(invite, exception);
  }
}
