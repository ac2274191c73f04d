package app.velmora.calls;

import androidx.annotation.NonNull;

import com.google.firebase.messaging.RemoteMessage;
import com.twilio.voice.Voice;
import com.twiliovoicereactnative.CallMessageListenerProxy;

import expo.modules.notifications.service.ExpoFirebaseMessagingService;

/**
 * Android hands an app's push messages to one service only. This one keeps the calls for the calling
 * library and leaves everything else to the notifications.
 */
public class MessagingService extends ExpoFirebaseMessagingService {
  @Override
  public void onMessageReceived(@NonNull RemoteMessage message) {
    boolean isCall =
        !message.getData().isEmpty()
            && Voice.handleMessage(
                this,
                message.getData(),
                new IncomingCalls(this),
                new CallMessageListenerProxy());
    if (!isCall) super.onMessageReceived(message);
  }
}
