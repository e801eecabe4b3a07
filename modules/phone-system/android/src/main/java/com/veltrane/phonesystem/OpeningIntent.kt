package com.veltrane.phonesystem

import android.app.Activity
import android.app.Application
import android.content.Context
import android.content.Intent
import android.os.Bundle
import expo.modules.core.interfaces.ReactActivityLifecycleListener
import java.util.Collections
import java.util.WeakHashMap

/** Knows whether what an activity was opened with is news. Android hands over the old intent each time the app comes back. */
internal object OpeningIntent : Application.ActivityLifecycleCallbacks {
  /** Those that the system had ended for memory. Systems before Android 10 don't tell. */
  private val restored = Collections.newSetFromMap(WeakHashMap<Activity, Boolean>())

  fun isOld(activity: Activity): Boolean =
    activity in restored || activity.intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0

  fun replace(activity: Activity, intent: Intent) {
    activity.intent = intent
    restored.remove(activity)
  }

  // The main activity hides its saved state from whoever asks later.
  override fun onActivityPreCreated(activity: Activity, savedInstanceState: Bundle?) {
    if (savedInstanceState != null) restored.add(activity)
  }

  override fun onActivityCreated(activity: Activity, savedInstanceState: Bundle?) = Unit
  override fun onActivityStarted(activity: Activity) = Unit
  override fun onActivityResumed(activity: Activity) = Unit
  override fun onActivityPaused(activity: Activity) = Unit
  override fun onActivityStopped(activity: Activity) = Unit
  override fun onActivitySaveInstanceState(activity: Activity, outState: Bundle) = Unit
  override fun onActivityDestroyed(activity: Activity) = Unit
}

/**
 * A link or a notice that brings back an ended app comes as a second intent, before the program runs that could hear of
 * it. The program asks the activity later, which must know the new one by then.
 */
internal class EarlyIntents(private val context: Context) : ReactActivityLifecycleListener {
  private var isAwake = false

  override fun onResume(activity: Activity) {
    isAwake = true
  }

  override fun onNewIntent(intent: Intent?): Boolean {
    if (!isAwake && intent != null && context is Activity) OpeningIntent.replace(context, intent)
    return false
  }
}
