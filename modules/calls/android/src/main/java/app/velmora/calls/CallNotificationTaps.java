package app.velmora.calls;

import android.app.Activity;
import android.content.Intent;
import android.os.Build;
import android.os.Bundle;

import com.twiliovoicereactnative.VoiceActivityProxy;

import expo.modules.core.interfaces.ReactActivityLifecycleListener;

/** Tells the calling library which button of its notification opened the app. */
class CallNotificationTaps implements ReactActivityLifecycleListener {
  private Activity activity;

  @Override
  public void onCreate(Activity activity, Bundle savedInstanceState) {
    this.activity = activity;
    // A restored activity still has the intent that first opened it, which was answered then.
    if (savedInstanceState == null) pass(activity.getIntent());
  }

  @Override
  public boolean onNewIntent(Intent intent) {
    pass(intent);
    return false;
  }

  @Override
  public void onDestroy(Activity activity) {
    this.activity = null;
  }

  private void pass(Intent intent) {
    if (activity == null || intent == null) return;
    // The library marks its own intents with the id of their call.
    boolean isCall = intent.hasExtra("UUID");
    // Only a call may show the app on a locked phone.
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.O_MR1) {
      activity.setShowWhenLocked(isCall);
      activity.setTurnScreenOn(isCall);
    }
    if (isCall) new VoiceActivityProxy(activity, permission -> {}).onNewIntent(intent);
  }
}
