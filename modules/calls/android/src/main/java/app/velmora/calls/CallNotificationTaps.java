package app.velmora.calls;

import android.app.Activity;
import android.content.Intent;
import android.os.Bundle;

import com.twiliovoicereactnative.CallLibrary;
import com.twiliovoicereactnative.VoiceActivityProxy;

import expo.modules.core.interfaces.ReactActivityLifecycleListener;

/** Tells the calling library which button of its notification opened the app. */
class CallNotificationTaps implements ReactActivityLifecycleListener {
  private Activity activity;

  @Override
  public void onCreate(Activity activity, Bundle savedInstanceState) {
    this.activity = activity;
    pass(activity.getIntent());
  }

  @Override
  public boolean onNewIntent(Intent intent) {
    pass(intent);
    return false;
  }

  private void pass(Intent intent) {
    if (activity == null || intent == null || !CallLibrary.isOfCall(intent)) return;
    CallWatch.startFor(activity);
    // A recreated activity gets its first intent again. By then, that call has been answered or is
    // over.
    if (CallLibrary.isRinging(intent)) {
      new VoiceActivityProxy(activity, permission -> {}).onNewIntent(intent);
    }
  }
}
