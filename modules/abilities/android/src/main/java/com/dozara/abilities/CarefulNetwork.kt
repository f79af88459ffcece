package com.dozara.abilities

import android.content.Context
import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.File
import java.util.concurrent.TimeUnit

/** What carries all calls that scripts make. Left to itself, it keeps the answers on the disk, too. */
object CarefulNetwork {
  /** Whoever calls before that gets a client without all this. */
  fun begin(context: Context) {
    OkHttpClientProvider.setOkHttpClientFactory(
      OkHttpClientFactory {
        OkHttpClientProvider.createClientBuilder()
          .sendOnce()
          // Without it, every call would wait on a connection that has died unnoticed.
          .pingInterval(10, TimeUnit.SECONDS)
          .build()
      }
    )
    // Of earlier versions.
    File(context.cacheDir, "http-cache").deleteRecursively()
  }
}
