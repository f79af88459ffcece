Pod::Spec.new do |s|
  s.name = 'NativeException'
  s.version = '1.0.0'
  s.summary = 'Ends the app with a native exception, to test its reports'
  s.license = 'UNLICENSED'
  s.author = 'Dozara'
  s.homepage = 'https://dozara.example.org'
  s.platforms = { :ios => '16.4' }
  s.swift_version = '5.9'
  s.source = { git: '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.source_files = '**/*.swift'
end
