import ExpoModulesCore

public class ManagedConfigurationModule: Module {
  public func definition() -> ModuleDefinition {
    Name("ManagedConfiguration")

    Function("read") { () -> [String: String] in
      let settings = UserDefaults.standard.dictionary(forKey: "com.apple.configuration.managed")
      return settings?.compactMapValues { $0 as? String } ?? [:]
    }
  }
}
