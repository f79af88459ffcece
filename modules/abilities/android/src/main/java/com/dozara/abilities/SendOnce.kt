package com.dozara.abilities

import java.io.IOException
import java.net.Socket
import java.net.SocketTimeoutException
import okhttp3.Interceptor
import okhttp3.OkHttpClient
import okhttp3.Protocol
import okhttp3.RequestBody
import okhttp3.Response
import okio.BufferedSink

/**
 * When a connection breaks before the answer, the client sends the call again without a word: a message would be
 * there twice. What has a body may have been done, and only the app can find out.
 *
 * That second try also hid that services hang up on connections that rest, many after 5 seconds, while the client
 * looks only after 10. So each is looked at before a body goes out on it.
 */
internal fun OkHttpClient.Builder.sendOnce(): OkHttpClient.Builder =
  addInterceptor(SendOnce).addNetworkInterceptor(LookBeforeSending)

private object SendOnce : Interceptor {
  /** The client keeps no more of them. */
  private const val RESTING_CONNECTIONS = 5

  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    val body = request.body ?: return chain.proceed(request)
    val once = request.newBuilder().method(request.method, OneShotBody(body)).build()
    repeat(RESTING_CONNECTIONS) {
      try {
        return chain.proceed(once)
      } catch (_: HungUpBefore) {
        // Nothing was sent, and the client has closed that connection: it takes the next one.
      }
    }
    return chain.proceed(once)
  }
}

private object LookBeforeSending : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val connection = chain.connection()
    // What comes over HTTP/2 may be for others, and there the client learns at once that it has ended.
    val isOurs = connection?.protocol() == Protocol.HTTP_1_1
    if (isOurs && chain.request().body != null && isHungUp(connection.socket())) {
      throw HungUpBefore()
    }
    return chain.proceed(chain.request())
  }

  private fun isHungUp(socket: Socket): Boolean =
    try {
      val timeout = socket.soTimeout
      socket.soTimeout = 1
      try {
        // Also when something comes: a "408 Request Timeout" would be taken for the answer to what is sent now.
        socket.getInputStream().read()
        true
      } catch (_: SocketTimeoutException) {
        socket.soTimeout = timeout
        false
      }
    } catch (_: IOException) {
      true
    }
}

private class HungUpBefore : IOException("The service had hung up before anything was sent")

private class OneShotBody(private val body: RequestBody) : RequestBody() {
  override fun isOneShot() = true

  override fun isDuplex() = body.isDuplex()

  override fun contentType() = body.contentType()

  override fun contentLength() = body.contentLength()

  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
}
