package com.veltrane.phonesystem

import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.IOException
import java.net.HttpURLConnection
import java.net.URL

private const val TIMEOUT_MS = 30_000

/** Saves files into the public Documents folder, where the user finds them in any file manager. */
class FileSaveMediaStoreModule : Module() {
  private val documents: PublicDocuments
    get() = PublicDocuments(appContext.reactContext ?: throw Exceptions.ReactContextLost())

  override fun definition() = ModuleDefinition {
    Name("FileSaveMediaStore")

    AsyncFunction("downloadAndSavePDF") { url: String, fileName: String, folder: String ->
      val connection = URL(url).openConnection() as HttpURLConnection
      connection.connectTimeout = TIMEOUT_MS
      connection.readTimeout = TIMEOUT_MS
      try {
        if (connection.responseCode != HttpURLConnection.HTTP_OK) {
          throw IOException("The server answered ${connection.responseCode}")
        }
        documents.create(folder, fileName, "application/pdf") { file -> connection.inputStream.use { it.copyTo(file) } }
      } finally {
        connection.disconnect()
      }
    }

    AsyncFunction("saveCSVFile") { text: String, name: String, folder: String ->
      documents.append(folder, "$name.csv", "text/csv") { file -> file.write(text.toByteArray(Charsets.UTF_8)) }
    }
  }
}
