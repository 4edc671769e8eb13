import ExpoModulesCore
import WebKit

/** Web views have a cookie store of their own, which React Native doesn't clear. */
public final class CookiesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("ZarnCookies")

    AsyncFunction("clear") { (promise: Promise) in
      WKWebsiteDataStore.default().removeData(ofTypes: [WKWebsiteDataTypeCookies], modifiedSince: .distantPast) {
        promise.resolve()
      }
    }.runOnQueue(.main)
  }
}
