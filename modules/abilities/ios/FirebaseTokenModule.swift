import ExpoModulesCore
#if canImport(FirebaseMessaging)
import FirebaseCore
import FirebaseMessaging

@MainActor private func messaging() -> Messaging {
  if FirebaseApp.app() == nil { FirebaseApp.configure() }
  return Messaging.messaging()
}
#endif

/// In builds without Firebase's project file Apple's token stays what it is.
public class FirebaseTokenModule: Module {
  public func definition() -> ModuleDefinition {
    Name("FirebaseToken")

    AsyncFunction("read") { @MainActor (appleToken: String) async throws -> String in
      #if canImport(FirebaseMessaging)
      let digits = Array(appleToken)
      messaging().apnsToken = Data(stride(from: 0, to: digits.count, by: 2).compactMap {
        UInt8(String(digits[$0...($0 + 1)]), radix: 16)
      })
      return try await messaging().token()
      #else
      return appleToken
      #endif
    }

    AsyncFunction("forget") { @MainActor () async throws in
      #if canImport(FirebaseMessaging)
      try await messaging().deleteToken()
      #endif
    }
  }
}
