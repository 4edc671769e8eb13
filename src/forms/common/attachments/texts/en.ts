/**
 * Holds the English wording of the attachment screens and messages, under the keys that the code
 * passes to `t`. A key has to match its call letter for letter, so `leaveapplyattaclibrary` is
 * spelled the same way in `pickAttachments`. `{number}` is filled in by the caller, which counts
 * from 1: the tile at index 0 is 'Attachment 1'. The wording matters to the tests too, since they
 * find buttons and messages by it, such as 'Choose from album' or 'Upload photo 2 again'.
 */
export default {
  'mobile.module.mine.account.camerareject': 'Not now',
  'mobile.module.mine.account.cameratitle': 'The camera is not allowed',
  'mobile.module.mine.account.camerasubtitle':
    'To take a photo, allow Zarn to use the camera in your phone’s settings.',
  'mobile.module.mine.account.librarytitle': 'Photos are not allowed',
  'mobile.module.mine.account.librarysubtitle':
    'To choose a photo, allow Zarn to use your photos in your phone’s settings.',
  'mobile.module.leaveapply.leaveapplyattachtitle': 'Add a photo',
  'mobile.module.leaveapply.leaveapplyattachcamera': 'Take a photo',
  'mobile.module.leaveapply.leaveapplyattaclibrary': 'Choose from album',
  'mobile.module.overtime.overtimeapplyattachment': 'Add attachment',
  'mobile.module.attachview.attachtypeerror': 'Only JPG and PNG images can be attached.',
  'mobile.attachments.uploadfailed': 'A photo could not be uploaded. Try again, or remove it.',
  'mobile.attachments.stilluploading': 'The photos are still being uploaded. Try again in a moment.',
  'mobile.attachments.unclear': 'No answer came, so the form may hold this photo already.',
  'mobile.attachments.unclear.question':
    'The form may hold this photo already, and photos can’t be removed from it. Add it all the same?',
  'mobile.attachments.taptoretry': 'Tap the marked photo to upload it again.',
  'mobile.attachments.unreadable': 'A photo could not be read or is too large, and was left out.',
  'mobile.attachments.pickfailed': 'The camera or the album could not be opened.',
  'mobile.attachments.noviewer': 'No app on this phone can open this file.',
  'mobile.attachments.downloadfailed': 'The file could not be downloaded. Try again later.',
  'mobile.attachments.numbered': 'Attachment {number}',
  'mobile.attachments.photo': 'Photo {number}',
  'mobile.attachments.retry': 'Upload photo {number} again',
  'mobile.attachments.remove': 'Remove photo {number}',
  'mobile.attachments.leftout': 'There was no room for all photos. The last ones were left out.',
};
