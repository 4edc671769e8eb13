import ExpoModulesCore

/** Keeps a spoken shortcut until the script asks: it may have started the app. Used on the main thread only. */
public final class ShortcutsSubscriber: ExpoAppDelegateSubscriber {
  static var used: String?
  static var onUsed: (() -> Void)?

  public func application(
    _ application: UIApplication,
    continue userActivity: NSUserActivity,
    restorationHandler: @escaping ([UIUserActivityRestoring]?) -> Void
  ) -> Bool {
    guard userActivity.activityType.hasPrefix("com.zarnworks.") else { return false }
    Self.used = userActivity.activityType
    Self.onUsed?()
    return true
  }
}
