/*
 * Draws the stamp at the top of a camera picture or photo: time, date, avatar, name and perhaps an
 * address, over a dark gradient. The words come from stampOf, what the avatar needs from the
 * session. PunchPhoto captures the view that contains it, so a change of layout here changes the
 * picture that is handed on as well as the live view.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { getHeadImageByUrl } from '@/core/db/localCaches';
import { session } from '@/core/session';
import { AppText } from '@/ui/controls/text';
import { useInsets } from '@/ui/layout/insets';
import { EmployeeAvatar } from '@/ui/media/avatar';
import { Icon } from '@/ui/media/icon';
import { Defs, LinearGradient, Rect, Stop, Svg } from '@/ui/media/svg';
import { textSize } from '@/ui/theme';
import { type StampParams, stampOf } from '../services/stamp';
import '../icons';

/** White has to be read on a white wall as well. */
function Shade() {
  // The camera's own one lies under the photo's, out of sight.
  const id = useId().replace(/\W/g, '');
  // The box of 1 by 1 is stretched without keeping its proportions, so the gradient fits a stamp
  // of any height. The black stays at 0.5 down to 0.4 of the height and then fades out: at 0.7 it
  // is 0.25.
  return (
    <View style={StyleSheet.absoluteFill}>
      <Svg height="100%" preserveAspectRatio="none" viewBox="0 0 1 1" width="100%">
        <Defs>
          <LinearGradient id={id} x1="0" x2="0" y1="0" y2="1">
            <Stop offset="0.4" stopColor="#000" stopOpacity={0.5} />
            <Stop offset="1" stopColor="#000" stopOpacity={0} />
          </LinearGradient>
        </Defs>
        <Rect fill={`url(#${id})`} height="1" width="1" />
      </Svg>
    </View>
  );
}

/** Who, when and where. The camera shows it where the photo will carry it. */
export function PunchStamp(params: StampParams) {
  // The inset keeps the text clear of the top edge, with 44 as the least: an inset of 20 gives 44,
  // one of 47 gives 59.
  const { top } = useInsets();
  // The empty object keeps this from throwing while there is no login data.
  const { HeadImgUrl = '', EmpID, EmpName, EnglishName } = session.loginResponseData?.userInfo ?? {};
  // The address decides two things apart: undefined leaves out the upright bar and the address
  // line, an empty one leaves out just the line.
  const { time, date, name, address } = stampOf(params);
  // Presses go through the stamp to what lies under it. Font scaling is off for its texts, so the
  // person's font setting doesn't change how the stamp is laid out.
  return (
    <View pointerEvents="none" style={[styles.stamp, { paddingTop: Math.max(44, top + 12) }]}>
      <Shade />
      {address !== undefined && <View style={styles.bar} />}
      <View style={styles.lines}>
        <View style={styles.line}>
          <AppText allowFontScaling={false} style={[styles.text, styles.time]}>
            {time}
          </AppText>
          <AppText allowFontScaling={false} style={styles.text}>
            {date}
          </AppText>
          <EmployeeAvatar
            actorlocalPath={getHeadImageByUrl(HeadImgUrl)}
            EmpID={EmpID}
            EmpName={EmpName}
            EnglishName={EnglishName}
            style={styles.avatar}
          />
          <AppText allowFontScaling={false} numberOfLines={2} style={[styles.text, styles.name]}>
            {name}
          </AppText>
        </View>
        {Boolean(address) && (
          <View style={styles.line}>
            <Icon name="stamp_place" size={18} />
            <AppText allowFontScaling={false} style={[styles.text, styles.address]}>
              {address}
            </AppText>
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stamp: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    paddingHorizontal: 14,
    paddingBottom: 36,
    flexDirection: 'row',
  },
  bar: { width: 2, marginEnd: 10, borderRadius: 1, backgroundColor: '#fff' },
  lines: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: {
    fontSize: textSize.body,
    lineHeight: 20,
    color: '#fff',
    textShadowColor: 'rgba(0, 0, 0, 0.75)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
  time: { fontSize: 26, lineHeight: 32, fontWeight: 'bold' },
  avatar: { width: 30, height: 30, borderRadius: 15 },
  name: { flex: 1 },
  address: { flex: 1 },
});
