export const applications = {
  // Overtime
  getOvertimePresetInfo: '{baseUrlCloud}api/v1/overtime/getOverTimePreSetInfo?sessionId={token}&{record}',
  getOverTimeRule: '{baseUrlCloud}api/v1/overtime/getEmployeeOverTimeRule?sessionId={token}&{record}',
  getEmployeeActualOTHours: '{api}v2/OverTime/GetEmployeeActualOTHours',
  getOTTimeType: '{api}attendance/overtime-params/config?{record}',
  postEmployeeActualOTHours: '{baseUrlCloud}/api/v1/overtime/getEmployeeActualOTHours',
  submitEmployeeOverTimeFormRequest: '{baseUrlCloud}api/v1/overtime/submitEmployeeOverTimeFormRequest',
  /** The gateway forwards to `source`. */
  getOverTimeResonIsShow: '{baseUrlCloud}api/v2/GET?source=/attendance/overtime-show-required&{record}',

  // Business travel
  // The token travels in a header; the request layer wouldn't blank it under this spelling.
  getShiftAndShiftTime: '{baseUrlCloud}/api/v1/attendance/getShifyData?sessionID=&{record}',
  getEmployeeBusinessTravelInitializedInfo:
    '{baseUrlCloud}/api/v1/travel/getEmployeeBusinessTravelInitializedInfo?sessionId={token}&{record}',
  getEmployeeValidTravelHours:
    '{baseUrlCloud}/api/v1/travel/getEmployeeValidTravelHours?sessionId={token}&{record}',
  getBusinessTravelConfigurationInfo:
    '{baseUrlCloud}/api/v1/travel/getBusinessTravelConfigurationInfo?sessionId={token}',
  submitEmployeeBusinessTravelFormRequest:
    '{baseUrlCloud}/api/v1/travel/submitEmployeeBusinessTravelFormRequest',
  getOnbusinessType: '{api}Travel/GetEmployeeCanApplyTravelTypeList?{record}',
  getOnbusinessDuration: '{api}Travel/GetEmployeeTravelTimeNew?sessionId={token}&{record}{accrual}',
  submitOnbusinessRequest: '{api}Travel/SubmitEmployeeTravelFormRequestNew',

  // HR forms
  applyCongratulation: '{baseUrlCloud}api/v1/personBenefit/ccSubsidy/apply/app',
  getRelationship: '{baseUrlCloud}api/v1/external/lookup-app',
  getFundType: '{baseUrlCloud}api/v1/personbenefit/subsidyType/all/app',
  uploadAttachmentVornel: '{baseUrlCloud}api/v1/common/upload-app',
  getPersonBenefit: '{baseUrlCloud}api/v1/personbenefit/subsidyType/code/SELFDEVELOPMENT/app',
  postQuarterlyInformation: '{baseUrlCloud}api/v1/external/lookup-app',
  submitSelfDevelopmentForm: '{baseUrlCloud}api/v1/personBenefit/selfDevelopmentSubsidy/apply/app',
  postAttachFileName: '{baseUrlCloud}api/v1/common/upload-app',
  getResignReason: '{baseUrlCloud}api/v1/external/lookup-app',
  saveVornelAttachment: '{baseUrlCloud}api/v1/common/upload-app',
  submitResignApply: '{baseUrlCloud}api/v1/workflow/resignation/resignation/apply/app',
  applyPregnancy: '{baseUrlCloud}api/v1/pregnancy/pregnancyInfo/apply',
  getPregnancyStatus: '{baseUrlCloud}api/v1/external/lookup-app',
  getLastPregnanctInfo: '{baseUrlCloud}api/v1/appworkflow/pregnancyInfo',
  getEducationConfig: '{baseUrlCloud}api/v1/external/lookup-app',
  applyEducationSubsidyForm: '{baseUrlCloud}api/v1/vornel/personBenefit/childrenSubsidy/apply',
  getLanguageSubsidyConfig: '{baseUrlCloud}api/v1/external/lookup-app',
  submitLanguageSubsidyForm: '{baseUrlCloud}api/v1/vornel/personBenefit/trainingSubsidy/apply',
  getShorteningHoursReason: '{api}ShorteningHours/GetShorteningHoursReason',
  submitShorteningHoursForm: '{api}ShorteningHours/SubmitShorteningHoursFormRequest',
  getEducationSubsidyPersonInfo: '{employmentHost}/hr/api/v1/employment/personEmployment',
} as const;
