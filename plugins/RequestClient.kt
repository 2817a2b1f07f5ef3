package store.pod.network

import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.IOException
import java.net.Inet6Address
import java.net.ProtocolException
import java.util.concurrent.TimeUnit
import okhttp3.Dns
import okhttp3.Interceptor
import okhttp3.Protocol
import okhttp3.Response
import okhttp3.internal.connection.RealConnection
import okhttp3.internal.http2.ConnectionShutdownException
import okhttp3.internal.http2.ErrorCode
import okhttp3.internal.http2.StreamResetException
import okio.AsyncTimeout

/** Sends the script's requests, which the script gives up after ten seconds, and loads its pictures. */
class RequestClient : OkHttpClientFactory, Dns, Interceptor {
  override fun createNewNetworkModuleClient() =
    OkHttpClientProvider.createClientBuilder()
      .dns(this)
      // A host's next address is tried only when one has failed.
      .connectTimeout(4, TimeUnit.SECONDS)
      // Otherwise a dead connection stays in use for minutes.
      .pingInterval(10, TimeUnit.SECONDS)
      .addNetworkInterceptor(this)
      .build()

  /** Some networks promise IPv6 and carry none. */
  override fun lookup(hostname: String) = Dns.SYSTEM.lookup(hostname).sortedBy { it is Inet6Address }

  /** Ends a connection that takes no more bytes: it holds up all that share it, and the ping too. */
  override fun intercept(chain: Interceptor.Chain): Response {
    val watch = object : AsyncTimeout() {
      override fun timedOut() {
        // A request that was given up ends at once, unless it is stuck while being sent.
        if (chain.call().isCanceled()) (chain.connection() as? RealConnection)?.cancel()
      }
    }
    watch.timeout(15, TimeUnit.SECONDS)
    watch.enter()
    try {
      return sendOnce(chain)
    } finally {
      watch.exit()
    }
  }

  /** Keeps OkHttp from sending a change again by itself: the first one may have been carried out. */
  private fun sendOnce(chain: Interceptor.Chain): Response {
    var request = chain.request()
    // The other side may have closed an idle HTTP/1.1 connection, and a change sent over it would fail.
    if (chain.connection()?.protocol() == Protocol.HTTP_1_1) {
      request = request.newBuilder().header("Connection", "close").build()
    }
    if (request.method == "GET") return chain.proceed(request)
    try {
      val answer = chain.proceed(request)
      // OkHttp would repeat these at once, unless told to wait.
      val wouldRepeat = answer.code == 408 || answer.header("Retry-After") == "0"
      return if (wouldRepeat) answer.newBuilder().header("Retry-After", "1").build() else answer
    } catch (error: IOException) {
      // Once the gateway retires a connection, a request isn't sent over it any more, or is refused unread.
      val isUnread =
        error is ConnectionShutdownException ||
          (error is StreamResetException && error.errorCode == ErrorCode.REFUSED_STREAM)
      // After this kind of error OkHttp gives up.
      throw if (isUnread) error else ProtocolException(error.message)
    }
  }
}
