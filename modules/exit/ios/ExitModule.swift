import ExpoModulesCore
import Foundation

/** React Native only knows how to leave an app on Android. */
public final class ExitModule: Module {
  public func definition() -> ModuleDefinition {
    Name("ZarnExit")

    AsyncFunction("leave") { () -> Void in
      exit(0)
    }.runOnQueue(.main)
  }
}
