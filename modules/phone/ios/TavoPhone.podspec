Pod::Spec.new do |s|
  s.name           = 'TavoPhone'
  s.version        = '1.0.0'
  s.summary        = 'What Tavo asks of iPhones and iPads that no package gives'
  s.license        = 'UNLICENSED'
  s.author         = 'Tavo'
  s.homepage       = 'https://tavo.example'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { git: '' }
  s.static_framework = true

  s.dependency 'ExpoModulesCore'

  s.source_files = '*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
