/*
 * Turns the steps of a punch into whatever the person has to answer: a camera, scanner or reason
 * page, or a dialog over the punch page. An effect reacts to each new step and opens the page or
 * dialog for it, while the plain question and the reason modal follow the step directly in the
 * render. Answers go back through the methods of the punch flow, which then moves to its next
 * step. Pages that are navigated to also get a watch on the return of focus, so that an unanswered
 * step is cancelled. Three further dialogs are opened by the parent through the ref.
 */
import { type ComponentType, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { openBluetooth } from '@/host/beacons';
import { checkCameraPermission } from '@/host/camera';
import { openGPS } from '@/host/location';
import { openWifi } from '@/host/wifi';
import {
  type CaptureRequest,
  type PunchFlow,
  type PunchStep,
  promptFor,
  punchWait,
  type ReasonRequest,
} from '@/punch/core';
import { Dialog } from '@/ui/overlays/Dialog';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { openPage } from '../services/openPage';
import { FieldReasonModal, type ReasonProps } from './FieldReasonModal';
import type { Lack } from './PunchStatusView';
import '../../texts';

/**
 * Route names by the kind of camera that the capture request asks for.
 */
const cameras = {
  photo: 'ClockCamera',
  face: 'ClockCameraVeriFace',
  landmarks: 'ClockCameraFaceLandmarker',
} as const;

/**
 * Opens the camera page for a capture request. The request's params are spread first, so the
 * callbacks set here win over entries of the same name. The punch methods are handed over
 * detached, here and in the other openers, so they must work without their `this`.
 */
function openCamera({ camera, params }: CaptureRequest, punch: PunchFlow, navigation: Navigation): void {
  navigation.navigate(cameras[camera], {
    ...params,
    // The camera pages answer with three arguments in this order, and captured takes them as named
    // fields. A change of the order would mix up `passed` and `verifiedOffline` without any
    // visible error.
    pictureCallback: (picture, passed, verifiedOffline) =>
      punch.captured({ picture, passed, verifiedOffline }),
    rescanCallBack: punch.cancel,
    cancelCallBack: punch.cancel,
  });
  cancelOnReturn(punch, navigation);
}

/** A page whose code could not be loaded doesn't answer. */
function cancelOnReturn(punch: PunchFlow, navigation: Navigation): void {
  // Remembers the kind of step that opened the page. If the page was opened for 'camera' and the
  // step is still 'camera' when focus returns, nothing has answered and the punch is cancelled. If
  // it has become 'sending' by then, the punch goes on untouched.
  const { is } = punch.getState().step;
  // The listener removes itself at the first focus. Left in place, it would check later returns to
  // the page against a step that is long over.
  const stop = navigation.addListener('focus', () => {
    stop();
    if (punch.getState().step.is === is) punch.cancel();
  });
}

/**
 * A code goes to punch.scanned. Going back without one ends in punch.cancel, through the page's
 * callback or through the check on focus.
 */
function openScanner(punch: PunchFlow, navigation: Navigation): void {
  navigation.navigate('ClockScanQR', { codeCallback: punch.scanned, cancelCallBack: punch.cancel });
  cancelOnReturn(punch, navigation);
}

/** Some back ends ask for the reason of a punch by code in their own words, on a page of its own. */
const hasOwnPage = ({ state }: ReasonRequest) => ['1', '2', '3'].includes(state);

function openReason({ type, state }: ReasonRequest, punch: PunchFlow, navigation: Navigation): void {
  navigation.navigate('ClockReason', {
    type,
    state,
    // The page answers with bare text, which is wrapped in the `temp` field that reasonDataDone
    // takes.
    reasonCallback: (temp) => punch.reasonDataDone({ temp }),
    reScanCallback: punch.reasonClose,
  });
  cancelOnReturn(punch, navigation);
}

/**
 * What to open for each thing that can be missing. Both Bluetooth and nearby devices lead to
 * openBluetooth. Another kind of Lack needs an entry here, because the confirm button calls
 * whatever is found under it.
 */
const turnOn = { gps: openGPS, wifi: openWifi, bluetooth: openBluetooth, nearbyDevices: openBluetooth };

/**
 * Opens the questions that don't follow from a step of the punch, so the parent has to ask for
 * them.
 */
export interface QuestionsHandle {
  /** The last punch was only just made. */
  cannotClock(): void;
  /** Location, Wi-Fi or Bluetooth is off. */
  turnOn(lack: Lack): void;
  /** The person wants to go while a punch is being sent. */
  leaving(): void;
}

interface Props {
  ref?: Ref<QuestionsHandle>;
  punch: PunchFlow;
  step: PunchStep;
  navigation: Navigation;
  /**
   * Called when the person confirms leaving during sending, and also from the camera permission
   * dialog's way back.
   */
  leave: () => void;
  /** What asks for every reason. Without it a dialog does, or a page for those that the back end words itself. */
  Reason?: ComponentType<ReasonProps>;
}

/** All that the person may be asked or told between the press and the outcome. */
export function PunchQuestions({ ref, punch, step, navigation, leave, Reason }: Props) {
  const cannotClock = useRef<ModalHandle>(null);
  const settings = useRef<ModalHandle>(null);
  // Starts with 'gps' only so that promptFor has a valid kind to word before the dialog is first
  // opened.
  const [lack, setLack] = useState<Lack>('gps');
  const leaving = useRef<ModalHandle>(null);
  const late = useRef<ModalHandle>(null);
  const face = useRef<ModalHandle>(null);
  const phone = useRef<ModalHandle>(null);
  /** The question stays open while the search goes on. */
  const oldPhoneModel = useRef('');
  const camera = useRef<ModalHandle>(null);
  useImperativeHandle(ref, () => ({
    cannotClock: () => cannotClock.current?.open(),
    // One dialog serves all kinds of lack, so the kind is set along with the opening, and text and
    // button follow from it.
    turnOn: (one) => {
      setLack(one);
      settings.current?.open();
    },
    leaving: () => leaving.current?.open(),
  }));

  // Runs once per step object, as steps are compared by identity. A `Reason` component created
  // anew in each render of the parent would also trigger it and open the camera or scanner again,
  // so its identity must stay the same.
  useEffect(() => {
    if (step.is === 'camera') openCamera(step.request, punch, navigation);
    if (step.is === 'code') openScanner(punch, navigation);
    // The reason modal's `request` uses the opposite condition, so a reason is asked for in one
    // place. Without `Reason`, state '2' opens the page and any state outside '1' to '3' the
    // dialog; with `Reason`, the modal takes them all. Change both conditions together.
    if (step.is === 'reason' && !Reason && hasOwnPage(step.request))
      openReason(step.request, punch, navigation);
    if (step.is === 'enrolFace') face.current?.open();
    if (step.is === 'allowCamera') camera.current?.open();
    if (step.is === 'otherPhone') {
      // Copied out of the step, because changePhone may run when the current step no longer has a
      // model.
      oldPhoneModel.current = step.model;
      phone.current?.open();
    }
    // The question about leaving makes sense only during sending, so it goes as soon as the step
    // is another one.
    if (step.is !== 'sending') leaving.current?.close();
  }, [step, punch, navigation, Reason]);

  // Leads from the missing face to the page that collects it. The dialog closes first, so it
  // doesn't lie over what comes next.
  const enrolFace = async () => {
    face.current?.close();
    // A check that fails counts as no permission. The person then gets the camera dialog instead
    // of a page that couldn't show a picture.
    if (!(await checkCameraPermission().catch(() => false))) return camera.current?.open();
    openPage({ component: 'CollectFace' }, 'CollectFace');
  };
  // Serves as the dialog's refusal and as the callback of the device change page. Either way the
  // question closes and the search starts afresh.
  const keepPhone = () => {
    phone.current?.close();
    punch.rescan();
  };
  // Leaves the dialog open beneath the new page. It closes when that page calls keepPhone.
  const changePhone = () =>
    navigation.navigate('DeviceChangeView', {
      callBack: keepPhone,
      oldPhoneModel: oldPhoneModel.current,
    });
  const ReasonModal = Reason ?? FieldReasonModal;
  const off = promptFor(lack);
  const photo = promptFor('camera');
  return (
    <>
      <ReasonModal
        closeCallback={punch.reasonClose}
        matchOverTimeCallBack={() => {
          // The open request for a reason is ended before the notice appears, so the punch doesn't
          // go on waiting for an answer while the person reads it.
          punch.reasonClose();
          late.current?.open();
        }}
        navigation={navigation}
        onGetData={punch.reasonDataDone}
        request={step.is === 'reason' && (Reason || !hasOwnPage(step.request)) ? step.request : undefined}
      />
      {/* Whoever goes on tapping the punch button must not hit the answer. */}
      <Dialog
        cancel={{ title: t('mobile.module.common.no'), onPress: punch.cancel }}
        confirm={{ title: t('mobile.module.common.yes'), onPress: punch.punchAgain }}
        message={step.is === 'question' && step.text}
        position="bottom"
        visible={step.is === 'question'}
      />
      <Dialog
        confirm={{ title: t('mobile.module.common.ok'), onPress: () => late.current?.close() }}
        message={t('mobile.module.clock.matchOvertime')}
        ref={late}
      />
      <Dialog
        confirm={{ title: t('mobile.module.common.ok'), onPress: () => cannotClock.current?.close() }}
        message={t('mobile.module.clock.update.cannot.clock', { 0: punchWait() })}
        ref={cannotClock}
      />
      <Dialog
        confirm={{
          title: t('mobile.module.common.ok'),
          onPress: () => {
            // Closes before the settings open, so the question isn't still there when the person
            // comes back.
            settings.current?.close();
            turnOn[lack]();
          },
        }}
        message={t(off.message)}
        onDismiss={() => settings.current?.close()}
        ref={settings}
        title={t(off.title)}
      />
      <Dialog
        cancel={{ title: t('mobile.module.common.no'), onPress: () => leaving.current?.close() }}
        confirm={{ title: t('mobile.module.common.yes'), onPress: leave }}
        message={t('mobile.module.clock.canback.alert')}
        ref={leaving}
      />
      <Dialog
        cancel={{ onPress: () => face.current?.close() }}
        confirm={{ title: t('mobile.module.clock.facedetect.create'), onPress: enrolFace }}
        message={t('mobile.module.clock.facedetect.nofacetext')}
        ref={face}
      />
      <Dialog
        cancel={{ title: t('mobile.module.common.cancel'), onPress: keepPhone }}
        confirm={{ title: t('mobile.module.common.confirm'), onPress: changePhone }}
        message={t('mobile.module.device.change.modal.message')}
        ref={phone}
        title={t('mobile.module.device.change.modal.title')}
      />
      <Dialog
        cancel={{ title: t('mobile.module.clock.homeback'), onPress: leave }}
        confirm={{ title: t('mobile.module.clock.getit'), onPress: () => camera.current?.close() }}
        message={t(photo.message)}
        ref={camera}
        stacked
        title={t(photo.title)}
      />
    </>
  );
}
