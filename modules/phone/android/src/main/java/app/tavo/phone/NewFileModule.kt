package app.tavo.phone

import android.content.Context
import android.content.Intent
import android.net.Uri
import expo.modules.kotlin.activityresult.AppContextActivityResultContract
import expo.modules.kotlin.activityresult.AppContextActivityResultLauncher
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.Serializable

data class NewFile(val name: String, val type: String) : Serializable

class NewFileContract : AppContextActivityResultContract<NewFile, Uri?> {
  override fun createIntent(context: Context, input: NewFile): Intent =
    Intent(Intent.ACTION_CREATE_DOCUMENT)
      .addCategory(Intent.CATEGORY_OPENABLE)
      .setType(input.type)
      .putExtra(Intent.EXTRA_TITLE, input.name)

  override fun parseResult(input: NewFile, resultCode: Int, intent: Intent?): Uri? = intent?.data
}

/** Copies a file of the app to where the user wants it. */
class NewFileModule : Module() {
  private lateinit var launcher: AppContextActivityResultLauncher<NewFile, Uri?>

  override fun definition() = ModuleDefinition {
    Name("TavoNewFile")

    RegisterActivityContracts {
      launcher = registerForActivityResult(NewFileContract())
    }

    AsyncFunction("save") Coroutine { source: Uri, name: String, type: String ->
      val target = launcher.launch(NewFile(name, type))
      if (target != null) copy(source, target)
      target != null
    }
  }

  private fun copy(source: Uri, target: Uri) {
    val resolver = appContext.reactContext?.contentResolver ?: throw Exceptions.ReactContextLost()
    // The user may replace an older file. Without the "t", the end of a longer one would remain.
    val output = checkNotNull(resolver.openOutputStream(target, "wt")) { "The new file can't be written" }
    output.use { checkNotNull(resolver.openInputStream(source)).use { input -> input.copyTo(output) } }
  }
}
