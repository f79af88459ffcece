package com.dozara.abilities

import android.content.ContentValues
import android.content.Context
import android.media.MediaScannerConnection
import android.os.Build
import android.os.Environment
import android.provider.MediaStore.Downloads
import android.webkit.MimeTypeMap
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File
import java.net.URI
import java.nio.file.Files

class DownloadsModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Downloads")

    Function("isTaken") { name: String -> inFolder(name).exists() }

    AsyncFunction("add") { address: String, name: String ->
      val file = File(URI.create(address))
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.Q) add(context, file, name)
      else addToFolder(context, file, name)
    }
  }

  /** Android finds a free name by itself. */
  private fun add(context: Context, file: File, name: String) {
    val type = MimeTypeMap.getSingleton().getMimeTypeFromExtension(file.extension.lowercase())
    val entry = ContentValues()
    entry.put(Downloads.DISPLAY_NAME, name)
    entry.put(Downloads.MIME_TYPE, type)
    val downloads = context.contentResolver
    val download = checkNotNull(downloads.insert(Downloads.EXTERNAL_CONTENT_URI, entry))
    try {
      checkNotNull(downloads.openOutputStream(download)).use { Files.copy(file.toPath(), it) }
    } catch (error: Exception) {
      downloads.delete(download, null, null)
      throw error
    }
  }

  /** Before Android 10 the downloads are a folder like others. */
  private fun addToFolder(context: Context, file: File, name: String) {
    val part = inFolder("$name.part")
    val target = inFolder(name)
    try {
      check(file.copyTo(part, overwrite = true).renameTo(target))
    } finally {
      part.delete()
    }
    MediaScannerConnection.scanFile(context, arrayOf(target.path), null, null)
  }

  private fun inFolder(name: String) =
    File(Environment.getExternalStoragePublicDirectory(Environment.DIRECTORY_DOWNLOADS), name)
}
