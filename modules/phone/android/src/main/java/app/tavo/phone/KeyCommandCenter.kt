package app.tavo.phone

import android.view.KeyEvent

/** The keys that the app listens for at the moment. */
internal object KeyCommandCenter {
  @Volatile var commands: List<KeyCommand> = emptyList()
  @Volatile var onPress: ((KeyCommand) -> Unit)? = null

  private val arrows = mapOf(
    KeyEvent.KEYCODE_DPAD_UP to "up",
    KeyEvent.KEYCODE_DPAD_DOWN to "down",
    KeyEvent.KEYCODE_DPAD_LEFT to "left",
    KeyEvent.KEYCODE_DPAD_RIGHT to "right"
  )
  private val names = arrows + mapOf(
    KeyEvent.KEYCODE_SPACE to "space",
    KeyEvent.KEYCODE_ENTER to "enter",
    KeyEvent.KEYCODE_ESCAPE to "esc",
    KeyEvent.KEYCODE_DEL to "backspace",
    KeyEvent.KEYCODE_FORWARD_DEL to "delete"
  )

  /** True when the app listens for the key. */
  fun press(event: KeyEvent): Boolean {
    // A held arrow key repeats. A held answer key must not grade the next cards.
    if (event.repeatCount > 0 && event.keyCode !in arrows) return false

    val input = names[event.keyCode] ?: event.getUnicodeChar(0).toChar().toString()
    val flags = getModifierFlags(event)
    val command = commands.find { it.input.equals(input, ignoreCase = true) && it.modifierFlags == flags }
    command?.let { onPress?.invoke(it) }
    return command != null
  }

  /** The bits are those of `KeyCommands.modifiers`. */
  private fun getModifierFlags(event: KeyEvent) =
    (if (event.isCtrlPressed) 1 else 0) or
      (if (event.isAltPressed) 2 else 0) or
      (if (event.isShiftPressed) 4 else 0)
}
