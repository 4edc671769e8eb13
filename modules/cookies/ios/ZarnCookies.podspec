Pod::Spec.new do |s|
  s.name           = 'ZarnCookies'
  s.version        = '1.0.0'
  s.summary        = 'Clears the cookies of web views'
  s.author         = 'Zarn'
  s.homepage       = 'https://zarn.app'
  s.license        = { :type => 'Proprietary' }
  s.platforms      = { :ios => '16.4' }
  s.source         = { :git => '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.frameworks = 'WebKit'
  s.source_files = '**/*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
