package com.veltrane.phonesystem

import android.content.ContentResolver
import android.content.ContentUris
import android.content.ContentValues
import android.content.Context
import android.net.Uri
import android.os.Build
import android.os.Environment
import android.provider.MediaStore
import java.io.File
import java.io.FileOutputStream
import java.io.IOException
import java.io.OutputStream

/** Files in "Documents/<folder>". From Android 10 on only the media store may write there. */
class PublicDocuments(context: Context) {
  private val resolver: ContentResolver = context.contentResolver
  private val hasMediaStoreFiles = Build.VERSION.SDK_INT >= Build.VERSION_CODES.Q
  private val files: Uri = MediaStore.Files.getContentUri("external")

  /** Writes a new file and returns the name that it got: a taken one gets a number. */
  fun create(folder: String, name: String, type: String, write: (OutputStream) -> Unit): String {
    if (!hasMediaStoreFiles) {
      val file = freeFile(plainFolder(folder), name)
      writeOrRemove({ FileOutputStream(file) }, write) { file.delete() }
      return file.name
    }
    val uri = insert(folder, name, type)
    writeOrRemove({ open(uri, "w") }, write) { resolver.delete(uri, null, null) }
    return readName(uri) ?: name
  }

  /** Writes at the end of the app's own file of that name, or begins it. */
  fun append(folder: String, name: String, type: String, write: (OutputStream) -> Unit) {
    if (!hasMediaStoreFiles) {
      FileOutputStream(File(plainFolder(folder), name), true).use(write)
      return
    }
    val uri = find(folder, name) ?: insert(folder, name, type)
    open(uri, "wa").use(write)
  }

  private fun relativePath(folder: String) = "${Environment.DIRECTORY_DOCUMENTS}/$folder/"

  private fun insert(folder: String, name: String, type: String): Uri {
    val values = ContentValues().apply {
      put(MediaStore.MediaColumns.DISPLAY_NAME, name)
      put(MediaStore.MediaColumns.MIME_TYPE, type)
      put(MediaStore.MediaColumns.RELATIVE_PATH, relativePath(folder))
    }
    return resolver.insert(files, values) ?: throw IOException("The media store takes no file")
  }

  private fun find(folder: String, name: String): Uri? {
    val where = "${MediaStore.MediaColumns.RELATIVE_PATH} = ? AND ${MediaStore.MediaColumns.DISPLAY_NAME} = ?"
    return resolver.query(files, arrayOf(MediaStore.MediaColumns._ID), where, arrayOf(relativePath(folder), name), null)?.use { row ->
      if (row.moveToFirst()) ContentUris.withAppendedId(files, row.getLong(0)) else null
    }
  }

  private fun readName(uri: Uri): String? =
    resolver.query(uri, arrayOf(MediaStore.MediaColumns.DISPLAY_NAME), null, null, null)?.use { row ->
      if (row.moveToFirst()) row.getString(0) else null
    }

  private fun open(uri: Uri, mode: String): OutputStream =
    resolver.openOutputStream(uri, mode) ?: throw IOException("The media store opens no file")

  @Suppress("DEPRECATION")
  private fun plainFolder(folder: String): File =
    File(Environment.getExternalStoragePublicDirectory(Environment.DIRECTORY_DOCUMENTS), folder).apply { mkdirs() }

  private fun freeFile(folder: File, name: String): File {
    val whole = File(folder, name)
    val base = whole.nameWithoutExtension
    val extension = if (whole.extension.isEmpty()) "" else ".${whole.extension}"
    return generateSequence(0) { it + 1 }
      .map { if (it == 0) whole else File(folder, "$base ($it)$extension") }
      .first { !it.exists() }
  }

  /** A file that broke off half-way must not look like a saved one. */
  private fun writeOrRemove(open: () -> OutputStream, write: (OutputStream) -> Unit, remove: () -> Unit) {
    try {
      open().use(write)
    } catch (failure: Throwable) {
      remove()
      throw failure
    }
  }
}
