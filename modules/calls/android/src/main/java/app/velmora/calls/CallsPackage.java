package app.velmora.calls;

import android.app.Application;
import android.content.Context;

import com.twiliovoicereactnative.VoiceApplicationProxy;

import java.util.List;

import expo.modules.core.interfaces.ApplicationLifecycleListener;
import expo.modules.core.interfaces.Package;
import expo.modules.core.interfaces.ReactActivityLifecycleListener;

/** Initialises the calling library when the app starts. Its native code fails otherwise. */
public class CallsPackage implements Package {
  @Override
  public List<? extends ApplicationLifecycleListener> createApplicationLifecycleListeners(
      Context context) {
    return List.of(
        new ApplicationLifecycleListener() {
          @Override
          public void onCreate(Application application) {
            new VoiceApplicationProxy(application).onCreate();
            CallWatch.prepare(application);
          }
        });
  }

  @Override
  public List<? extends ReactActivityLifecycleListener> createReactActivityLifecycleListeners(
      Context activityContext) {
    return List.of(new CallNotificationTaps());
  }
}
