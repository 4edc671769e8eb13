/**
 * Holds the English texts for setting up punch devices, looked up by keys that the code hands to
 * t. A key has to match its callers letter for letter, odd spellings such as "rerfresh" included.
 * Spaces at the edges count, because some texts are joined to a value: rangeTitle puts 200
 * directly before " m" and gets "200 m", and "Connected to " ends in a space for the same reason.
 * The mark {0} is a place for a value and has to stay in the text. The tests in setUp.test.tsx
 * find buttons and messages by these words, so a new wording may need a change there too.
 */
export default {
  // Authorizations
  'mobile.module.temporaryauth.entry.title': 'Temporary permissions',
  'mobile.module.temporaryauth.none': 'You have no authorization at the moment',
  'mobile.module.notification.notisetlocationnext': 'Set up the punch devices of ',
  'mobile.module.notification.notisetlocation': '',
  'mobile.module.notification.notiabstract':
    'You may set up these devices for a limited time. Please be on site when you begin.',
  'mobile.module.notification.notisetauthorization': 'Start the set-up',
  'mobile.module.notification.notitokentime': 'This authorization has ended.',
  'mobile.module.temporaryauth.remain': 'Time left',
  'mobile.module.temporaryauth.auth.invalid': 'The authorization has ended',
  'mobile.module.temporaryauth.auth.invalid.desc': 'Ask your administrator for a new one.',

  // Devices
  'mobile.module.temporaryauth.device.list': 'Punch devices',
  'mobile.module.temporaryauth.device.empty': 'This group has no devices yet',
  'mobile.module.temporaryauth.device.wifi': 'Wi-Fi punch device',
  'mobile.module.temporaryauth.device.gps': 'Punch point',
  'mobile.module.temporaryauth.device.code': 'QR code point',
  'mobile.module.temporaryauth.notset': 'Not set',
  'mobile.module.temporaryauth.add.device': 'Add a device',
  'mobile.module.temporaryauth.add.success': 'The device is set up',
  'mobile.module.temporaryauth.type.empty': 'No device of this kind',
  'mobile.module.temporaryauth.type.backoffice':
    'Your administrator creates them in the back office. You can then set them up here.',
  'mobile.module.temporaryauth.unknown':
    'No answer came, so it may not have been saved. Check the list of devices before you try again.',
  'mobile.module.changebht.name': 'Device name',
  'mobile.module.changebht.mac': 'MAC address',
  'mobile.module.changebht.major': 'Major',
  'mobile.module.temporaryauth.minor': 'Minor',
  'mobile.module.temporaryauth.scan.hint': 'Hold the code on the beacon inside the frame',
  'mobile.module.temporaryauth.scan.error': 'The beacon can’t be read',
  'mobile.module.devices.nokit': 'This version of the app can’t connect to beacon boxes.',

  // Wi-Fi
  'mobile.module.temporaryauth.guide.title': 'Wi-Fi set-up',
  'mobile.module.temporaryauth.guide.start': 'Got it, start',
  'mobile.module.temporaryauth.guide.step1':
    'Go to where people punch, and connect this phone to the Wi-Fi there.',
  'mobile.module.temporaryauth.guide.step2':
    'Allow location for Zarn. Phones only tell their Wi-Fi to apps that have it.',
  'mobile.module.temporaryauth.guide.step3':
    'Check the network’s name and save it. From then on people punch on this Wi-Fi.',
  'mobile.module.temporaryauth.auth.wifi.currentwifi': 'Connected to ',
  'mobile.module.temporaryauth.auth.wifi.nowifi':
    'This phone isn’t connected to a Wi-Fi, or location is off.',
  'mobile.module.temporaryauth.auth.wifi.originalwifi': 'Saved so far',
  'mobile.module.temporaryauth.auth.wifi.setwifipoint': 'Use this Wi-Fi for punching',
  'mobile.module.temporaryauth.connetcwifi': 'Wi-Fi',

  // Points
  'mobile.module.temporaryauth.gps.address': 'Address',
  'mobile.module.temporaryauth.gps.position': 'On the map',
  'mobile.module.temporaryauth.gps.here': 'Your position',
  'mobile.module.temporaryauth.gps.pin': 'The spot on the map',
  'mobile.module.temporaryauth.gps.nofix':
    'Your position couldn’t be found. Move the map, or search for a place.',
  'mobile.module.temporaryauth.gps.searchhint': 'Search for a place or an address',
  'mobile.module.devices.map': 'Map',
  'mobile.module.checkinrules.deviationrange': 'Range',
  'mobile.module.checkinrules.meter': ' m',
  'mobile.module.checkinrules.custom': 'Another range',
  'mobile.module.checkinrules.location.errormsg': 'Choose the point on the map first.',
  'mobile.module.setup.prompt.placeholder': 'Enter a number',

  // Renumbering boxes
  'mobile.module.common.rerfresh': 'Refresh',
  'mobile.module.updateBeacon.searching': 'Looking for beacon boxes…',
  'mobile.module.updateBeacon.tip': 'Is a box missing? Go closer to it.',
  'mobile.module.updateBeacon.error.getbeaconfail': 'Your company’s beacon ID couldn’t be loaded',
  'mobile.module.updateBeacon.updatetip': 'Stay close to the box and keep this page open until it is done.',
  'mobile.module.updateBeacon.updatesuccess': 'The box has its new numbers.',
  'mobile.module.updateBeacon.writefailed': 'The box didn’t take its new numbers.',
  'mobile.module.updateBeacon.unknown':
    'The box has its new numbers, but no answer came from the server. Please submit again.',
  'mobile.module.updateBeacon.modaltip': 'This box isn’t finished yet. Leave all the same?',
  'mobile.module.updateBeacon.modalconfirm': 'Leave',
  'mobile.module.updateBeacon.modalcancel': 'Stay',

  // Boxes of the third generation
  'mobile.module.changebht.undo': 'To set up',
  'mobile.module.changebht.did': 'Set up',
  'mobile.module.changebht.choose': 'Select',
  'mobile.module.changebht.select': '{0} selected',
  'mobile.module.changebht.config': 'Box set-up',
  'mobile.module.changebht.setting': 'Setting up…',
  'mobile.module.changebht.start': 'Start',
  'mobile.module.changebht.again': 'Try the others again',
  'mobile.module.changebht.summary': 'Progress',
  'mobile.module.changebht.total': 'Boxes',
  'mobile.module.changebht.done': 'Done',
  'mobile.module.changebht.left': 'Left',
  'mobile.module.changebht.failed': 'Boxes that failed',
  'mobile.module.changebht.success': 'All boxes are set up.',
  'mobile.module.changebht.incomplete': 'Not all boxes were set up.',
  'mobile.module.changebht.nokeys':
    'The keys for the boxes are missing. Restart the app while online, or ask your administrator.',
  'mobile.module.changebht.noboxes': 'No boxes',
  'mobile.module.changebht.form.title': 'Box settings',
  'mobile.module.changebht.form.least': 'Lowest major',
  'mobile.module.changebht.form.greatest': 'Highest major',
  'mobile.module.changebht.form.power': 'Transmit power',
  'mobile.module.changebht.form.interval': 'Transmit interval',
  'mobile.module.changebht.form.note': 'These values are filled in from the system’s device records.',
};
