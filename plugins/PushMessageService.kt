package store.pod.messages

import android.content.Intent
import android.os.Bundle
import android.os.PowerManager
import com.google.firebase.messaging.RemoteMessage
import expo.modules.notifications.service.ExpoFirebaseMessagingService
import org.json.JSONObject

/**
 * While the app is away, Firebase itself shows a message that has a part for display, and the app hears nothing of it.
 * So title and text move into the message's data. One without data is an announcement, which is left to Firebase.
 */
class PushMessageService : ExpoFirebaseMessagingService() {
  override fun handleIntent(intent: Intent) {
    stayAwake()
    val extras = intent.extras ?: Bundle()
    val message = RemoteMessage(extras)
    val display = message.notification
    if (display != null && message.data.isNotEmpty()) {
      if (message.data["notification"].isNullOrEmpty()) {
        val texts = JSONObject().put("title", display.title).put("body", display.body)
        intent.putExtra("notification", texts.toString())
      }
      // The names of all extras for display begin with "gcm.". Without these extras, Firebase hands the
      // message to the app.
      extras.keySet().filter { it.startsWith("gcm.") }.forEach(intent::removeExtra)
    }
    super.handleIntent(intent)
  }

  /** Firebase lets the device sleep as soon as this service has returned, but only then does the script begin. */
  private fun stayAwake() =
    getSystemService(PowerManager::class.java)
      .newWakeLock(PowerManager.PARTIAL_WAKE_LOCK, "$packageName:push-message")
      .acquire(10_000)
}
