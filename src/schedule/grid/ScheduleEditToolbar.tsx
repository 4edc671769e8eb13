/*
 * Shows how far loading or writing has come, how much is selected, and the actions on offer for
 * it. Selection, loading progress and the number of unloaded items come from the store by
 * subscription, while useGridActions supplies the handlers and the progress of writing. actionsFor
 * turns the selection into flags under the same names as the handlers. While either kind of work
 * runs, it is given an empty selection, which switches all the buttons off.
 */
import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { useInsets } from '@/ui/layout/insets';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import { actionsFor } from './cells';
import type { GridStore } from './GridStore';
import { useGridActions } from './useGridActions';
import '../icons';
import '../texts';

/**
 * `as const` keeps each action a literal type, so that it can index both `offered` and `actions`.
 */
const buttons = [
  { action: 'set', icon: 'ic_event', titleKey: 'mobile.module.schedule.setshift' },
  { action: 'time', icon: 'ic_clock', titleKey: 'mobile.consts.basicSchedule.modifyTime' },
  { action: 'swap', icon: 'ic_change', titleKey: 'mobile.module.schedule.swap' },
  { action: 'delete', icon: 'delete', titleKey: 'mobile.module.schedule.delete' },
] as const;

/**
 * A component of its own because useSinglePress is a hook: each button makes its own call, outside
 * the map callback.
 */
function ToolButton(props: { title: string; icon: string; isOn: boolean; onPress(): unknown }) {
  const color = props.isOn ? vars.$link_text_color : vars.$G_color_mainAlertTextColor;
  return (
    <Touchable disabled={!props.isOn} onPress={useSinglePress(props.onPress)} style={styles.button}>
      <Icon color={color} name={props.icon} size={22} />
      <AppText allowFontScaling={false} numberOfLines={1} style={[styles.title, { color }]}>
        {props.title}
      </AppText>
    </Touchable>
  );
}

interface Props {
  store: GridStore;
  unitId: string;
  navigation: Navigation;
  onDone(): void;
}

export function ScheduleEditToolbar({ store, unitId, navigation, onDone }: Props) {
  // React compares snapshots by identity, so the store must return the same array until the
  // selection changes. A fresh one at each read would render without end.
  const selection = useSyncExternalStore(store.subscribe, () => store.selection);
  // `progress` and `subscribe` are passed bare, so they must work without the store as `this`.
  const loading = useSyncExternalStore(store.subscribe, store.progress);
  // The length and not the list: equal numbers compare equal, even if the array is a new one.
  const unloaded = useSyncExternalStore(store.subscribe, () => store.unloaded().length);
  const { actions, progress: writing } = useGridActions(store, unitId, navigation, onDone);
  // With ?? a progress of 0 still counts as work under way. The value is a fraction: 0.25 draws a
  // bar of 25%.
  const progress = loading ?? writing;
  const offered = actionsFor(progress === undefined ? selection : []);

  function status(): string {
    if (loading !== undefined) return t('mobile.consts.basicSchedule.dataLoading');
    if (writing !== undefined) return t('mobile.consts.basicSchedule.dataProcessing');
    const count = selection.length;
    return t(unloaded > 0 ? 'mobile.module.schedule.selectedbut' : 'mobile.module.schedule.selected', {
      count,
      unloaded,
    });
  }

  return (
    <View style={[styles.bar, { paddingBottom: useInsets().bottom }]}>
      <View style={[styles.progress, { width: `${(progress ?? 0) * 100}%` }]} />
      <AppText accessibilityLiveRegion="polite" style={styles.status}>
        {status()}
      </AppText>
      <View style={styles.buttons}>
        {buttons.map(({ action, icon, titleKey }) => (
          <ToolButton
            icon={icon}
            isOn={offered[action]}
            key={action}
            onPress={actions[action]}
            title={t(titleKey)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, borderColor: vars.$hairline_color, backgroundColor: vars.$G_color_white },
  progress: { height: 3, backgroundColor: vars.$G_color_mainColorLight },
  status: { paddingTop: 4, fontSize: textSize.note, color: vars.$quiet_text_color, textAlign: 'center' },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, height: 58, gap: 3, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: textSize.caption },
});
