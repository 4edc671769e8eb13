package app.zarn.location

import android.content.Context
import android.location.Location
import android.location.LocationListener
import android.location.LocationManager
import android.os.Bundle
import android.os.Handler
import android.os.Looper
import android.os.SystemClock
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val EVERY_MS = 1000L

/**
 * The phone's own positions. expo-location asks Google's services, which many phones don't have.
 * Everything runs on the main thread.
 */
class LocationModule : Module() {
  private val main = Handler(Looper.getMainLooper())

  /** Set while somebody listens. */
  private var manager: LocationManager? = null

  private val listener = object : LocationListener {
    override fun onLocationChanged(location: Location) {
      val coords = mapOf(
        "longitude" to location.longitude,
        "latitude" to location.latitude,
        "accuracy" to location.accuracy.toDouble()
      )
      // Its own time is that of the satellites, which the phone's clock may not follow.
      val age = SystemClock.elapsedRealtime() - location.elapsedRealtimeNanos / 1_000_000
      sendEvent(
        "onPosition",
        mapOf(
          "coords" to coords,
          "timestamp" to (System.currentTimeMillis() - age).toDouble(),
          "mocked" to location.isFromMockProvider,
          "provider" to location.provider
        )
      )
    }

    // Up to Android 10 the system calls these too, and they have no bodies of their own.
    override fun onProviderEnabled(provider: String) {}
    override fun onProviderDisabled(provider: String) {}

    @Deprecated("Deprecated in Java")
    override fun onStatusChanged(provider: String?, status: Int, extras: Bundle?) {}
  }

  override fun definition() = ModuleDefinition {
    Name("ZarnLocation")
    Events("onPosition")

    OnStartObserving("onPosition") { main.post { start() } }
    OnStopObserving("onPosition") { main.post { stop() } }
    OnActivityEntersForeground { main.post { request() } }
    OnActivityEntersBackground { main.post { manager?.removeUpdates(listener) } }
    OnDestroy { main.post { stop() } }
  }

  private fun start() {
    manager = appContext.reactContext?.getSystemService(Context.LOCATION_SERVICE) as? LocationManager
    request()
  }

  private fun stop() {
    manager?.removeUpdates(listener)
    manager = null
  }

  /** GPS tells nothing indoors, the network is coarse outdoors. A second request takes the place of the first. */
  private fun request() {
    val manager = manager ?: return
    for (provider in listOf(LocationManager.GPS_PROVIDER, LocationManager.NETWORK_PROVIDER)) {
      if (provider !in manager.allProviders) continue
      try {
        manager.requestLocationUpdates(provider, EVERY_MS, 0f, listener, Looper.getMainLooper())
      } catch (_: SecurityException) {
        // The permission was taken away.
      }
    }
  }
}
