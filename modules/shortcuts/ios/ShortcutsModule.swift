import ExpoModulesCore
import Intents
import IntentsUI

struct Shortcut: Record {
  @Field var identifier: String = ""
  @Field var name: String = ""
  @Field var keywords: String = ""
  @Field var funcTitle: String = ""
}

public final class ShortcutsModule: Module {
  /** The system's dialogs hold their delegate weakly. */
  private var dialog: DialogDelegate?

  public func definition() -> ModuleDefinition {
    Name("ZarnShortcuts")
    Events("onUsed")

    OnCreate {
      DispatchQueue.main.async { [weak self] in
        ShortcutsSubscriber.onUsed = { self?.sendEvent("onUsed") }
      }
    }

    AsyncFunction("takeUsed") { () -> String? in
      defer { ShortcutsSubscriber.used = nil }
      return ShortcutsSubscriber.used
    }.runOnQueue(.main)

    AsyncFunction("phraseOf") { (identifier: String, promise: Promise) in
      findShortcut(identifier) { promise.resolve($0?.invocationPhrase ?? "") }
    }

    AsyncFunction("open") { (shortcut: Shortcut, promise: Promise) in
      findShortcut(shortcut.identifier) { self.present(shortcut, added: $0, promise: promise) }
    }
  }

  private func present(_ shortcut: Shortcut, added: INVoiceShortcut?, promise: Promise) {
    guard let screen = appContext?.utilities?.currentViewController() else {
      promise.reject("ERR_NO_SCREEN", "There is no screen to show the dialog on")
      return
    }
    let delegate = DialogDelegate { promise.resolve() }
    dialog = delegate
    let controller: UIViewController
    if let added {
      let edit = INUIEditVoiceShortcutViewController(voiceShortcut: added)
      edit.delegate = delegate
      controller = edit
    } else {
      let activity = NSUserActivity(activityType: shortcut.identifier)
      activity.title = shortcut.funcTitle
      activity.suggestedInvocationPhrase = shortcut.name
      activity.keywords = Set(shortcut.keywords.components(separatedBy: ","))
      activity.persistentIdentifier = shortcut.identifier
      activity.isEligibleForSearch = true
      activity.isEligibleForPrediction = true
      let add = INUIAddVoiceShortcutViewController(shortcut: INShortcut(userActivity: activity))
      add.delegate = delegate
      controller = add
    }
    // A swipe would close it without a word to the delegate.
    controller.isModalInPresentation = true
    screen.present(controller, animated: true)
  }
}

private func findShortcut(_ identifier: String, then: @escaping (INVoiceShortcut?) -> Void) {
  INVoiceShortcutCenter.shared.getAllVoiceShortcuts { all, _ in
    let found = all?.first { $0.shortcut.userActivity?.activityType == identifier }
    DispatchQueue.main.async { then(found) }
  }
}

private final class DialogDelegate: NSObject, INUIAddVoiceShortcutViewControllerDelegate,
  INUIEditVoiceShortcutViewControllerDelegate
{
  private let onClosed: () -> Void

  init(onClosed: @escaping () -> Void) {
    self.onClosed = onClosed
  }

  private func close(_ controller: UIViewController) {
    controller.dismiss(animated: true, completion: onClosed)
  }

  func addVoiceShortcutViewController(
    _ controller: INUIAddVoiceShortcutViewController, didFinishWith voiceShortcut: INVoiceShortcut?, error: Error?
  ) { close(controller) }

  func addVoiceShortcutViewControllerDidCancel(_ controller: INUIAddVoiceShortcutViewController) { close(controller) }

  func editVoiceShortcutViewController(
    _ controller: INUIEditVoiceShortcutViewController, didUpdate voiceShortcut: INVoiceShortcut?, error: Error?
  ) { close(controller) }

  func editVoiceShortcutViewController(
    _ controller: INUIEditVoiceShortcutViewController,
    didDeleteVoiceShortcutWithIdentifier deletedVoiceShortcutIdentifier: UUID
  ) { close(controller) }

  func editVoiceShortcutViewControllerDidCancel(_ controller: INUIEditVoiceShortcutViewController) { close(controller) }
}
