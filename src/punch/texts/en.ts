export default {
  // Ways to punch
  'mobile.module.home.functions.candushbht': 'Bluetooth punch',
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

  // How a punch went; the time follows the prompt
  'mobile.module.clock.punchsuccess': 'Your punch is recorded.',
  'mobile.module.clock.punchsuccessprompt': 'Your punch is recorded: ',
  'mobile.module.clock.punch.waite.successprompt': 'Your punch is recorded and waits for approval.',
  'mobile.module.clock.punch.busy': 'Your last punch is still being sent. One moment, please.',
  'mobile.module.clock.punch.refused': 'Your punch was not accepted. Please try again.',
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
  'mobile.module.clock.opengpssubtitle': 'Zarn needs your location to see that you are at work.',
  'mobile.module.clock.openwifi': 'Turn on Wi-Fi',
  'mobile.module.clock.openwifisubtitle': 'With Wi-Fi on, your phone finds its place faster.',
  'mobile.module.clock.locationaccess': 'Where are you?',
  'mobile.module.clock.locationaccesssubtitle':
    'We can’t find your phone’s position yet. Please allow Zarn to use it, and try again.',
  'mobile.module.clock.opencamera': 'Allow the camera',
  'mobile.module.clock.opencamerasubtitle':
    'This punch needs a photo. Please allow Zarn to use the camera in your phone’s settings.',

  // What the camera says during a face check
  'mobile.module.facelandmarker.preparing': 'Getting the camera ready…',
  'mobile.module.facelandmarker.faceinitialfailed': 'The face check can’t start. Please try again.',
  'mobile.module.facelandmarker.orientationportrait': 'Hold your phone upright',
  'mobile.module.facelandmarker.facedetecting': 'Looking for your face…',
  'mobile.module.facelandmarker.noface': 'We can’t see your face',
  'mobile.module.facelandmarker.multiface': 'Only one person, please',
  'mobile.module.facelandmarker.fullface': 'Show your whole face',
  'mobile.module.facelandmarker.facecamera': 'Look at the camera',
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
};
