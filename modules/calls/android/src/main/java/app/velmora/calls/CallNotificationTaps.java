package app.velmora.calls;

import android.app.Activity;
import android.app.KeyguardManager;
import android.content.Intent;
import android.os.Build;
import android.os.Bundle;
import android.os.Handler;
import android.os.Looper;

import com.twiliovoicereactnative.CallLibrary;
import com.twiliovoicereactnative.VoiceActivityProxy;

import expo.modules.core.interfaces.ReactActivityLifecycleListener;

/** Tells the calling library which button of its notification opened the app. */
class CallNotificationTaps implements ReactActivityLifecycleListener {
  private static final long LOOK_AGAIN_MS = 1000;

  private final Handler handler = new Handler(Looper.getMainLooper());
  private final Runnable followCall = this::followCall;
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

  @Override
  public void onDestroy(Activity activity) {
    handler.removeCallbacks(followCall);
    this.activity = null;
  }

  private void pass(Intent intent) {
    if (activity == null || intent == null || !CallLibrary.isOfCall(intent)) return;
    followCall();
    // An activity that is made anew has its first intent again, whose call was answered or is over.
    if (!CallLibrary.isRinging(intent)) return;
    // A locked phone shows the call by itself. The library would take that for a tap, and stop ringing.
    if (isLocked() && !CallLibrary.isAnswer(intent)) return;
    new VoiceActivityProxy(activity, permission -> {}).onNewIntent(intent);
  }

  private boolean isLocked() {
    KeyguardManager keyguard = activity.getSystemService(KeyguardManager.class);
    return keyguard != null && keyguard.isKeyguardLocked();
  }

  /**
   * Only a call may show the app on a locked phone, and only while it lasts. The library tells nobody
   * here of its end, and the screens may not have been there to hear of the call at all.
   */
  private void followCall() {
    boolean hasCall = CallLibrary.hasCall();
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.O_MR1) {
      activity.setShowWhenLocked(hasCall);
      activity.setTurnScreenOn(hasCall);
    }
    handler.removeCallbacks(followCall);
    if (hasCall) handler.postDelayed(followCall, LOOK_AGAIN_MS);
  }
}
