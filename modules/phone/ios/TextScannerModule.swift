import ExpoModulesCore
import VisionKit

public final class TextScannerModule: Module {
  public func definition() -> ModuleDefinition {
    Name("TavoTextScanner")

    Constant("isSupported") { ImageAnalyzer.isSupported }

    // The system shows the camera in place of the keyboard and writes into the text that is being edited.
    AsyncFunction("start") {
      let scan = #selector(UIResponder.captureTextFromCamera(_:))
      UIApplication.shared.sendAction(scan, to: nil, from: nil, for: nil)
    }.runOnQueue(.main)
  }
}
