/*
 * Starts work that needs no screen and gathers its listeners in one Disposer, so a single returned
 * call removes them. Reminders are renewed at the start and after each event that may have
 * outdated them. Screenshots travel as events: one announces the picture, another opens the
 * feedback form with it.
 */
import { isDisplayAppHelpAndFeedback } from '@/core/common';
import { device } from '@/core/device';
import { Disposer } from '@/core/disposer';
import { emit, on } from '@/core/events';
import { NavigationService, NavigationState } from '@/core/navigation';
import { onScreenshot } from '@/host/screenshots';
import { forgetReminders, renewReminders } from './reminders/CommuteReminderService';
import { showIconInUse } from './settings/appIcons';

/**
 * Nobody awaits these calls, so without a handler a failure would be an unhandled rejection.
 */
const ignored = () => {};

/** What goes on for the signed-in person without a screen. Returns what ends it. */
export function startBackground(): () => void {
  const all = new Disposer();
  const renew = () => void renewReminders().catch(ignored);
  renew();
  if (device.isIos) showIconInUse().catch(ignored);
  all.add(
    on(device.isAndroid ? 'ISSCREENOPEN' : 'ENTER_FOREGROUND', renew),
    on('changeLanguage', renew),
    on('switchTenant', renew),
    on('EXIT', () => void forgetReminders().catch(ignored)),
    on('goToFeedbacK', (imageData) => {
      // An open form takes it by itself.
      if (NavigationState.getCurrentRoute()?.routeName === 'FeedNewback') return;
      NavigationService.goToRouterName('FeedNewback', { imageData });
    }),
  );
  if (isDisplayAppHelpAndFeedback()) all.add(onScreenshot((shot) => emit('IMAGE_WITH_SCREENSHOT', shot)));
  return () => all.dispose();
}
