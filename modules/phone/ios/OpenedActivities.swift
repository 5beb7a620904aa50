import CoreSpotlight
import ExpoModulesCore

/// Receives what the user opens by voice, from the system's suggestions or in its search.
public final class OpenedActivities: ExpoAppDelegateSubscriber {
  public func application(
    _ application: UIApplication,
    continue userActivity: NSUserActivity,
    restorationHandler: @escaping ([UIUserActivityRestoring]?) -> Void
  ) -> Bool {
    let userInfo = userActivity.userInfo as? [String: Any] ?? [:]
    switch userActivity.activityType {
    case CSSearchableItemActionType:
      Inbox.searchItems.receive(["id": userInfo[CSSearchableItemActivityIdentifier] as? String ?? ""])
      return true
    case NSUserActivityTypeBrowsingWeb:
      return false
    default:
      Inbox.shortcuts.receive(["activityType": userActivity.activityType, "userInfo": userInfo])
      return true
    }
  }
}

/// Keeps an event until the app's code listens: the one that starts the app comes long before.
final class Inbox {
  static let shortcuts = Inbox()
  static let searchItems = Inbox()

  private var waiting: [String: Any]?
  private var listener: (([String: Any]) -> Void)?

  func receive(_ event: [String: Any]) {
    guard let listener else {
      waiting = event
      return
    }
    listener(event)
  }

  func listen(_ listener: (([String: Any]) -> Void)?) {
    DispatchQueue.main.async {
      self.listener = listener
      guard let listener, let event = self.waiting else { return }
      self.waiting = nil
      listener(event)
    }
  }
}
