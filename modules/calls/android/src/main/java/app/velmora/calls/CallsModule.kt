package app.velmora.calls

import android.Manifest
import android.os.Build
import com.twiliovoicereactnative.CallLibrary
import expo.modules.interfaces.permissions.PermissionsResponseListener
import expo.modules.kotlin.Promise
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class CallsModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("VelmoraCalls")

    Function("hasCall") { CallLibrary.hasCall() }

    AsyncFunction("restoreSound") { CallLibrary.restoreSound() }.runOnQueue(Queues.MAIN)

    // Since Android 12 a call reaches a Bluetooth headset only with the person's leave.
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
