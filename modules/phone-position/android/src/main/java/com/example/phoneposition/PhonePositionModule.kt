package com.example.phoneposition

import android.annotation.SuppressLint
import android.content.Context
import android.location.Location
import android.location.LocationListener
import android.location.LocationManager
import android.os.Bundle
import android.os.Handler
import android.os.Looper
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Uses Android's own location service: expo-location needs Google's, which most phones sold in China lack. */
class PhonePositionModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("PhonePosition")

    AsyncFunction("find") { patience: Int, promise: Promise ->
      find(patience.toLong(), promise)
    }.runOnQueue(Queues.MAIN)
  }

  /** Networks or GPS, whichever finds the phone first. The app has already asked for the permission. */
  @SuppressLint("MissingPermission")
  private fun find(patience: Long, promise: Promise) {
    val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
    val manager = context.getSystemService(Context.LOCATION_SERVICE) as LocationManager
    val sources = listOf(LocationManager.NETWORK_PROVIDER, LocationManager.GPS_PROVIDER)
      .filter { manager.allProviders.contains(it) && manager.isProviderEnabled(it) }
    if (sources.isEmpty()) {
      promise.reject("ERR_NO_SOURCE", "Locating is switched off.", null)
      return
    }

    val clock = Handler(Looper.getMainLooper())
    // Android before version 11 requires all four functions.
    val listener = object : LocationListener {
      override fun onLocationChanged(location: Location) {
        clock.removeCallbacksAndMessages(null)
        manager.removeUpdates(this)
        promise.resolve(mapOf("longitude" to location.longitude, "latitude" to location.latitude))
      }
      override fun onProviderEnabled(provider: String) {}
      override fun onProviderDisabled(provider: String) {}
      @Deprecated("Deprecated in Java")
      override fun onStatusChanged(provider: String?, status: Int, extras: Bundle?) {}
    }
    for (source in sources) manager.requestLocationUpdates(source, 0L, 0f, listener, Looper.getMainLooper())
    clock.postDelayed({
      manager.removeUpdates(listener)
      promise.reject("ERR_NOT_FOUND", "Nobody sees the phone.", null)
    }, patience)
  }
}
