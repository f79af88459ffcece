package com.dozara.abilities

import java.io.BufferedReader
import java.io.IOException
import java.net.ServerSocket
import java.net.Socket
import java.net.SocketTimeoutException
import java.util.concurrent.CopyOnWriteArrayList
import java.util.concurrent.Semaphore
import kotlin.concurrent.thread
import okhttp3.OkHttpClient
import okhttp3.Request
import okhttp3.RequestBody.Companion.toRequestBody
import org.junit.Assert.assertEquals
import org.junit.Assert.assertThrows
import org.junit.Test

class SendOnceTest {
  private val client = OkHttpClient.Builder().sendOnce().build()

  @Test
  fun `a message gets there although the service hung up on all resting connections`() {
    for (farewell in listOf("", "HTTP/1.1 408 Request Timeout\r\nContent-Length: 0\r\n\r\n")) {
      val service = Service(farewell)
      service.answerAtOnce(5)
      service.waitForHangUps(5)
      assertEquals(200, service.send("Can you swap?"))
      assertEquals(listOf("Can you swap?"), service.messages)
    }
  }

  @Test
  fun `a message whose answer is lost is not sent again`() {
    val service = Service(answersMessages = false)
    service.answerAtOnce(2)
    assertThrows(IOException::class.java) { service.send("Can you swap?") }
    assertEquals(listOf("Can you swap?"), service.messages)
  }

  private fun Service.send(message: String): Int {
    val request = Request.Builder().url(address).post(message.toRequestBody()).build()
    return client.newCall(request).execute().use { it.code }
  }

  /** As many connections rest afterwards. */
  private fun Service.answerAtOnce(questions: Int) {
    val question = Request.Builder().url(address).build()
    List(questions) { client.newCall(question).execute() }.forEach { it.close() }
  }
}

/** Hangs up on connections that rest. */
private class Service(
  private val farewell: String = "",
  private val answersMessages: Boolean = true,
) {
  val messages = CopyOnWriteArrayList<String>()
  private val server = ServerSocket(0)
  val address = "http://127.0.0.1:${server.localPort}/"
  private val hangUps = Semaphore(0)

  init {
    thread(isDaemon = true) {
      while (true) {
        val socket = server.accept()
        thread(isDaemon = true) { serve(socket) }
      }
    }
  }

  fun waitForHangUps(count: Int) = hangUps.acquire(count)

  private fun serve(socket: Socket) {
    socket.use {
      socket.soTimeout = 500
      val input = socket.getInputStream().bufferedReader()
      val output = socket.getOutputStream()
      try {
        while (takesCall(input)) {
          output.write("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\n{}".toByteArray())
        }
      } catch (_: SocketTimeoutException) {
        output.write(farewell.toByteArray())
      }
    }
    hangUps.release()
  }

  /** False: no answer follows. */
  private fun takesCall(input: BufferedReader): Boolean {
    val head = generateSequence { input.readLine() }.takeWhile { it.isNotEmpty() }.toList()
    val length = head.firstNotNullOfOrNull { Regex("Content-Length: (\\d+)").matchEntire(it) }
    if (length == null) return head.isNotEmpty()
    messages += String(CharArray(length.groupValues[1].toInt()) { input.read().toChar() })
    return answersMessages
  }
}
