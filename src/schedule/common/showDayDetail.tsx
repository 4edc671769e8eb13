/*
 * Opens a dialog with one person's shift on top and the day's other entries below it. It fetches
 * and formats nothing: the caller hands over finished texts.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { ListRow } from '@/ui/lists/ListRow';
import { Dialog } from '@/ui/overlays/Dialog';
import { present } from '@/ui/overlays/present';
import '../icons';
import '../texts';

/**
 * Both are texts for display. An empty `name` is replaced for the shift only, by the text for no
 * scheduling.
 */
interface Line {
  name: string;
  times: string;
}

/** One employee's day: the shift, then leave and other entries. */
export function showDayDetail(whose: string, shift: Line, entries: readonly Line[]) {
  // The result of `present` is handed on, so that a caller can await it, as GridRow does.
  return present((_, close) => (
    <Dialog
      backdropPressToClose
      confirm={{ title: t('mobile.module.common.ok'), onPress: close }}
      message={whose}
      title={t('mobile.module.notification.shift.shiftdetail')}
      visible
    >
      <View style={styles.lines}>
        <ListRow
          icon="ic_event"
          style={styles.line}
          subtitle={shift.times}
          title={shift.name || t('mobile.module.home.schedule.noscheduling')}
        />
        {entries.map(({ name, times }) => (
          <ListRow
            icon="ic_clock"
            key={`${name} ${times}`}
            style={styles.line}
            subtitle={times}
            title={name}
          />
        ))}
      </View>
    </Dialog>
  ));
}

const styles = StyleSheet.create({
  lines: { marginTop: 8, alignSelf: 'stretch' },
  line: { paddingHorizontal: 0 },
});
