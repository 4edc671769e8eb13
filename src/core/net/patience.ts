/** Parts of the addresses that the app asks on its own account, while the person may be after something else. */
const patient = {
  /** What the tabs show, from last time until the answer is there, and what may be told over them. */
  shown:
    /appHomeConfigurationList|v3\/getEmployeeAttendanceData|getScheduleInfo|getMyLeaveData|getEmployeeException\?|getSystemNotificationQty|getUnreadInfo|popupMessage\?|saas\/announcement|getSystemHintInfo|checkNewestVersion|getUserAuthorizedForms/,
  /** What the back end is told of a login, and what only matters later. */
  unseen:
    /updateForPhoneInfoChange|saveRegistrationIdToRedis|updateEmployeeRedis|createAccid|zarnpass\/(modules|account)/,
};

/** How many patient requests may be on their way already when one sets out. */
function limitOf(url: string): number {
  if (patient.shown.test(url)) return 3;
  return patient.unseen.test(url) ? 1 : Number.POSITIVE_INFINITY;
}

/** One slow service must not hold up what the others would answer at once. Even then one connection stays free. */
const LONGEST_WAIT_MS = 1500;
const MOST_SENT = 4;

let sent = 0;
const waiting = new Set<{ limit: number; start: () => void }>();

/**
 * Phones and browsers only send five or six requests to a server at a time. Patient ones leave room for the others, a
 * punch above all: they are sent when enough of their kind have been answered, or after a moment all the same.
 */
export function inTurn<T>(url: string, send: () => Promise<T>): Promise<T> {
  const limit = limitOf(url);
  if (limit === Number.POSITIVE_INFINITY) return send();
  const start = () => {
    sent += 1;
    return send().finally(() => {
      sent -= 1;
      const next = [...waiting].find((one) => sent < one.limit);
      next?.start();
    });
  };
  if (sent < limit) return start();
  return new Promise((resolve) => {
    const one = {
      limit,
      start() {
        clearTimeout(timer);
        waiting.delete(one);
        resolve(start());
      },
    };
    const timer = setTimeout(() => {
      one.limit = MOST_SENT;
      if (sent < MOST_SENT) one.start();
    }, LONGEST_WAIT_MS);
    waiting.add(one);
  });
}
