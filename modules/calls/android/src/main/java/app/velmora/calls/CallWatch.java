package app.velmora.calls;

import android.app.Activity;
import android.content.Context;
import android.os.Build;
import android.os.Handler;
import android.os.Looper;
import android.os.PowerManager;
import android.os.PowerManager.WakeLock;

import com.twiliovoicereactnative.CallLibrary;

/**
 * Watches a call from its first ring to its end. It rings, turns the screen off at the user's ear,
 * and shows the call on the lock screen. It polls the calling library, which sends no events to
 * native code.
 */
final class CallWatch {
  private static final long LOOK_AGAIN_MS = 200;
  private static CallWatch watch;

  private final Handler handler = new Handler(Looper.getMainLooper());
  private final Runnable look = this::look;
  private final Ringer ringer;
  private final WakeLock darkAtEar;
  /**
   * The activity that a call has opened. It may be shown on the lock screen until the call ends.
   */
  private Activity opened;

  private CallWatch(Context context) {
    ringer = new Ringer(context);
    darkAtEar =
        context
            .getSystemService(PowerManager.class)
            .newWakeLock(PowerManager.PROXIMITY_SCREEN_OFF_WAKE_LOCK, "velmora:call");
  }

  /** Call this once, when the app starts. */
  static void prepare(Context context) {
    watch = new CallWatch(context);
  }

  /** Call this for each new call. */
  static void start() {
    watch.handler.post(watch.look);
  }

  static void startFor(Activity activity) {
    watch.opened = activity;
    showWhenLocked(activity, true);
    watch.look();
  }

  private void look() {
    boolean talking = CallLibrary.isTalking();
    boolean ringing = !talking && CallLibrary.isRinging();
    ringer.ring(ringing);
    darken(talking && CallLibrary.isAtEar());
    handler.removeCallbacks(look);
    if (talking || ringing) {
      handler.postDelayed(look, LOOK_AGAIN_MS);
    } else if (opened != null) {
      showWhenLocked(opened, false);
      opened = null;
    }
  }

  private void darken(boolean on) {
    if (on == darkAtEar.isHeld()) return;
    if (on) darkAtEar.acquire();
    // Keep the screen off until the phone is away from the ear, which could press a button.
    else darkAtEar.release(PowerManager.RELEASE_FLAG_WAIT_FOR_NO_PROXIMITY);
  }

  private static void showWhenLocked(Activity activity, boolean on) {
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.O_MR1) return;
    activity.setShowWhenLocked(on);
    activity.setTurnScreenOn(on);
  }
}
