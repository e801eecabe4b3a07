package com.veltrane.phonesystem

import android.content.Context
import android.content.pm.PackageInfo
import android.os.Build
import android.webkit.WebView
import androidx.core.content.pm.PackageInfoCompat
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val SYSTEM_WEB_VIEW = "com.google.android.webview"

/** Tells which package draws the phone's web views, and its version. */
class WebViewCheckerModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebViewChecker")

    AsyncFunction("getCurrentWebViewPackageInfo") {
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      val info = readPackage(context) ?: throw CodedException("The phone names no web view package")
      mapOf("packageName" to info.packageName, "versionCode" to PackageInfoCompat.getLongVersionCode(info).toDouble())
    }
  }

  // Before Android 8 the provider can't be asked; the system's own package is the usual one.
  private fun readPackage(context: Context): PackageInfo? =
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.O) {
      WebView.getCurrentWebViewPackage()
    } else {
      context.packageManager.getPackageInfo(SYSTEM_WEB_VIEW, 0)
    }
}
