import ExpoModulesCore

public class NativeExceptionModule: Module {
  public func definition() -> ModuleDefinition {
    Name("NativeException")

    // Raised within the call, it would come back to the script as an ordinary error.
    Function("throwNativeException") { (message: String) in
      DispatchQueue.main.async {
        NSException(name: .genericException, reason: message).raise()
      }
    }
  }
}
