package app.zarn.http

import android.app.Application
import android.content.Context
import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import expo.modules.core.interfaces.ApplicationLifecycleListener
import expo.modules.core.interfaces.Package
import java.util.concurrent.TimeUnit
import okhttp3.Interceptor
import okhttp3.MediaType
import okhttp3.RequestBody
import okhttp3.Response
import okio.BufferedSink

/** Runs before React Native makes its first client. */
class HttpPackage : Package {
  override fun createApplicationLifecycleListeners(context: Context?): List<ApplicationLifecycleListener> =
    listOf(object : ApplicationLifecycleListener {
      override fun onCreate(application: Application?) {
        // Without React Native's cache on disk: every request of the app forbids one.
        OkHttpClientProvider.setOkHttpClientFactory(
          OkHttpClientFactory {
            OkHttpClientProvider.createClientBuilder()
              .addInterceptor(SendOnceInterceptor)
              // React Native sets no time-outs, so each request would take the same connection again after a network
              // has forgotten it. A ping waits behind an upload, and none of those lasts longer than this.
              .pingInterval(150, TimeUnit.SECONDS)
              .build()
          }
        )
      }
    })
}

/**
 * When a kept connection breaks before the answer, OkHttp sends the request again by itself, and a server that had
 * already handled it books a second punch. It leaves that for a body that can be written only once.
 * Network interceptors would be too late: they run below the repeats.
 */
internal object SendOnceInterceptor : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    val body = request.body ?: return chain.proceed(request)
    return chain.proceed(request.newBuilder().method(request.method, OneShotBody(body)).build())
  }
}

private class OneShotBody(private val body: RequestBody) : RequestBody() {
  override fun contentType(): MediaType? = body.contentType()
  override fun contentLength(): Long = body.contentLength()
  override fun isDuplex(): Boolean = body.isDuplex()
  override fun isOneShot(): Boolean = true
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
}
