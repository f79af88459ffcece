package com.dozara.abilities

import android.os.Handler
import android.os.Looper
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class NativeExceptionModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("NativeException")

    // Thrown within the call, it would come back to the script as an ordinary error.
    Function("throwNativeException") { message: String ->
      Handler(Looper.getMainLooper()).post { throw RuntimeException(message) }
    }
  }
}
