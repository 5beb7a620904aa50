import AdServices
import ExpoModulesCore

public final class SearchAdsModule: Module {
  public func definition() -> ModuleDefinition {
    Name("TavoSearchAds")

    AsyncFunction("getToken") { () throws -> String in
      try AAAttribution.attributionToken()
    }
  }
}
