package app.zarn.beacons

import android.Manifest
import android.bluetooth.BluetoothAdapter
import android.bluetooth.BluetoothManager
import android.bluetooth.le.ScanCallback
import android.bluetooth.le.ScanFilter
import android.bluetooth.le.ScanResult
import android.bluetooth.le.ScanSettings
import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import android.content.pm.PackageManager
import android.os.Handler
import android.os.Looper
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.nio.ByteBuffer
import java.util.UUID

/** iBeacons are advertisements with Apple's number as their maker: two fixed bytes, UUID, major, minor, power. */
private const val APPLE = 0x004C
private val START = byteArrayOf(0x02, 0x15)
private const val ANY_BEACON = "*"
private const val LENGTH = 23
private const val EVERY_MS = 1000L

/** Everything runs on the main thread, where Android also tells what it hears. */
class BeaconsModule : Module() {
  private val main = Handler(Looper.getMainLooper())
  private var heard = LinkedHashMap<String, Map<String, String>>()

  /** Both hold all that they need: the module may be cut off from the app by the time they run. */
  private var endScan: (() -> Unit)? = null
  private var endWatch: (() -> Unit)? = null

  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  private val adapter: BluetoothAdapter? by lazy {
    (context.getSystemService(Context.BLUETOOTH_SERVICE) as? BluetoothManager)?.adapter
  }

  private val tell = object : Runnable {
    override fun run() {
      // Android ends the scan with Bluetooth, without a word.
      if (adapter?.isEnabled != true) return stop()
      sendEvent("onRanged", mapOf("beacons" to heard.values.toList()))
      heard = LinkedHashMap()
      main.postDelayed(this, EVERY_MS)
    }
  }

  override fun definition() = ModuleDefinition {
    Name("ZarnBeacons")
    Events("onRanged", "onBluetoothChange")

    AsyncFunction("isOn") { adapter?.isEnabled == true }.runOnQueue(Queues.MAIN)
    AsyncFunction("startRanging") { uuids: List<String> -> start(uuids) }.runOnQueue(Queues.MAIN)
    AsyncFunction("stopRanging") { stop() }.runOnQueue(Queues.MAIN)

    OnStartObserving("onBluetoothChange") { main.post { watch() } }
    OnStopObserving("onBluetoothChange") { main.post { unwatch() } }
    // Android lets an app in the background go on, at the battery's cost. Whoever searches again starts it anew.
    OnActivityEntersBackground { main.post { stop() } }
    OnDestroy {
      main.post {
        stop()
        unwatch()
      }
    }
  }

  private fun filterFor(text: String): ScanFilter? {
    if (text == ANY_BEACON) return ScanFilter.Builder().setManufacturerData(APPLE, START).build()
    val uuid = try {
      UUID.fromString(text)
    } catch (_: IllegalArgumentException) {
      return null
    }
    val data = ByteBuffer.allocate(LENGTH).put(START)
      .putLong(uuid.mostSignificantBits).putLong(uuid.leastSignificantBits)
    val mask = ByteArray(LENGTH) { if (it < data.position()) 0xFF.toByte() else 0.toByte() }
    return ScanFilter.Builder().setManufacturerData(APPLE, data.array(), mask).build()
  }

  private fun start(uuids: List<String>) {
    stop()
    val filters = uuids.mapNotNull { filterFor(it) }
    // A scan that begins without it stays deaf when it is granted later.
    val mayHear = context.checkSelfPermission(Manifest.permission.ACCESS_FINE_LOCATION)
    if (filters.isEmpty() || mayHear != PackageManager.PERMISSION_GRANTED) return
    val scanner = adapter?.bluetoothLeScanner ?: return
    val callback = object : ScanCallback() {
      override fun onScanResult(type: Int, result: ScanResult) {
        val data = result.scanRecord?.getManufacturerSpecificData(APPLE) ?: return
        if (data.size < LENGTH) return
        val bytes = ByteBuffer.wrap(data, START.size, LENGTH - START.size)
        val uuid = UUID(bytes.long, bytes.long).toString().uppercase()
        val major = (bytes.short.toInt() and 0xFFFF).toString()
        val minor = (bytes.short.toInt() and 0xFFFF).toString()
        heard["$uuid-$major-$minor"] = mapOf("uuid" to uuid, "major" to major, "minor" to minor)
      }

      override fun onScanFailed(errorCode: Int) = stop()
    }
    val settings = ScanSettings.Builder().setScanMode(ScanSettings.SCAN_MODE_LOW_LATENCY).build()
    try {
      scanner.startScan(filters, settings, callback)
    } catch (_: SecurityException) {
      return
    } catch (_: IllegalStateException) {
      // Bluetooth has just been switched off.
      return
    }
    endScan = { scanner.stopScan(callback) }
    main.postDelayed(tell, EVERY_MS)
  }

  private fun stop() {
    main.removeCallbacks(tell)
    heard = LinkedHashMap()
    val end = endScan ?: return
    endScan = null
    try {
      end()
    } catch (_: SecurityException) {
      // The permission was taken away, and the scan with it.
    } catch (_: IllegalStateException) {
      // Bluetooth is off.
    }
  }

  private fun watch() {
    if (endWatch != null) return
    val app = context.applicationContext
    val receiver = object : BroadcastReceiver() {
      override fun onReceive(context: Context, intent: Intent) {
        val state = intent.getIntExtra(BluetoothAdapter.EXTRA_STATE, BluetoothAdapter.ERROR)
        if (state != BluetoothAdapter.STATE_ON && state != BluetoothAdapter.STATE_OFF) return
        sendEvent("onBluetoothChange", mapOf("isOn" to (state == BluetoothAdapter.STATE_ON)))
      }
    }
    app.registerReceiver(receiver, IntentFilter(BluetoothAdapter.ACTION_STATE_CHANGED))
    endWatch = { app.unregisterReceiver(receiver) }
  }

  private fun unwatch() {
    endWatch?.invoke()
    endWatch = null
  }
}
