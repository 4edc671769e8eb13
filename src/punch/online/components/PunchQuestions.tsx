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
import {
  ConfirmActionModal,
  ConfirmCancelModal,
  ConfirmModal,
  MessageConfirmModal,
  TwoButtonModal,
} from '@/ui/overlays/dialogs';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { openPage } from '../services/openPage';
import { FieldReasonModal, type ReasonProps } from './FieldReasonModal';
import type { Lack } from './PunchStatusView';

const cameras = {
  photo: 'ClockCamera',
  face: 'ClockCameraVeriFace',
  landmarks: 'ClockCameraFaceLandmarker',
} as const;

function openCamera({ camera, params }: CaptureRequest, punch: PunchFlow, navigation: Navigation): void {
  navigation.navigate(cameras[camera], {
    ...params,
    pictureCallback: (picture, passed, verifiedOffline) =>
      punch.captured({ picture, passed, verifiedOffline }),
    rescanCallBack: punch.cancel,
    cancelCallBack: punch.cancel,
  });
  cancelOnReturn(punch, navigation);
}

/** A page whose code could not be loaded doesn't answer. */
function cancelOnReturn(punch: PunchFlow, navigation: Navigation): void {
  const { is } = punch.getState().step;
  const stop = navigation.addListener('focus', () => {
    stop();
    if (punch.getState().step.is === is) punch.cancel();
  });
}

function openScanner(punch: PunchFlow, navigation: Navigation): void {
  navigation.navigate('ClockScanQR', { codeCallback: punch.scanned, cancelCallBack: punch.cancel });
  cancelOnReturn(punch, navigation);
}

/** Some back ends ask for the reason of a punch by code in their own words, on a page of its own. */
const hasOwnPage = ({ state }: ReasonRequest) => ['1', '2', '3'].includes(state);

function openReason({ state }: ReasonRequest, punch: PunchFlow, navigation: Navigation): void {
  navigation.navigate('ClockReason', {
    type: 'APP_QR',
    state,
    reasonCallback: (temp) => punch.reasonDataDone({ temp }),
    reScanCallback: punch.reasonClose,
  });
  cancelOnReturn(punch, navigation);
}

const turnOn = { gps: openGPS, wifi: openWifi, bluetooth: openBluetooth };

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
  leave: () => void;
  /** What asks for the reason. */
  Reason?: ComponentType<ReasonProps>;
}

/** All that the person may be asked or told between the press and the outcome. */
export function PunchQuestions({ ref, punch, step, navigation, leave, Reason = FieldReasonModal }: Props) {
  const cannotClock = useRef<ModalHandle>(null);
  const settings = useRef<ModalHandle>(null);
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
    turnOn: (one) => {
      setLack(one);
      settings.current?.open();
    },
    leaving: () => leaving.current?.open(),
  }));

  useEffect(() => {
    if (step.is === 'camera') openCamera(step.request, punch, navigation);
    if (step.is === 'code') openScanner(punch, navigation);
    if (step.is === 'reason' && hasOwnPage(step.request)) openReason(step.request, punch, navigation);
    if (step.is === 'enrolFace') face.current?.open();
    if (step.is === 'allowCamera') camera.current?.open();
    if (step.is === 'otherPhone') {
      oldPhoneModel.current = step.model;
      phone.current?.open();
    }
    if (step.is !== 'sending') leaving.current?.close();
  }, [step, punch, navigation]);

  const enrolFace = async () => {
    face.current?.close();
    if (!(await checkCameraPermission().catch(() => false))) return camera.current?.open();
    openPage({ component: 'CollectFace' });
  };
  const keepPhone = () => {
    phone.current?.close();
    punch.rescan();
  };
  const changePhone = () =>
    navigation.navigate('DeviceChangeView', {
      callBack: keepPhone,
      oldPhoneModel: oldPhoneModel.current,
    });
  const off = promptFor(lack);
  const photo = promptFor('camera');
  return (
    <>
      <Reason
        closeCallback={punch.reasonClose}
        matchOverTimeCallBack={() => {
          punch.reasonClose();
          late.current?.open();
        }}
        navigation={navigation}
        onGetData={punch.reasonDataDone}
        request={step.is === 'reason' && !hasOwnPage(step.request) ? step.request : undefined}
      />
      <MessageConfirmModal
        buttonTitle={t('mobile.module.common.ok')}
        confirmPress={() => late.current?.close()}
        message={t('mobile.module.clock.matchOvertime')}
        ref={late}
      />
      <MessageConfirmModal
        buttonTitle={t('mobile.module.common.ok')}
        confirmPress={() => cannotClock.current?.close()}
        message={t('mobile.module.clock.update.cannot.clock', { 0: punchWait() })}
        ref={cannotClock}
      />
      <ConfirmModal
        buttonTitle={t('mobile.module.common.ok')}
        confirmPress={() => {
          settings.current?.close();
          turnOn[lack]();
        }}
        message={t(off.message)}
        ref={settings}
        title={t(off.title)}
      />
      <ConfirmCancelModal
        cancleBtnText={t('mobile.module.common.no')}
        confirmBtnText={t('mobile.module.common.yes')}
        contentDes={t('mobile.module.clock.canback.alert')}
        onCancle={() => leaving.current?.close()}
        onConfirm={leave}
        ref={leaving}
      />
      <ConfirmCancelModal
        confirmBtnText={t('mobile.module.clock.facedetect.create')}
        contentDes={t('mobile.module.clock.facedetect.nofacetext')}
        onCancle={() => face.current?.close()}
        onConfirm={enrolFace}
        ref={face}
      />
      <ConfirmActionModal
        bottomButtonPress={keepPhone}
        bottomButtonTitle={t('mobile.module.common.cancel')}
        ref={phone}
        subTitle={t('mobile.module.device.change.modal.message')}
        title={t('mobile.module.device.change.modal.title')}
        topButtonPress={changePhone}
        topButtonTitle={t('mobile.module.common.confirm')}
      />
      <TwoButtonModal
        bottomButtonPress={leave}
        bottomButtonTitle={t('mobile.module.clock.homeback')}
        ref={camera}
        subTitle={t(photo.message)}
        title={t(photo.title)}
        topButtonPress={() => camera.current?.close()}
        topButtonTitle={t('mobile.module.clock.getit')}
      />
    </>
  );
}
