Pod::Spec.new do |s|
  s.name = 'Abilities'
  s.version = '1.0.0'
  s.summary = 'What no package does'
  s.license = 'UNLICENSED'
  s.author = 'Dozara'
  s.homepage = 'https://dozara.example.org'
  s.platforms = { :ios => '16.4' }
  s.swift_version = '5.9'
  s.source = { git: '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  if Dir.glob("#{Pod::Config.instance.installation_root}/*/GoogleService-Info.plist").any?
    s.dependency 'FirebaseMessaging', '~> 12.0'
    # Swift can only use those that are named here.
    s.dependency 'FirebaseCore'
    s.dependency 'GoogleUtilities/Environment'
  end
  s.source_files = '**/*.swift'
end
