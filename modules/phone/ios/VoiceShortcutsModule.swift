import ExpoModulesCore

struct VoiceShortcut: Record {
  @Field var activityType: String = ""
  @Field var identifier: String = ""
  @Field var title: String = ""
  @Field var userInfo: [String: Any] = [:]
  @Field var webpageUrl: String = ""
}

public final class VoiceShortcutsModule: Module {
  /// The system drops an activity that the app no longer holds.
  private var activity: NSUserActivity?

  public func definition() -> ModuleDefinition {
    Name("TavoVoiceShortcuts")
    Events("onInvoke")

    OnStartObserving("onInvoke") {
      Inbox.shortcuts.listen { [weak self] event in self?.sendEvent("onInvoke", event) }
    }
    OnStopObserving("onInvoke") {
      Inbox.shortcuts.listen(nil)
    }

    AsyncFunction("donate") { (shortcut: VoiceShortcut) in
      let activity = NSUserActivity(activityType: shortcut.activityType)
      activity.persistentIdentifier = shortcut.identifier
      activity.title = shortcut.title
      activity.userInfo = shortcut.userInfo
      activity.requiredUserInfoKeys = Set(shortcut.userInfo.keys)
      activity.isEligibleForHandoff = true
      activity.isEligibleForPrediction = true
      activity.isEligibleForSearch = true
      activity.webpageURL = URL(string: shortcut.webpageUrl)
      activity.becomeCurrent()
      self.activity = activity
    }.runOnQueue(.main)

    AsyncFunction("clear") { (identifiers: [String], promise: Promise) in
      if let identifier = self.activity?.persistentIdentifier, identifiers.contains(identifier) {
        self.endActivity()
      }
      NSUserActivity.deleteSavedUserActivities(withPersistentIdentifiers: identifiers) { promise.resolve() }
    }.runOnQueue(.main)

    AsyncFunction("clearAll") { (promise: Promise) in
      self.endActivity()
      NSUserActivity.deleteAllSavedUserActivities { promise.resolve() }
    }.runOnQueue(.main)
  }

  private func endActivity() {
    activity?.invalidate()
    activity = nil
  }
}
