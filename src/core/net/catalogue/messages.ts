import { endpoint } from './endpoint';

export const messages = {
  // Notices and pop-up messages
  setNoticeInfo: '{api}Notice/SetNoticeInfo',
  setNoticeInfoMSGCenter: '{MSGCenterAddress}v1/v5/Notice/updateNoticeStatus',
  getNoticeListFromMSGCenter: '{MSGCenterAddress}v1/v5/Notice/GetNoticeList?personId={personId}',
  getRichNoticeMSGCenter: '{MSGCenterAddress}v1/noticeCenter/app/customMessage/{messageId}',
  popupMessage: '{MSGCenterAddress}v1/noticeCenter/app/popupMessage?{record}',
  updatePopupMessage: (message: { type: string | number; id: string | number; personId: string }) =>
    endpoint('{MSGCenterAddress}v1/noticeCenter/app/popupMessage/{type}/{id}?personId={personId}')(
      message.type,
      message.id,
      message.personId,
    ),

  // Work messages, to-dos and unread counts
  getMessageUnreadInfo: '{mobilePlatfromPushAddress}v2/message/getUnreadInfo?{record}',
  getAgentMessage: '{mobilePlatfromPushAddress}v1/message/getAgentMessage?{record}',
  getAgentTaskMessage: '{mobilePlatfromPushAddress}v2/message/getAgentTaskMessage?{record}',
  updateNotice: '{mobilePlatfromPushAddress}v1/message/updateNotice?{record}',
  deleTask: '{mobilePlatfromPushAddress}v2/message/deleTask?{record}',
  updateStatus: '{mobilePlatfromPushAddress}v1/message/updateStatus?{record}',

  // Shift news and push registration
  updateWorkType: '{baseUrlCloud}api/v1/shiftNews/updateNoticeMessage?{record}',
  getWorkTypeData: '{baseUrlCloud}api/v2/shiftNews/getNoticeMessage?{record}',
  getToDoData: '{baseUrlCloud}api/v1/shiftNews/getTodoMessage?{record}',
  getAllUnreadInfoV3: '{baseUrlCloud}api/v3/shiftNews/getUnreadInfo?{record}',
  updateRegistIdToRedis: '{baseUrlCloud}api/v1/registration/saveRegistrationIdToRedis',
  getShiftConfirmationList: '{baseUrlMobile}v1/getShiftNews',
  ShiftConfirmation: '{baseUrlMobile}v1/saveShiftNewsConfirm',
  getMessageAndShift: '{baseUrlCloud}api/v1/shiftNews/getMessageAndShift?{record}',
  getMessageFromZUD: '{baseUrlCloud}api/v1/shiftNews/getMessageFromZUD?{record}',
  getMessageFromShift: '{baseUrlCloud}api/v1/shiftNews/getMessageFromShift?{record}',

  // Notices of temporary rights to set up punch devices
  getNotificationMessageNew: '{deviceAddress}api/v1/deviceCloud/{companyCode}/authUser/mobile/{personId}',
  setTokenTime: '{deviceAddress}api/v1/deviceCloud/{companyCode}/authTime/mobile/{tokenId}',

  // Annual report
  saveDataTrack: '{annualAddress}/api/person/saveDataTrack',
  updateAnnals: '{annualAddress}/api/person/updateAnnals',
} as const;
