/*
 * Pulses a picture during the search for boxes; being one accessible element, it is read out as a
 * single progress indicator with the title.
 */
import { View } from 'react-native';
import { t } from '@/core/i18n';
import { EmptyState } from '@/ui/layout/LoadState';
import { Pulse } from '@/ui/layout/Pulse';
import '../texts';

export function BoxSearching() {
  const title = t('mobile.module.updateBeacon.searching');
  return (
    <View accessibilityLabel={title} accessibilityRole="progressbar" accessible>
      <Pulse>
        <EmptyState picture="location" title={title} />
      </Pulse>
    </View>
  );
}
