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
 * Follows a call from its first ring to its end, and has the phone ring, go dark at the ear and show the
 * call while it is locked. The library tells nobody here how a call stands, so this looks again and again.
 */
final class CallWatch {
  private static final long LOOK_AGAIN_MS = 200;
  private static CallWatch watch;

  private final Handler handler = new Handler(Looper.getMainLooper());
  private final Runnable look = this::look;
  private final Ringer ringer;
  private final WakeLock darkAtEar;
  /** What a call has opened, which may therefore show on a locked phone. */
  private Activity opened;

  private CallWatch(Context context) {
    ringer = new Ringer(context);
    darkAtEar =
        context
            .getSystemService(PowerManager.class)
            .newWakeLock(PowerManager.PROXIMITY_SCREEN_OFF_WAKE_LOCK, "velmora:call");
  }

  /** Once, as the app starts. */
  static void prepare(Context context) {
    watch = new CallWatch(context);
  }

  /** To be called whenever there is a new call. */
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
    // An ear that is still there would press what the screen shows next.
    else darkAtEar.release(PowerManager.RELEASE_FLAG_WAIT_FOR_NO_PROXIMITY);
  }

  private static void showWhenLocked(Activity activity, boolean on) {
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.O_MR1) return;
    activity.setShowWhenLocked(on);
    activity.setTurnScreenOn(on);
  }
}
