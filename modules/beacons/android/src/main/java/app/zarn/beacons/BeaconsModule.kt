package app.zarn.beacons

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
private const val LENGTH = 23
private const val EVERY_MS = 1000L

/** Everything runs on the main thread, where Android also tells what it hears. */
class BeaconsModule : Module() {
  private val main = Handler(Looper.getMainLooper())
  private var heard = LinkedHashMap<String, Map<String, String>>()
  private var scan: ScanCallback? = null
  private var changes: BroadcastReceiver? = null

  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  private val adapter: BluetoothAdapter?
    get() = (context.getSystemService(Context.BLUETOOTH_SERVICE) as? BluetoothManager)?.adapter

  private val tell = object : Runnable {
    override fun run() {
      sendEvent("onRanged", mapOf("beacons" to heard.values.toList()))
      heard = LinkedHashMap()
      main.postDelayed(this, EVERY_MS)
    }
  }

  override fun definition() = ModuleDefinition {
    Name("ZarnBeacons")
    Events("onRanged", "onBluetoothChange")

    AsyncFunction("isOn") { adapter?.isEnabled == true }.runOnQueue(Queues.MAIN)
    AsyncFunction("startRanging") { uuids: List<String> -> start(uuids.map(UUID::fromString)) }
      .runOnQueue(Queues.MAIN)
    AsyncFunction("stopRanging") { stop() }.runOnQueue(Queues.MAIN)

    OnStartObserving("onBluetoothChange") { main.post { watch() } }
    OnStopObserving("onBluetoothChange") { main.post { unwatch() } }
    OnDestroy {
      main.post {
        stop()
        unwatch()
      }
    }
  }

  private fun filterFor(uuid: UUID): ScanFilter {
    val data = ByteBuffer.allocate(LENGTH).put(START)
      .putLong(uuid.mostSignificantBits).putLong(uuid.leastSignificantBits)
    val mask = ByteArray(LENGTH) { if (it < data.position()) 0xFF.toByte() else 0.toByte() }
    return ScanFilter.Builder().setManufacturerData(APPLE, data.array(), mask).build()
  }

  private fun start(uuids: List<UUID>) {
    stop()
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
    }
    val settings = ScanSettings.Builder().setScanMode(ScanSettings.SCAN_MODE_LOW_LATENCY).build()
    try {
      scanner.startScan(uuids.map(::filterFor), settings, callback)
    } catch (_: SecurityException) {
      return
    }
    scan = callback
    main.postDelayed(tell, EVERY_MS)
  }

  private fun stop() {
    main.removeCallbacks(tell)
    heard = LinkedHashMap()
    val callback = scan ?: return
    scan = null
    try {
      adapter?.bluetoothLeScanner?.stopScan(callback)
    } catch (_: SecurityException) {
      // The permission was taken away, and the scan with it.
    }
  }

  private fun watch() {
    if (changes != null) return
    val receiver = object : BroadcastReceiver() {
      override fun onReceive(context: Context, intent: Intent) {
        val state = intent.getIntExtra(BluetoothAdapter.EXTRA_STATE, BluetoothAdapter.ERROR)
        if (state != BluetoothAdapter.STATE_ON && state != BluetoothAdapter.STATE_OFF) return
        sendEvent("onBluetoothChange", mapOf("isOn" to (state == BluetoothAdapter.STATE_ON)))
      }
    }
    context.registerReceiver(receiver, IntentFilter(BluetoothAdapter.ACTION_STATE_CHANGED))
    changes = receiver
  }

  private fun unwatch() {
    changes?.let { appContext.reactContext?.unregisterReceiver(it) }
    changes = null
  }
}
