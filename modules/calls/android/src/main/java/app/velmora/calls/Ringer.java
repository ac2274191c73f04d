package app.velmora.calls;

import android.content.Context;
import android.media.AudioAttributes;
import android.media.AudioManager;
import android.media.Ringtone;
import android.media.RingtoneManager;
import android.os.Build;
import android.os.Vibrator;
import android.provider.Settings;

import com.twiliovoicereactnative.CallLibrary;

/**
 * Rings and vibrates for an incoming call, with the ringtone and volume that the user has set for
 * the phone.
 */
final class Ringer {
  private static final long[] VIBRATION = {0, 1000, 1000};
  private static final AudioAttributes FOR_CALL =
      new AudioAttributes.Builder()
          .setUsage(AudioAttributes.USAGE_NOTIFICATION_RINGTONE)
          .setContentType(AudioAttributes.CONTENT_TYPE_SONIFICATION)
          .build();

  private final Context context;
  private final AudioManager audio;
  private final Vibrator vibrator;
  private boolean ringing;
  private Ringtone ringtone;

  Ringer(Context context) {
    this.context = context;
    audio = context.getSystemService(AudioManager.class);
    vibrator = context.getSystemService(Vibrator.class);
  }

  void ring(boolean on) {
    if (on == ringing) return;
    ringing = on;
    if (on) start();
    else stop();
  }

  private void start() {
    // The library has already set the audio mode for talking, in which the earpiece plays the
    // ringtone.
    audio.setMode(AudioManager.MODE_NORMAL);
    ringtone = RingtoneManager.getRingtone(context, Settings.System.DEFAULT_RINGTONE_URI);
    if (ringtone != null) {
      // Before Android 9, a ringtone can't loop, so it plays only once.
      if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.P) ringtone.setLooping(true);
      ringtone.play();
    }
    if (audio.getRingerMode() != AudioManager.RINGER_MODE_SILENT) {
      vibrator.vibrate(VIBRATION, 0, FOR_CALL);
    }
  }

  private void stop() {
    if (ringtone != null) ringtone.stop();
    vibrator.cancel();
    if (CallLibrary.isTalking()) audio.setMode(AudioManager.MODE_IN_COMMUNICATION);
  }
}
