import { formatToLocalDateTime, getCurrentTime } from '@/core/dates';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import { RequestError } from '@/core/net';
import { appLog, ClockConsts, uploadTimeToLogServer } from '@/core/punch';
import { session, whenUserLeaves } from '@/core/session';
import { checkCameraPermission } from '@/host/camera';
import { safeAppDeviceCheck } from '@/host/safety';
import { checkHasEnterFace, checkLimitPunch } from '../limits';
import { mayPunchOffline } from '../matching/snapshot';
import { PunchConfig } from '../punchConfig';
import { submitOffline } from '../records/queue';
import { getFieldTakePhoto, getFieldVeriface, getNormalTakePhoto, getNormalVeriface } from '../switches';
import { phoneClock, SECOND, type WallTime } from '../time/clock';
import { ServerClock } from '../time/serverClock';
import { isPreviousStepExpired, matchValidity, PunchTimerService } from '../time/timers';
import { type Attempt, type Check, nextStep } from './attempt';
import type { Found, PunchMethod } from './method';
import type { PunchCode } from './payload';
import { NotLocated, relocated } from './place';
import { forgetUnclear, punchIdAgain, punchWasTold, unclearPunch } from './punchId';
import { type Asked, captureRequest, reasonRequest } from './requests';
import type { Capture, FlowOptions, PunchedNow, PunchState, PunchStep } from './state';
import { type Outcome, submitPunch } from './submit';
import '../../texts';

const MOMENT = 'YYYY-MM-DD HH:mm:ss.SSS';
const WARNING_MS = 10 * SECOND;
const nothingFound = { match: undefined, offer: 'none' } as const;

const isTooOld = ({ at }: { at: number }) => isPreviousStepExpired(Math.floor(at / SECOND));

/** The punch at hand, whatever the page: from the press to its outcome no other one begins. */
let busy: PunchFlow | undefined;
// It comes to its end, but the next person has nothing to do with it.
whenUserLeaves(() => {
  busy = undefined;
});

/** The pages that are open; the last one covers the others. */
let pages: readonly PunchFlow[] = [];

/** One way to punch, from the search for the place to the punch's outcome. The screens only show `state`. */
export class PunchFlow {
  state: PunchState = {
    gps: undefined,
    search: 'waiting',
    ...nothingFound,
    address: '',
    step: { is: 'idle' },
  };

