package app.velmora.calls;

import androidx.annotation.NonNull;

import com.google.firebase.messaging.RemoteMessage;
import com.twilio.voice.Voice;
import com.twiliovoicereactnative.CallMessageListenerProxy;

import expo.modules.notifications.service.ExpoFirebaseMessagingService;

/**
 * Receives all push messages, since Android delivers them to only one service of an app. Passes
 * calls to the calling library, and all other messages to `expo-notifications`.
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
