package app.tavo.phone

import android.content.Context
import android.view.KeyEvent
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactActivityHandler

/** Receives the keys that the views of the screen leave unused. */
class KeyCommandsPackage : Package {
  override fun createReactActivityHandlers(activityContext: Context): List<ReactActivityHandler> = listOf(
    object : ReactActivityHandler {
      override fun onKeyDown(keyCode: Int, event: KeyEvent?) =
        event != null && KeyCommandCenter.press(event)
    }
  )
}
