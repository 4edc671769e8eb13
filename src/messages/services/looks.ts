export interface Look {
  icon: string;
  color: string;
}

/** One icon and colour for each topic, the same on the tab and in the lists. */
export const looks = {
  todo: { icon: 'noti_todo', color: '#F2994A' },
  form: { icon: 'noti_todo', color: '#3D8BF2' },
  work: { icon: 'noti_attendance', color: '#3D8BF2' },
  announcement: { icon: 'noti_notice', color: '#14BE4B' },
  authorization: { icon: 'token_flag', color: '#8E6BE8' },
  shifts: { icon: 'shiftconf_notice', color: '#14B8A6' },
  report: { icon: 'annual_report', color: '#E85D8A' },
  signing: { icon: 'noti_sign', color: '#8E6BE8' },
  coins: { icon: 'noti_coins', color: '#E9A820' },
  note: { icon: 'noti_bell', color: '#6B7A90' },
  other: { icon: 'wallet_msg', color: '#6B7A90' },
} satisfies Record<string, Look>;
