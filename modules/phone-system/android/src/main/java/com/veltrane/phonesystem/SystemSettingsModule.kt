package com.veltrane.phonesystem

import android.provider.Settings
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** The system's own switches that the app follows, and how the system opened it. */
class SystemSettingsModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("SystemSettings")

    AsyncFunction("isAutoRotationOn") {
      val resolver = (appContext.reactContext ?: throw Exceptions.ReactContextLost()).contentResolver
      Settings.System.getInt(resolver, Settings.System.ACCELEROMETER_ROTATION, 0) == 1
    }

    AsyncFunction("hasComeBack") { appContext.currentActivity?.let(OpeningIntent::isOld) ?: false }
  }
}
