package com.dozara.abilities

import android.content.Context
import android.content.RestrictionsManager
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class ManagedConfigurationModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("ManagedConfiguration")

    Function("read") {
      val manager = appContext.reactContext
        ?.getSystemService(Context.RESTRICTIONS_SERVICE) as? RestrictionsManager
      val settings = manager?.applicationRestrictions
      settings?.keySet()?.associateWith { settings.getString(it) }.orEmpty()
    }
  }
}
