package app.tavo.phone

import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import expo.modules.kotlin.records.Field
import expo.modules.kotlin.records.Record

class KeyCommand(
  @Field val input: String = "",
  @Field val modifierFlags: Int = 0
) : Record

class KeyCommandsModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("TavoKeyCommands")
    Events("onPress")

    OnStartObserving("onPress") {
      KeyCommandCenter.onPress = { command ->
        sendEvent("onPress", mapOf("input" to command.input, "modifierFlags" to command.modifierFlags))
      }
    }

    AsyncFunction("setCommands") { commands: List<KeyCommand> ->
      KeyCommandCenter.commands = commands
    }
  }
}
