export default {
  // Ways to punch
  'mobile.module.clock.new.title.wifi': 'Wi-Fi punch',
  'mobile.module.clock.new.title.gps': 'Location punch',
  'mobile.module.clock.new.title.qr': 'QR code punch',
  'mobile.module.temporaryauth.device.bht': 'Bluetooth punch device',

  // Today's shift
  'mobile.module.clock.new.desc.duration': 'Working hours today',
  'mobile.module.clock.noworktoday': 'No work today',
  'mobile.module.clock.update.sun': 'Sunday',
  'mobile.module.clock.update.mon': 'Monday',
  'mobile.module.clock.update.tue': 'Tuesday',
  'mobile.module.clock.update.wed': 'Wednesday',
  'mobile.module.clock.update.thu': 'Thursday',
  'mobile.module.clock.update.fri': 'Friday',
  'mobile.module.clock.update.sat': 'Saturday',

  // The punch page
  'mobile.module.clock.clock': 'Punch',
  'mobile.module.clock.fieldpunch': 'Field punch',
  'mobile.module.clock.update.location': 'Finding you…',
  'mobile.module.clock.punch.sending': 'Sending…',
  'mobile.module.clock.punch.checking': 'One moment…',
  'mobile.module.clock.address.empty': 'Address not known yet',
  'mobile.module.clock.update.history.title': 'My punches',
  'mobile.module.clock.empty.tips': 'You can’t punch with the app yet',
  'mobile.module.clock.empty.tips.detail':
    'Your company hasn’t given you a way to punch here. Ask your HR team, then pull down to refresh.',
  'mobile.module.clock.unreachable.tips': 'We can’t reach the server',
  'mobile.module.clock.unreachable.tips.detail':
    'You can punch here as soon as it answers. We keep trying, so just leave this page open.',
  'mobile.module.clock.canback.alert':
    'Your punch is still being sent. It goes on if you leave, but you won’t see how it went. Leave now?',
  'mobile.module.clock.punch.simulated': 'Simulated position',
  'mobile.module.clock.punch.own': 'This device’s position',

  // Where the person stands
  'mobile.module.clock.new.gps.disable': 'Location is off',
  'mobile.module.clock.new.gps.enable': 'Location is on',
  'mobile.module.clock.new.gps.desc': 'It shows that you are at work',
  'mobile.module.clock.new.gps.positioning': 'Finding out where you are…',
  'mobile.module.clock.new.gps.inrange': 'You’re in range',
  'mobile.module.clock.new.gps.outrange': 'You’re out of range',
  'mobile.module.clock.new.gps.fieldhint': 'A field punch needs a remark',
  'mobile.module.clock.new.gps.nearer': 'Go closer to your workplace to punch',
  'mobile.module.clock.new.location.error': 'We can’t find you',
  'mobile.module.clock.new.gps.relocation': 'Tap the arrow to search again',
  'mobile.module.clock.new.unchecked': 'Can’t check right now',
  'mobile.module.clock.locateagain': 'Search again',
  'mobile.module.clock.punch.turnon': 'Turn on',
  'mobile.module.device.checkotherdevice': 'Why can’t I punch?',

  // By Wi-Fi
  'mobile.module.clock.new.wifi.disable': 'Wi-Fi is off',
  'mobile.module.clock.new.wifi.enable': 'Wi-Fi is on',
  'mobile.module.clock.new.wifi.desc': 'It shows that you are at work',
  'mobile.module.clock.new.wifi.reconnect': 'Connect to your company’s Wi-Fi',
  'mobile.module.clock.new.wifi.checking': 'Checking your Wi-Fi…',
  'mobile.module.clock.new.wifi.notours': 'You can’t punch with this Wi-Fi',
  'mobile.module.clock.new.wifi.needsgps': 'Without it the phone doesn’t tell its Wi-Fi',
  'mobile.module.clock.new.wifi.unknown': 'No Wi-Fi in the browser',
  'mobile.module.clock.new.wifi.phoneonly': 'For this punch, use Zarn on your phone',
  'mobile.module.clock.new.inrange': 'You can punch with this Wi-Fi',
  'mobile.module.clock.new.otherdepartment.device': 'A field punch needs a remark',

  // By Bluetooth beacon
  'mobile.module.setup.bluetoothdisabled': 'Bluetooth is off',
  'mobile.module.clock.bht.ios.hint': 'It finds the punch device near you',
  'mobile.module.clock.new.bht.enable': 'Bluetooth is on',
  'mobile.module.clock.new.bht.desc': 'It finds the punch device near you',
  'mobile.module.clock.new.bht.needsgps': 'Without it the phone finds no punch devices',
  'mobile.module.clock.new.bht.notyours': 'It belongs to another department. Look for your own.',
  'mobile.module.clock.new.bht.unknown': 'No Bluetooth in the browser',
  'mobile.module.clock.new.bht.phoneonly': 'For this punch, use Zarn on your phone',
  'mobile.module.clock.new.scanning': 'Looking for a punch device…',
  'mobile.module.clock.update.scan': 'Searching…',
  'mobile.module.clock.new.mydepartment.device': 'You can punch at this device',
  'mobile.module.clock.new.device.avaiable.device': 'This device isn’t yours',
  'mobile.module.clock.new.scan.nodevice': 'No punch device nearby',
  'mobile.module.clock.new.rescan': 'Go closer to one, then search again',

  // By QR code
  'mobile.module.clock.code.ready': 'Ready to scan',
  'mobile.module.clock.code.hint': 'Press the button, then scan the punch code',
  'mobile.module.temporaryauth.auth.code.desc': 'Hold the punch code at your workplace inside the frame',
  'mobile.module.temporaryauth.scan.retry': 'Scan again',
  'mobile.module.clock.new.clock.qr.invalid': 'This is not a punch code. Look for the one at your workplace.',
  'mobile.module.clock.new.outrange': 'You can’t punch here. Please use the code of your own workplace.',

  // Today's punches
  'mobile.module.clock.new.no.record': 'No punches yet today',
  'mobile.module.clock.update.history.count': 'Punches today: {0}',
  'mobile.module.clock.update.cannot.clock':
    'You have just punched. Please wait {0} seconds between two punches.',

  // After a punch, or none
  'mobile.module.clock.punch.notdone': 'You have not punched',
  'mobile.module.clock.punch.unclear': 'Your punch may not have got through',
  'mobile.module.clock.punch.done': 'Punched',
  'mobile.module.clock.punch.unapproved': 'Waiting for approval',
  'mobile.module.clock.punch.kept': 'Saved on this phone. It will be sent automatically.',
  'mobile.module.clock.punch.unclaimed':
    'Saved on this phone. It counts once you have signed in and confirmed it.',

  // The reason for a punch
  'mobile.module.clock.remark.title': 'Remark',
  'mobile.module.clock.new.clock.exception': 'Reason for this unusual punch',
  'mobile.module.clock.new.clock.outwork': 'Reason for the field punch',
  'mobile.module.clock.new.clock.outwork.exception': 'Reason for this unusual field punch',
  'mobile.module.clock.new.clock.reason.hint': 'Please write a short reason',
  'mobile.module.login.punchreasonhint': 'Please write a short reason',
  'mobile.module.clock.reasonfieldpunch': 'Please write a reason first.',
  'mobile.module.clock.punchagain': 'Start over',
  'mobile.module.clock.punch.photo': 'Your photo',

  // Questions on the way
  'mobile.module.clock.new.clock.type': 'Choose how to punch',
  'mobile.module.clock.homeback': 'Back',
  'mobile.module.clock.facedetect.nofacetext':
    'This punch checks your face, and yours is not registered yet.',
  'mobile.module.clock.facedetect.create': 'Register',
  'mobile.module.device.change.modal.title': 'Is this a new phone?',
  'mobile.module.device.change.modal.message':
    'You usually punch with another phone, so this punch was not recorded. Ask for this phone to be used from now on?',

  // The older punch page
  'mobile.module.clock.navigationbartitlemobilecheckin': 'Punch',
  'mobile.module.clock.shifttime': 'Working hours',
  'mobile.module.clock.today.in': 'In',
  'mobile.module.clock.today.out': 'Out',
  'mobile.module.clock.havegoodtime': 'Have a good day',
  'mobile.module.clock.cannotgetshiftnow': 'Your shift can’t be shown now',
  'mobile.module.clock.pleasetrylater': 'please try again later',
  'mobile.module.common.month1': 'Jan',
  'mobile.module.common.month2': 'Feb',
  'mobile.module.common.month3': 'Mar',
  'mobile.module.common.month4': 'Apr',
  'mobile.module.common.month5': 'May',
  'mobile.module.common.month6': 'Jun',
  'mobile.module.common.month7': 'Jul',
  'mobile.module.common.month8': 'Aug',
  'mobile.module.common.month9': 'Sep',
  'mobile.module.common.month10': 'Oct',
  'mobile.module.common.month11': 'Nov',
  'mobile.module.common.month12': 'Dec',
  'mobile.module.clock.update.history.preview': 'My punches',
  'mobile.module.setup.join': 'You’re in range',
  'mobile.module.setup.nojoin': 'You’re out of range',
  'mobile.module.clock.taptoreposition': 'Search again',
  'mobile.module.clock.update.timeout.gps.hint':
    'We can’t find out where you are. Step outside or to a window and try again.',
  'mobile.module.clock.update.timeout.bht.hint': 'We found no punch device. Go closer to one and try again.',
  'mobile.module.clock.update.permisson.gps': 'Turn on location to punch',
  'mobile.module.clock.update.permisson.bluetooth': 'Turn on Bluetooth to punch',
  'mobile.module.clock.update.permisson.nearbyDevices': 'Please allow “Nearby devices”',
  'mobile.module.clock.update.bht.hint': 'Bluetooth finds the punch device within a few metres.',
  'mobile.module.clock.update.wifi.hint': 'With Wi-Fi on, your phone finds its place faster.',
  'mobile.module.clock.update.history.servicetime': 'Punches count by the server’s time, not your phone’s.',

  // How a punch went; the time follows the prompt
  'mobile.module.clock.punchsuccess': 'You have punched.',
  'mobile.module.clock.punchsuccessprompt': 'Punched at ',
  'mobile.module.clock.punch.waite.successprompt': 'You have punched. It counts once it is approved.',
  'mobile.module.clock.punch.busy': 'Your last punch is still being sent. One moment, please.',
  'mobile.module.clock.punch.refused': 'Your punch was not accepted. Please try again.',
  'mobile.module.clock.punch.noroom':
    'This phone has no room to keep your punch. Please free some space and try again.',
  'mobile.module.clock.punch.refusedlater': 'Your punch of {0} was not accepted after all. {1}',
  'mobile.module.clock.punch.refusedsofar': 'The server has not accepted your punch of {0} yet. {1}',
  'mobile.module.clock.exception': 'Punch outside the range',
  'mobile.module.clock.fieldexception': 'Field punch outside the range',
  'mobile.module.clock.punch.interrupted.again':
    'Your punch of {0} was cut off. Please punch again: it counts only once.',
  'mobile.module.clock.punch.interrupted.look':
    'Your punch of {0} was cut off. Punch again if your records don’t show it.',
  'mobile.module.clock.punch.interrupted.times':
    'Your punch of {0} was cut off. Punch again if “In” and “Out” on the punch page don’t show it.',
  'mobile.module.clock.punch.interrupted.list':
    'Your punch of {0} was cut off. In two minutes “My punches” tells if it counts. If it isn’t there then, punch again.',
  'mobile.module.clock.punch.interrupted.longago':
    'Your punch of {0} was cut off. Please check whether your records show it.',
  'mobile.module.clock.punch.repeat': 'Your punch of {0} may have got through. Punch again?',
  'mobile.module.clock.punch.notsent':
    'Your phone has no network, so nothing was sent. Punch again once it’s back.',
  'mobile.module.clock.punch.failed': 'Your punch didn’t get through. Please try again.',
  'mobile.module.clock.punch.unfinished':
    'Your punch was not recorded, because something is still missing. Please open the punch page again.',
  'mobile.module.clock.matchOvertime': 'That took too long. We’re looking for your punch place again.',

  // Why nobody can punch now
  'mobile.module.clock.invalidaddresssubtitle':
    'We can’t find out where you are. Step outside or to a window and try again.',
  'mobile.module.clock.punch.pregnancylimit':
    'You are protected from working outside your shortened hours, so you can’t punch now.',
  'mobile.module.clock.punch.noschedule': 'You have no shift today, so you can’t punch.',
  'mobile.module.clock.facedetect.please.contactadmin':
    'Your face is not registered yet. Please ask your HR team to register it.',

  // What a punch needs
  'mobile.module.clock.opengps': 'Turn on location',
  'mobile.module.clock.opengpssubtitle': 'Zarn needs your precise location to see that you are at work.',
  'mobile.module.clock.openbluetooth': 'Turn on Bluetooth',
  'mobile.module.clock.openbluetoothsubtitle': 'The punch device at your workplace is found with it.',
  'mobile.module.clock.openwifi': 'Turn on Wi-Fi',
  'mobile.module.clock.openwifisubtitle': 'It helps to show that you are at work.',
  'mobile.module.mine.account.camerareject': 'Not now',
  'mobile.module.clock.opencamera': 'Allow the camera',
  'mobile.module.clock.opencamerasubtitle':
    'The camera is needed here. Please allow Zarn to use it in your phone’s settings.',

  // What the camera says during a face check
  'mobile.module.facelandmarker.preparing': 'Getting the camera ready…',
  'mobile.module.facelandmarker.faceinitialfailed': 'The face check can’t start. Please try again.',
  'mobile.module.facelandmarker.orientationportrait': 'Hold your phone upright',
  'mobile.module.facelandmarker.facedetecting': 'Looking for your face…',
  'mobile.module.facelandmarker.noface': 'We can’t see your face',
  'mobile.module.facelandmarker.multiface': 'Only one person, please',
  'mobile.module.facelandmarker.fullface': 'Show your whole face',
  'mobile.module.facelandmarker.facecamera': 'Look at the camera',
  'mobile.module.facelandmarker.facecamerakeep': 'Keep looking at the camera',
  'mobile.module.facelandmarker.facecenter': 'Move your face to the middle',
  'mobile.module.facelandmarker.stayawayscreen': 'A little further away',
  'mobile.module.facelandmarker.stayclosescreen': 'A little closer',
  'mobile.module.facelandmarker.mouthopen': 'Open your mouth',
  'mobile.module.facelandmarker.mouthopenkeep': 'Keep your mouth open',
  'mobile.module.facelandmarker.mouthclose': 'Close your mouth',
  'mobile.module.facelandmarker.mouthclosekeep': 'Keep your mouth closed',
  'mobile.module.facelandmarker.turnleft': 'Turn your head to the left',
  'mobile.module.facelandmarker.keepleft': 'Stay turned to the left',
  'mobile.module.facelandmarker.turnright': 'Turn your head to the right',
  'mobile.module.facelandmarker.keepright': 'Stay turned to the right',
  'mobile.module.facelandmarker.processing': 'One moment…',
  'mobile.module.facelandmarker.facevalidated': 'Done',

  // The photo of a punch
  'mobile.module.clock.facedetect.tips': 'Look into the camera. It takes the photo by itself.',
  'mobile.module.clock.facedetect.photo': 'Take photo',
  'mobile.module.clock.facedetect.tryagain': 'Try again',
  'mobile.module.camerachange.switchover': 'Switch camera',
  'mobile.module.picclock.again': 'Take again',
  'mobile.module.clock.camera.noface': 'We can’t see your face',
  'mobile.module.clock.facedetect.error':
    'Hold your face in the picture, find some light, and check that nothing covers the camera.',
  'mobile.module.clock.camera.missing': 'No camera found',
  'mobile.module.clock.camera.missinghint':
    'A photo is needed here, but there is no camera that Zarn can use on this device.',
  'mobile.module.clock.camera.busy': 'The camera is busy',
  'mobile.module.clock.camera.busyhint': 'Another app or a call is using it. Close that and try again.',
  'mobile.module.clock.camera.failed': 'The photo didn’t work. Please take it again.',

  // Punching without a connection
  'mobile.module.clock.offline.title': 'No connection',
  'mobile.module.clock.offline.hint': 'No connection. Punches are saved and sent later.',
  'mobile.module.clock.offline.retry': 'Reconnect',
  'mobile.module.clock.offline.nobody': 'Not signed in',
  'mobile.module.clock.offline.nobodyhint': 'At the next sign-in we’ll ask whose punch it is.',
  'mobile.module.clock.offline.still': 'Still no connection.',
  'mobile.module.lowpunch.tip1':
    'Your company has no way to punch without a connection. Zarn goes on by itself as soon as it’s back.',
  'mobile.module.home.offline.backaction': 'There is still no network. Leave Zarn?',
  'mobile.module.home.offline.backaction.alert': 'The server still can’t be reached. Leave Zarn?',
  'mobile.module.clock.unclaimed.title': 'Was that you?',
  'mobile.module.clock.unclaimed.message':
    'Somebody punched on this phone while nobody was signed in:\n{0}\nOnly you can tell whether it was you.',
  'mobile.module.clock.unclaimed.mine': 'It was me',
  'mobile.module.clock.unclaimed.notmine': 'Not me',

  // The punch history
  'mobile.module.clock.update.history.empty': 'No punches on this day',
  'mobile.module.clock.update.history.app.reinstall': 'Punches not sent yet only show on the phone you used',
  'mobile.module.clock.update.history.cardtype': 'Type',
  'mobile.module.clock.update.history.device': 'Device',
  'mobile.module.clock.update.history.address': 'Address',
  'mobile.module.clock.update.history.origin': 'Source',
  'mobile.module.clock.update.record.address.empty': 'No address',
  'mobile.module.clock.update.record.devicename.empty': 'No device',
  'mobile.module.clock.update.type.bluetooth': 'Bluetooth',
  'mobile.module.clock.update.type.gps': 'Location',
  'mobile.module.clock.update.type.wifi': 'Wi-Fi',
  'mobile.module.clock.update.type.attendancemachine': 'Time clock',
  'mobile.module.clock.update.type.scan': 'QR code',
  'mobile.module.clock.history.waiting': 'Waiting to be sent',
  'mobile.module.clock.history.unclear': 'Unclear',
  'mobile.module.clock.history.count.unclear': 'Punches today: {0}, and {1} unclear',
  'mobile.module.clock.history.photowaiting': 'Photo, waiting to be sent',
  'mobile.module.clock.history.phoneonly':
    'We can’t reach the server. These are the punches saved on this phone.',
  'mobile.module.clock.history.today': 'Today',
  'mobile.module.clock.history.shifts': 'Green: you have a shift',

  // Whose face it is
  'mobile.module.clock.facedetect.identifying': 'Checking that it’s you…',
  'mobile.module.clock.veriface.error':
    'We can’t tell that it’s you. Take off a mask or dark glasses, find some light, and try again.',

  // Registering a face
  'mobile.module.clock.facedetect.createface': 'Your face',
  'mobile.module.clock.facedetect.hasface': 'Registered',
  'mobile.module.clock.facedetect.noface': 'Not registered',
  'mobile.module.face.privacy.title': 'A picture of your face',
  'mobile.module.face.privacy.use':
    'Your company compares the photos of your punches with a picture of your face, to be sure that nobody else punches for you. It keeps that picture for this; your phone keeps no copy.',
  'mobile.module.face.privacy.choice':
    'It’s your choice. If you’d rather not, ask your HR team for another way to punch.',
  'mobile.module.face.privacy.accept': 'I agree',
  'mobile.module.face.privacy.decline': 'Not now',
  'mobile.module.face.person.authentication': 'Your identity',
  'mobile.module.face.person.identify': 'Your ID card',
  'mobile.module.face.person.why': 'So that nobody else can register a face in your name.',
  'mobile.module.face.person.name': 'Name on the card',
  'mobile.module.face.person.authentication.ident': 'Card number',
  'mobile.module.face.shutter.hint': 'Hold your face in the frame and look at the camera',
  'mobile.module.face.photo.checking': 'Looking at your photo…',
  'mobile.module.clock.facedetect.createagain': 'Take again',
  'mobile.module.clock.facedetect.entry.liveerror':
    'We can’t see your face well enough. Find some light and look straight at the camera.',
  'mobile.module.clock.facedetect.entry.success': 'Your face is registered',
  'mobile.module.face.create.punchnow': 'If you were about to punch, please press “Punch” again now.',
  'mobile.module.face.facedetail': 'Your registered face',
  'mobile.module.face.create.success.tips': 'The photos of your punches are compared with it.',
  'mobile.module.face.create.again': 'Register again',

  // Another phone
  'mobile.module.device.change.title': 'Punch with this phone',
  'mobile.module.device.change.old.device': 'Previous phone',
  'mobile.module.device.change.new.device': 'This phone',
  'mobile.module.device.change.sent': 'Your request has been sent. You can punch here once it is approved.',
};