  private readonly listeners = new Set<() => void>();
  private found: (Found & { at: number }) | undefined;
  private attempt: Attempt | undefined;
  /** Answers of earlier searches count no more. */
  private searches = 0;
  private isOpen = false;
  private rescanLater = false;
  private suspectReason = '0';
  /** Why the person may not punch, for as long as the page says so. */
  private barredBy: string | undefined;
  /** When the person began to wait for a usable button; empty once that was reported. */
  private since = '';
  private reminder: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly method: PunchMethod,
    private readonly options: FlowOptions,
  ) {}

  /** For `useSyncExternalStore`. */
  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };
  readonly getState = () => this.state;

  /** The time that a press has fixed or would fix; undefined where nothing was found. */
  readonly clock = (): WallTime | undefined => this.attempt?.at ?? this.found?.clock();

  private set(news: Partial<PunchState>): void {
    this.state = { ...this.state, ...news };
    for (const listener of this.listeners) listener();
  }

  /** The page is on show. */
  open(): void {
    busy?.giveWay();
    pages = [...pages, this];
    this.isOpen = true;
    this.since = getCurrentTime(MOMENT);
    this.log(`进入${this.method.logName}`);
    this.logStep('enter');
    this.method.start(this.changed);
    PunchTimerService.setNotifyCountListener(this);
    void ServerClock.getTime();
    void submitOffline();
    this.checkPhone();
    // The question for the camera comes before the first press.
    const checks = [this.checkOf(true), this.checkOf(false)];
    if (checks.some((check) => check !== 'none')) checkCameraPermission().catch(() => {});
    void this.find();
    this.remind();
  }

  /** Nobody knows how the last punch went. What to do about it changes once a repeat would count for itself. */
  private remind(): void {
    const unclear = unclearPunch(this.reminder !== undefined);
    this.stopReminding();
    if (!unclear) return;
    const { id, text, countsOnceFor, isLongAgo } = unclear;
    this.options.notify(isLongAgo ? 'unclearLongAgo' : 'unclear', text);
    punchWasTold(id, true);
    if (countsOnceFor > 0) this.reminder = setTimeout(() => this.remind(), countsOnceFor);
  }

  private stopReminding(): void {
    clearTimeout(this.reminder);
    this.reminder = undefined;
  }

  /** Another page has opened over this one: whatever the punch still waits for can't be answered there. */
  private giveWay(): void {
    if (this.state.step.is !== 'sending') this.end({ is: 'idle' });
  }

  private checkPhone(): void {
    if (this.method.isByCode) return;
    safeAppDeviceCheck().then(
      (finding) => {
        if (['1', '2', '4'].includes(finding)) this.suspectReason = finding;
      },
      () => {},
    );
  }

  /** The page is gone. A punch that is being sent goes on. */
  close(): void {
    this.isOpen = false;
    pages = pages.filter((page) => page !== this);
    this.stopReminding();
    this.searches++;
    this.log(`退出${this.method.logName}`);
    this.logStep('leave');
    if (busy === this && this.state.step.is !== 'sending') this.end({ is: 'idle' });
    PunchTimerService.cancelstartTimer();
    PunchTimerService.removeAnimatorListener();
    PunchTimerService.setNotifyCountListener(undefined);
    this.method.stop();
    pages.at(-1)?.goOnAlone();
  }

  /** A page that has closed has ended what both shared. A new search now could have quick punch punch once more. */
  private goOnAlone(): void {
    this.method.start(this.changed);
    PunchTimerService.setNotifyCountListener(this);
    if (this.state.step.is === 'done') this.awaitNext();
    // Else its button could press itself later, and punch a second time.
    this.remind();
  }

  // --- The search ---

  private async find(): Promise<void> {
    const number = ++this.searches;
    const isCurrent = () => number === this.searches;
    let verdict: 'refused' | 'unknown' | undefined;
    const allowed = this.method.isByCode ? Promise.resolve() : checkLimitPunch();
    allowed.catch((error) => {
      verdict = error instanceof RequestError && error.refused ? 'refused' : 'unknown';
    });
    PunchTimerService.cacelClockEnableTimer();
    this.found = undefined;
    this.set({ ...nothingFound, search: 'waiting' });
    try {
      const search = this.method.search({
        config: this.options.config,
        isOffline: this.options.isSubmitOffline ?? false,
        isCurrent,
        tell: (news) => {
          if (isCurrent()) this.set(news);
        },
      });
      const [found] = await Promise.all([search, allowed]);
      if (!isCurrent()) return;
      this.barredBy = undefined;
      if (found) this.hold(found);
      else this.set({ search: 'waiting' });
      PunchTimerService.clockEnableTimer();
    } catch (error) {
      if (!isCurrent()) return;
      // Who may not punch needs no place for it.
      this.searches++;
      const isLost = error instanceof NotLocated;
      this.set({ search: verdict === 'refused' ? 'waiting' : isLost ? 'lost' : 'failed' });
      // Whether the person may punch is asked again, as if what was found had become too old.
      if (verdict) PunchTimerService.clockEnableTimer();
      if (error instanceof NotLocated)
        this.reportTime(error.timing?.tag ?? this.method.timingTags?.[1], error.timing?.detail ?? '');
      const text = error instanceof RequestError ? error.text : t('mobile.module.network.common.error');
      this.log(`匹配流程-匹配失败:${text}`);
      const barredBefore = this.barredBy;
      this.barredBy = verdict === 'refused' ? text : undefined;
      if (text && text !== barredBefore) this.options.notify('error', text);
    }
  }

  private hold(found: Found): void {
    const { match, detail } = found;
    const offer = this.method.judge(match, this.options.config);
    this.found = { ...found, at: phoneClock.now() };
    this.log(`匹配流程-匹配成功:${match.InRestricted}-${match.Flag}-${match.MachineID}`);
    this.logStep(offer);
    const [matched, notMatched] = this.method.timingTags ?? [];
    this.reportTime(offer === 'none' ? notMatched : matched, detail);
    // A faked position only shows once there is one.
    this.checkPhone();
    this.set({ search: 'found', match, offer });
  }

  private reportTime(tag: string | undefined, detail: string): void {
    if (this.since && tag) uploadTimeToLogServer(tag, this.since, MOMENT, detail);
    this.since = '';
  }

  /** Searches again; after the punch, where one is under way. */
  readonly rescan = (): void => {
    if (busy === this) {
      this.rescanLater = true;
      return;
    }
    if (!this.isOpen) return;
    this.log('重新扫描');
    this.since = getCurrentTime(MOMENT);
    // The wait may be that of a page above this one.
    if (pages.at(-1) === this) PunchTimerService.cancelstartTimer();
    this.set({ step: { is: 'idle' } });
    void this.find();
  };

  /** What a search goes by is different now. A success stays on show: the wait after it ends in a search anyway. */
  private readonly changed = (): void => {
    if (this.state.step.is !== 'done') this.rescan();
  };

  resumeFromBack(): void {
    this.barredBy = undefined;
    void ServerClock.getTime();
    // Timers stand still while the phone sleeps.
    if (this.reminder) this.remind();
    this.rescan();
  }

  readonly pastDueAndReClock = this.rescan;
  readonly notifyWithAnimationStop = this.rescan;

  // --- The punch ---

  readonly press = (): void => {
    const { found, state, options } = this;
    if (busy) {
      if (busy !== this) options.notify('warning', t('mobile.module.clock.punch.busy'));
      return;
    }
    if (!this.isOpen || !found || state.offer === 'none') return;
    if (isTooOld(found)) {
      options.notify('warning', t('mobile.module.clock.matchOvertime'));
      this.rescan();
      return;
    }
    busy = this;
    this.log('提交打卡流程-点击打卡按钮');
    appLog(ClockConsts.CLOCK_LOG_CLICK);
    PunchTimerService.cacelClockEnableTimer();
    this.stopReminding();
    const isField = state.offer === 'field';
    const reasonState = this.method.exceptionAt?.(found.match) ?? '';
    this.attempt = {
      id: punchIdAgain() ?? found.id,
      match: found.match,
      isField,
      at: found.clock(),
      question: unclearPunch()?.question ?? '',
      check: this.checkOf(isField),
      isEnrolled: false,
      isVerifaceOffline: false,
      picture: '',
      needsCode: this.method.isByCode === true,
      needsReason: isField || found.match.Flag === '3' || reasonState !== '',
      reasonState,
      reason: '',
    };
    this.next();
  };

  private checkOf(isField: boolean, withFace = true): Check {
    const { config } = this.options;
    if (withFace && (isField ? getFieldVeriface(config) : getNormalVeriface(config))) return 'face';
    return (isField ? getFieldTakePhoto(config) : getNormalTakePhoto(config)) ? 'photo' : 'none';
  }

  /** Takes the punch to its next step, with what the last one has brought. */
  private next(news: Partial<Attempt> = {}): void {
    this.goOn(news).catch(() => {
      this.end({ is: 'idle' });
      this.options.notify('error', t('mobile.module.clock.punch.failed'));
    });
  }

  private async goOn(news: Partial<Attempt>): Promise<void> {
    if (!this.attempt) return;
    this.attempt = { ...this.attempt, ...news };
    const { attempt } = this;
    const step = nextStep(attempt);
    switch (step) {
      case 'question':
        this.set({ step: { is: 'question', text: attempt.question } });
        return;
      case 'enrolment':
        this.set({ step: { is: 'checking' } });
        return this.askEnrolment(attempt);
      case 'camera':
      case 'code': {
        this.set({ step: { is: 'checking' } });
        const isAllowed = await checkCameraPermission().catch(() => false);
        if (attempt !== this.attempt) return;
        if (!isAllowed) this.end({ is: 'allowCamera' });
        else if (step === 'code') this.set({ step: { is: 'code' } });
        else this.set({ step: { is: 'camera', request: captureRequest(this.request(attempt)) } });
        return;
      }
      case 'reason':
        this.set({ step: { is: 'reason', request: reasonRequest(this.request(attempt)) } });
        return;
      case 'send': {
        this.set({ step: { is: 'sending' } });
        const unclear = forgetUnclear();
        const outcome = await this.submit(attempt);
        // Nor does the record of the last one belong to who has signed in since.
        if (busy === this && !['taken', 'stored', 'unclear'].includes(outcome.is)) unclear.recall();
        this.settle(outcome);
      }
    }
  }

  private async askEnrolment(attempt: Attempt): Promise<void> {
    let isEnrolled: boolean;
    try {
      isEnrolled = await checkHasEnterFace();
    } catch (error) {
      if (attempt !== this.attempt) return;
      if (error instanceof RequestError && error.useCache && this.method.offlineData) {
        return this.next({ check: this.checkOf(attempt.isField, false), isVerifaceOffline: true });
      }
      this.end({ is: 'idle' });
      if (error instanceof RequestError && error.text) this.options.notify('error', error.text);
      return;
    }
    if (attempt !== this.attempt) return;
    if (isEnrolled) return this.next({ isEnrolled });
    const mayEnrol = session.companyResponseData?.verNine?.isEnterFaces;
    this.end({ is: mayEnrol ? 'enrolFace' : 'idle' });
    if (!mayEnrol) this.options.notify('error', t('mobile.module.clock.facedetect.please.contactadmin'));
  }

  private submit(attempt: Attempt): Promise<Outcome> {
    const { method, suspectReason, options, state, found } = this;
    const wasOffline = options.isSubmitOffline || attempt.match.isMatchOffline || attempt.isVerifaceOffline;
    // Without a network nobody has to wait to learn that there is none.
    const isCutOff = session.netinfo?.isConnected === false;
    // The page for offline punching has asked already.
    const isAllowed = session.isOfflineMode || mayPunchOffline(isCutOff);
    const mayWait = method.offlineData !== undefined && isAllowed;
    const now = phoneClock.now();
    // Codes and reasons come last. Presses and photos only count while the place is valid, but then a face may be
    // checked, which takes hours where the phone stops the app.
    const isJustAnswered = !found || attempt.code || attempt.reason;
    return submitPunch({
      method,
      attempt,
      address: state.address,
      config: options.config,
      suspectReason: attempt.isOtherFace ? '8' : suspectReason,
      mayWait,
      isOffline: mayWait && (wasOffline || isCutOff),
      lastTouched: isJustAnswered ? now : Math.min(now, found.at + matchValidity() * SECOND),
    });
  }

  private settle(outcome: Outcome): void {
    if (busy !== this) {
      this.end({ is: 'idle' });
      return;
    }
    switch (outcome.is) {
      case 'reasonNeeded':
      case 'otherPhone':
        if (pages.at(-1) !== this) {
          this.end({ is: 'idle' });
          this.options.notify('error', t('mobile.module.clock.punch.unfinished'));
        } else if (outcome.is === 'otherPhone') this.end(outcome);
        // Should it ask again, the first reason was no good.
        else this.next({ needsReason: true, reasonState: outcome.state, reason: '' });
        return;
      case 'refused':
        this.options.notify('error', outcome.text);
        this.rescanLater = true;
        this.end({ is: 'idle' });
        return;
      case 'unclear':
        // The page that has opened over this one would offer another punch as if nothing had happened.
        (pages.at(-1) ?? this).remind();
        this.end({ is: 'idle' });
        return;
      case 'noRoom':
        this.options.notify('error', t('mobile.module.clock.punch.noroom'));
        this.end({ is: 'idle' });
        return;
      case 'taken':
        this.log('提交打卡流程-打卡成功');
        appLog(ClockConsts.CLOCK_LOG_SUCCESS);
        this.celebrate(
          {
            time: outcome.reply.timestamp || (this.attempt?.at.time ?? ''),
            state: outcome.reply.needApprove ? 'unapproved' : 'taken',
          },
          outcome.reply.warnMsg,
        );
        return;
      case 'stored':
        this.celebrate({ time: outcome.time, state: 'kept' });
    }
  }

  private celebrate({ time, state }: PunchedNow, warning?: string): void {
    const prompt = PunchConfig.isDisplayTimeOnPunchTips()
      ? t('mobile.module.clock.punchsuccessprompt') + formatToLocalDateTime(time, { showDate: false })
      : t('mobile.module.clock.punchsuccess');
    const { configEnable, configValue } =
      session.companyResponseData?.originConfig?.promptResidenceTime ?? {};
    const seconds = configEnable ? Number.parseInt(configValue ?? '', 10) : Number.NaN;
    const text = state === 'unapproved' ? t('mobile.module.clock.punch.waite.successprompt') : prompt;
    if (warning) this.options.notify('warning', `${text} · ${warning}`, WARNING_MS);
    else this.options.notify('success', text, seconds > 0 ? seconds * SECOND : undefined);
    // The wait ends in a search.
    this.rescanLater = false;
    this.end({ is: 'done', time, state });
    if (this.isOpen) this.awaitNext();
  }

  private awaitNext(): void {
    PunchTimerService.addAnimatorListener(this);
    PunchTimerService.startTimer();
  }

  private end(step: PunchStep): void {
    this.attempt = undefined;
    if (busy === this) busy = undefined;
    this.set({ step });
    const { rescanLater, found } = this;
    this.rescanLater = false;
    if (rescanLater) this.rescan();
    else if (this.isOpen && found && step.is !== 'done') PunchTimerService.clockEnableTimer(found.at);
  }

  // --- Answers of the other screens ---

  /** Whatever has become of the last punch. */
  readonly punchAgain = (): void => {
    if (this.state.step.is !== 'question') return;
    if (!this.found || isTooOld(this.found)) {
      this.cancel();
      this.options.notify('warning', t('mobile.module.clock.matchOvertime'));
    } else this.next({ question: '' });
  };

  readonly captured = ({ picture, passed = true, verifiedOffline = false }: Capture): void => {
    if (this.state.step.is !== 'camera') return;
    this.log('提交打卡流程-拍照/人脸识别完成');
    this.next({ picture, isVerifaceOffline: verifiedOffline, isOtherFace: !passed });
  };

  /** The code has been read; by now the person may have walked over to it. */
  readonly scanned = async (code: PunchCode): Promise<void> => {
    const { attempt } = this;
    if (this.state.step.is !== 'code' || !attempt) return;
    this.set({ step: { is: 'sending' } });
    const match = await relocated(attempt.match, (news) => this.set(news));
    if (attempt === this.attempt) this.next({ code, match });
  };

  readonly reasonDataDone = ({ temp }: { temp: string }): void => {
    if (this.state.step.is !== 'reason') return;
    appLog(ClockConsts.CLOCK_LOG_SUBMIT_FIELD_REASON);
    this.next({ reason: temp });
  };

  /** A question, a camera or the reason prompt was left, or found that the match is too old. */
  readonly cancel = (): void => {
    if (!['question', 'camera', 'code', 'reason'].includes(this.state.step.is)) return;
    this.rescanLater = true;
    this.end({ is: 'idle' });
    // The punch before is still as unclear as it was.
    this.remind();
  };
  readonly reasonClose = this.cancel;

  private request(attempt: Attempt): Asked {
    const { method, options, state, found } = this;
    const matchTime = method.isByCode ? undefined : Math.floor((found?.at ?? 0) / SECOND);
    return { attempt, type: method.type, config: options.config, address: state.address, matchTime };
  }

  private logStep(step: keyof NonNullable<PunchMethod['steps']>): void {
    const text = this.method.steps?.[step];
    if (text) appLog(text);
  }

  private log(step: string): void {
    localActionLog(`${this.method.logName}-${step}`);
  }
}
