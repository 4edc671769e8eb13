export type Permission = 'location' | 'camera' | 'storage' | 'calendar' | 'notifications';

export interface PermissionsHost {
  /** Those that this phone has and the app uses. */
  permissions: readonly Permission[];
  /** Never asks the person. */
  hasPermission(permission: Permission): Promise<boolean>;
  /** The app's page in the phone's settings. False: there is no way there. */
  gotoSelfSetting(): Promise<boolean>;
}
