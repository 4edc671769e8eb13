/*
 * Shows the progress of a run over the boxes from the route and lets the user start it. The run
 * itself lives in useBoxRun, which gets the boxes and the caller's success callback and returns
 * the current box, the counts, the failures and start. This screen keeps no state of its own, so
 * what it draws follows from those values.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Card } from '@/ui/layout/Card';
import { EmptyState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { DetailRow } from '@/ui/lists/DetailRow';
import { textSize, vars } from '@/ui/theme';
import { useBoxRun } from '../hooks/useBoxRun';
import '../texts';

/** Writes clock and key into third-generation boxes and reports each as activated. */
export default function DeviceConfigView({ navigation, route }: ScreenProps<'DeviceConfigView'>) {
  // The uuid is only displayed here; the run is not given it.
  const { data: boxes, uuid, successCallBack } = route.params;
  const { current, doneCount, left, failed, isRunning, start } = useBoxRun(boxes, successCallBack);
  // Shared by both returns, so the title and the way back are the same with and without boxes.
  const bar = { onBack: navigation.goBack, title: t('mobile.module.changebht.config') };
  // Returning here also keeps an empty run away from the progress bar below, whose width divides
  // by boxes.length.
  if (!current) {
    return (
      <Screen {...bar}>
        <EmptyState title={t('mobile.module.changebht.noboxes')} />
      </Screen>
    );
  }
  // One failed box is enough to change the label from start to again, but the button calls the
  // same start either way. While the run is going, the setting label replaces both.
  const action = failed.length > 0 ? 'mobile.module.changebht.again' : 'mobile.module.changebht.start';
  // The bar's width is the share of boxes done: 3 of 8 gives 37.5%. The button is disabled once no
  // box is left.
  return (
    <Screen
      {...bar}
      footer={
        <ActionBar>
          <Button
            busy={isRunning}
            disabled={left.length === 0}
            onPress={start}
            title={t(isRunning ? 'mobile.module.changebht.setting' : action)}
          />
        </ActionBar>
      }
    >
      <Card>
        <DetailRow label={t('mobile.module.changebht.name')} value={current.deviceName} />
        <DetailRow label={t('mobile.module.changebht.mac')} value={current.macAddress} />
        <DetailRow label={t('mobile.module.changebht.major')} value={current.major} />
        <DetailRow label="UUID" stacked value={uuid} />
      </Card>
      <Card title={t('mobile.module.changebht.summary')}>
        <View
          accessibilityRole="progressbar"
          accessible
          aria-valuemax={boxes.length}
          aria-valuemin={0}
          aria-valuenow={doneCount}
          style={styles.track}
        >
          <View style={[styles.progress, { width: `${(100 * doneCount) / boxes.length}%` }]} />
        </View>
        <DetailRow label={t('mobile.module.changebht.total')} value={boxes.length} />
        <DetailRow label={t('mobile.module.changebht.done')} tone="success" value={doneCount} />
        <DetailRow label={t('mobile.module.changebht.left')} value={left.length} />
      </Card>
      {failed.length > 0 && (
        <Card title={t('mobile.module.changebht.failed')}>
          <AppText style={styles.failed}>{failed.map(({ deviceName }) => deviceName).join(', ')}</AppText>
        </Card>
      )}
    </Screen>
  );
}

/**
 * The hidden overflow clips the square-ended progress to the track's rounded corners.
 */
const styles = StyleSheet.create({
  track: {
    height: 6,
    marginVertical: 8,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: vars.$quiet_color,
  },
  progress: { height: '100%', backgroundColor: vars.$G_color_mainColorLight },
  failed: { fontSize: textSize.body, lineHeight: 22, color: vars.$danger_text_color },
});
