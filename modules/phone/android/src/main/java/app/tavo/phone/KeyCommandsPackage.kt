package app.tavo.phone

import android.content.Context
import android.view.KeyEvent
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactActivityHandler

/** Gets the keys that no view of the screen has taken. */
class KeyCommandsPackage : Package {
  override fun createReactActivityHandlers(activityContext: Context): List<ReactActivityHandler> = listOf(
    object : ReactActivityHandler {
      override fun onKeyDown(keyCode: Int, event: KeyEvent?) =
        event != null && KeyCommandCenter.press(event)
    }
  )
}
