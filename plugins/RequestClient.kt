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

/** Sends the script's requests, most of which have ten seconds for their answer, and loads its pictures. */
class RequestClient : OkHttpClientFactory, Dns, Interceptor {
  override fun createNewNetworkModuleClient() =
    OkHttpClientProvider.createClientBuilder()
      .dns(this)
      // A host's addresses are tried one after the other, and the script waits ten seconds for all.
      .connectTimeout(4, TimeUnit.SECONDS)
      // Otherwise a dead connection stays in use for minutes.
      .pingInterval(10, TimeUnit.SECONDS)
      .addNetworkInterceptor(this)
      .build()

  /** Puts IPv4 addresses first: some networks announce IPv6, but don't carry it. */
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
    // Uses no HTTP/1.1 connection twice: the server may close an idle one, and a change sent then would fail.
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
      // With these errors the gateway hasn't read the request, so OkHttp may send it again.
      val isUnread =
        error is ConnectionShutdownException ||
          (error is StreamResetException && error.errorCode == ErrorCode.REFUSED_STREAM)
      // OkHttp never sends a request again after a `ProtocolException`.
      throw if (isUnread) error else ProtocolException(error.message)
    }
  }
}
