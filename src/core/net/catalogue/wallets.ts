/**
 * A plain table from call names to address templates, for e-signature registration, the points
 * wallet, payment wallets, points and the pass account. It holds no logic. The leading braces
 * stand for the base address, which differs between the groups, so an entry moved to another group
 * needs that group's base. {record} marks the place of the query items, and a template without it
 * has no place for them; {ownPersonId} is a part of the path itself. The assertion at the end
 * keeps each template as a literal, read-only type for the compiler, but freezes nothing at run
 * time.
 */
export const wallets = {
  // E-signature registration and real-name check
  getUserVerifyStatus: '{baseUrlCloud}api/v1/contractForH5/getUserVerifyStatus?{record}',
  getUserVerifyCFCAStatus: '{baseUrlCloud}/api/v1/ContractForCfca/getUserVerifyStatus?{record}',
  userRegistretion: '{baseUrlCloud}v2/bestSignUser/userRegistretion',
  getPhoneVeryCodeApi: '{baseUrlCloud}api/v2/contractForH5/userRegistrationForVcode',
  phoneRegistretionApi: '{baseUrlCloud}api/v2/contractForH5/userRegistrationValidateVcode',
  getBankVeryCodeApi: '{baseUrlCloud}api/v1/contractForH5/userRegistrationForVcodeWithBankCard',
  bankRegistretionApi: '{baseUrlCloud}api/v1/contractForH5/userRegistrationValidateVcodeWithBankCard',
  getSignatureStateApi: '{baseUrlCloud}api/v1/signature/getSignatureState',

  // Points wallet
  getAuthInfoStr: '{baseUrlWallet}api/pay/app/zarn-coin/getAuthInfoStr?{record}',
  getCoinlist: '{baseUrlWallet}api/pay/app/zarn-coin/coinlist?{record}',
  getUserCoinItem: '{baseUrlWallet}api/pay/app/zarn-coin/unReadList?{record}',
  alreadyReadList: '{baseUrlWallet}api/pay/app/zarn-coin/alreadList?{record}',
  getAuthUserInfo: '{baseUrlWallet}api/pay/app/zarn-coin/getAuthUserInfo?{record}',
  applyWithdraw: '{baseUrlWallet}api/pay/app/zarn-coin/applyWithdraw?{record}',
  getZarnCoin: '{baseUrlWallet}api/pay/app/zarn-coin/user?{record}',
  saveUserPwd: '{baseUrlWallet}api/pay/app/zarn-coin/save-user',
  judgePayPassword: '{baseUrlWallet}api/pay/app/zarn-coin/judge-pwd?{record}',
  judgeLocked: '{baseUrlWallet}api/pay/app/zarn-coin/judge-locked?{record}',

  // Payment wallets
  getWalletList: '{payMentAddress}api/v1/trvm4/notify/wallet/v2/findList?{record}',
  getWalletMoney: '{payMentAddress}api/v1/trvm4/notify/wallet/findMoney',
  getPersonId: '{payMentAddress}api/v1/trvm4/notify/wallet/findPersonId',
  updateWalletPassword: '{payMentAddress}api/v1/trvm4/notify/wallet/updatePassword',
  editWalletPassword: '{payMentAddress}api/v1/trvm4/notify/wallet/editPassword',
  bindWalletAccount: '{payMentAddress}api/v1/trvm4/notify/wallet/bindAccount',
  getWalletNotices: '{payMentAddress}api/v1/trvm4/notify/wallet/v2/message/list4?{record}',
  transferWallet: '{payMentAddress}api/v1/trvm4/notify/wallet/bonus/transfer',
  updatePacketUnreadList: '{payMentAddress}api/v1/trvm4/notify/wallet/message/updatePacketUnreadInfo',
  withdrawWallet: '{payMentAddress}api/v1/trvm4/notify/wallet/withdraw',
  checkWalletPassword: '{payMentAddress}api/v1/trvm4/notify/wallet/checkPassword',
  checkIsLockAccount: '{payMentAddress}api/v1/trvm4/notify/wallet/lockAccount',
  sendWallet: '{payMentAddress}api/v1/trvm4/notify/wallet/send',
  validateCodeWallet: '{payMentAddress}api/v1/trvm4/notify/wallet/validate-code',
  friendSign: '{payMentAddress}api/v1/trvm4/notify/wallet/friend-sign',
  grantDetail: '{payMentAddress}api/v1/trvm4/notify/wallet/grant-detail',
  drawDetail: '{payMentAddress}api/v1/trvm4/notify/wallet/draw-detail',
  beforeWithdraw: '{payMentAddress}api/v1/trvm/notify/wallet/beforeWithdraw',
  bankcards: '{payMentAddress}api/v1/trvm4/notify/wallet/bankcards',
  depositMoney: '{payMentAddress}api/v1/trvm4/notify/wallet/depositMoney',
  withdrawMoney: '{payMentAddress}api/v1/trvm4/notify/wallet/withdrawMoney',

  // Points
  getUserIntegralStatus: '{environmentCloud}/api/v1/bestSignUser/getUserIntegralStatus?{record}',
  updateUserIntegralStatus: '{environmentCloud}/api/v1/bestSignUser/updateUserIntegralStatus?{record}',
  insertUser: '{integralUrl}v1/integral/insertUser',
  produceIntegral: '{integralUrl}v1/integral/produceIntegral',

  // Pass account
  zarnpassModules: '{mobilePlatformAddress}/api/v1/zarnpass/modules',
  zarnpassAccount: '{mobilePlatformAddress}/api/v1/zarnpass/account/{ownPersonId}',
  zarnpassSMSSend: '{mobilePlatformAddress}/api/v1/sms/send',
  zarnpassRegister: '{mobilePlatformAddress}/api/v1/zarnpass/register',
} as const;
