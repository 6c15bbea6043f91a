package com.tolvane.vesk.hashes

import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File
import java.security.MessageDigest
import kotlinx.coroutines.CoroutineScope
import kotlinx.coroutines.Dispatchers
import org.mindrot.jbcrypt.BCrypt

/** In bytes. A small phone has no memory for a whole file. */
private const val PIECE = 64 * 1024

class HashesModule : Module() {
  /** Where the other modules work, the answers of the network would wait for a large file. */
  private val ownQueue = CoroutineScope(Dispatchers.IO)

  override fun definition() = ModuleDefinition {
    Name("Hashes")

    AsyncFunction("bcrypt") { text: String, salt: String ->
      BCrypt.hashpw(text, salt)
    }.runOnQueue(ownQueue)

    AsyncFunction("digest") { algorithm: String, path: String ->
      digest(algorithm, File(path))
    }.runOnQueue(ownQueue)
  }
}

private fun digest(algorithm: String, file: File): String {
  val digest = MessageDigest.getInstance(algorithm)
  val piece = ByteArray(PIECE)
  file.inputStream().use { content ->
    while (true) {
      val length = content.read(piece)
      if (length < 0) break
      digest.update(piece, 0, length)
    }
  }
  return digest.digest().joinToString("") { "%02x".format(it) }
}
