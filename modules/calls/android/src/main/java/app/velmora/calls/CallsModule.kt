package app.velmora.calls

import android.Manifest
import android.app.NotificationManager
import android.content.Intent
import android.net.Uri
import android.os.Build
import android.provider.Settings
import com.twiliovoicereactnative.CallLibrary
import expo.modules.interfaces.permissions.PermissionsResponseListener
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class CallsModule : Module() {
  private val context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("VelmoraCalls")

    Function("hasCall") { CallLibrary.hasCall() }

    Function("watchCall") { CallWatch.start() }

    AsyncFunction("leaveSpeaker") { CallLibrary.leaveSpeaker() }.runOnQueue(Queues.MAIN)

    Function("getIdentity") { CallOwner(context).identity }

    Function("setIdentity") { identity: String -> CallOwner(context).identity = identity }

    // Since Android 14, an app needs a permission to show calls on the lock screen. Either the app
    // store or the user grants it.
    Function("mayShowWhenLocked") {
      Build.VERSION.SDK_INT < Build.VERSION_CODES.UPSIDE_DOWN_CAKE ||
        context.getSystemService(NotificationManager::class.java).canUseFullScreenIntent()
    }

    AsyncFunction("openLockedSetting") {
      val app = Uri.parse("package:${context.packageName}")
      val setting = Settings.ACTION_MANAGE_APP_USE_FULL_SCREEN_INTENT
      appContext.throwingActivity.startActivity(Intent(setting, app))
    }

    // Since Android 12, an app needs the user's permission to use a Bluetooth headset.
    AsyncFunction("askForHeadsets") { promise: Promise ->
      val headsets = Manifest.permission.BLUETOOTH_CONNECT
      val permissions = appContext.permissions
      if (
        Build.VERSION.SDK_INT < Build.VERSION_CODES.S ||
        permissions == null ||
        permissions.hasGrantedPermissions(headsets)
      ) {
        promise.resolve()
      } else {
        permissions.askForPermissions(
          PermissionsResponseListener {
            if (permissions.hasGrantedPermissions(headsets)) CallLibrary.findHeadsets()
            promise.resolve()
          },
          headsets
        )
      }
    }
  }
}
