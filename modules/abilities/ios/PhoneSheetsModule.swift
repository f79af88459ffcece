import ExpoModulesCore
import PhotosUI
import UIKit

public class PhoneSheetsModule: Module {
  public func definition() -> ModuleDefinition {
    Name("PhoneSheets")

    AsyncFunction("dismiss") { @MainActor () async throws in
      var owner = SceneGeometry.keyWindow()?.rootViewController
      // React Native's own windows belong to the app, which closes them itself.
      while let window = owner?.presentedViewController, "\(type(of: window))".hasPrefix("RCT") {
        owner = window
      }
      guard let sheet = owner?.presentedViewController else { return }
      owner?.dismiss(animated: false)
      // Pickers tell only what the person does, and their packages would wait for ever.
      switch sheet {
      case let picker as UIDocumentPickerViewController:
        picker.delegate?.documentPickerWasCancelled?(picker)
      case let picker as PHPickerViewController:
        picker.delegate?.picker(picker, didFinishPicking: [])
      default: break
      }
    }
  }
}
