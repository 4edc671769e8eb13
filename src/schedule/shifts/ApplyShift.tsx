/*
 * Builds the screen for offering one of the user's own shifts to the pool. It gives OwnShiftForm
 * the shifts to propose, offerShift as the sender and the way to another choice, while the form
 * itself keeps the choice and the reason.
 */
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { usePageReport } from '@/ui/layout/usePageReport';
import { OwnShiftForm } from './OwnShiftForm';
import { getShiftsToOffer, offerShift } from './pool';
import '../texts';

export default function ApplyShift({ navigation, route }: ScreenProps<'ApplyShift'>) {
  usePageReport('ApplyShift');
  const given = route.params?.data;
  const shifts = useLatest(given ?? null, {
    // A shift that came with the route is the sole proposal and costs no request; without one the
    // list is fetched.
    load: async (shift, { tag }) => (shift ? [shift] : getShiftsToOffer(tag)),
  });
  return (
    <OwnShiftForm
      navigation={navigation}
      onChoose={(ShiftDate) =>
        given && route.params?.toPage !== 0
          ? navigation.goBack()
          : navigation.navigate('EmployeeShiftList', {
              toPage: -1,
              fromPage: 'ApplyShift',
              otherID: '',
              ShiftDate,
            })
      }
      send={offerShift}
      shifts={shifts}
      shiftTitle={t('mobile.module.changeshift.providehint')}
      success={t('mobile.module.changeshift.providesuccess')}
      title={t('mobile.module.home.functions.s010100')}
    />
  );
}
