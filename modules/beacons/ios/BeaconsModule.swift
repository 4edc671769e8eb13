import CoreBluetooth
import CoreLocation
import ExpoModulesCore

public final class BeaconsModule: Module {
  private var ears: Ears?

  /** Only on the main queue: a location manager tells its news where it was made. */
  private func ownEars() -> Ears {
    let own = ears ?? Ears { [weak self] event, body in self?.sendEvent(event, body) }
    ears = own
    return own
  }

  public func definition() -> ModuleDefinition {
    Name("ZarnBeacons")
    Events("onRanged", "onBluetoothChange")

    AsyncFunction("isOn") { (promise: Promise) in
      self.ownEars().tellState { isOn in promise.resolve(isOn) }
    }.runOnQueue(.main)

    AsyncFunction("startRanging") { (uuids: [String]) in
      self.ownEars().startRanging(uuids.compactMap { UUID(uuidString: $0) })
    }.runOnQueue(.main)

    AsyncFunction("stopRanging") {
      self.ears?.stopRanging()
    }.runOnQueue(.main)

    OnDestroy {
      let ears = self.ears
      DispatchQueue.main.async { ears?.stopRanging() }
    }
  }
}

private final class Ears: NSObject, CLLocationManagerDelegate, CBCentralManagerDelegate {
  private let tell: (String, [String: Any]) -> Void
  private let location = CLLocationManager()
  private var bluetooth: CBCentralManager?
  private var ranged: [CLBeaconIdentityConstraint] = []
  private var waiting: [(Bool) -> Void] = []

  init(tell: @escaping (String, [String: Any]) -> Void) {
    self.tell = tell
    super.init()
    location.delegate = self
  }

  func startRanging(_ uuids: [UUID]) {
    stopRanging()
    ranged = uuids.map { CLBeaconIdentityConstraint(uuid: $0) }
    ranged.forEach(location.startRangingBeacons(satisfying:))
  }

  func stopRanging() {
    ranged.forEach(location.stopRangingBeacons(satisfying:))
    ranged = []
  }

  func locationManager(
    _ manager: CLLocationManager, didRange beacons: [CLBeacon],
    satisfying constraint: CLBeaconIdentityConstraint
  ) {
    let heard = beacons.map {
      ["uuid": $0.uuid.uuidString, "major": $0.major.stringValue, "minor": $0.minor.stringValue]
    }
    tell("onRanged", ["beacons": heard])
  }

  /** The first question makes iOS ask for permission, so nobody asks before a punch page needs it. */
  func tellState(_ answer: @escaping (Bool) -> Void) {
    if let bluetooth, bluetooth.state != .unknown {
      return answer(bluetooth.state == .poweredOn)
    }
    waiting.append(answer)
    guard bluetooth == nil else { return }
    let quietly = [CBCentralManagerOptionShowPowerAlertKey: false]
    bluetooth = CBCentralManager(delegate: self, queue: nil, options: quietly)
  }

  func centralManagerDidUpdateState(_ central: CBCentralManager) {
    guard central.state != .unknown else { return }
    let isOn = central.state == .poweredOn
    let answers = waiting
    waiting = []
    answers.forEach { $0(isOn) }
    // Whoever has asked knows it now: no change.
    if answers.isEmpty { tell("onBluetoothChange", ["isOn": isOn]) }
  }
}
