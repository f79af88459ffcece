package com.dozara.abilities

import android.content.Context
import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.File
import java.util.concurrent.TimeUnit
import okhttp3.Interceptor
import okhttp3.RequestBody
import okhttp3.Response
import okio.BufferedSink

/** What carries all calls that scripts make. Left to itself, it keeps the answers on the disk, too. */
object CarefulNetwork {
  /** Whoever calls before that gets a client without all this. */
  fun begin(context: Context) {
    OkHttpClientProvider.setOkHttpClientFactory(
      OkHttpClientFactory {
        OkHttpClientProvider.createClientBuilder()
          .addInterceptor(SendOnce)
          // Without it, every call would wait on a connection that has died unnoticed.
          .pingInterval(10, TimeUnit.SECONDS)
          .build()
      }
    )
    // Of earlier versions.
    File(context.cacheDir, "http-cache").deleteRecursively()
  }
}

/**
 * When a connection breaks before the answer, the client sends the call again without a word: a message would be
 * there twice. What has a body may have been done, and only the app can find out.
 */
private object SendOnce : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    val body = request.body ?: return chain.proceed(request)
    return chain.proceed(request.newBuilder().method(request.method, OneShotBody(body)).build())
  }
}

private class OneShotBody(private val body: RequestBody) : RequestBody() {
  override fun isOneShot() = true

  override fun isDuplex() = body.isDuplex()

  override fun contentType() = body.contentType()

  override fun contentLength() = body.contentLength()

  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
}
