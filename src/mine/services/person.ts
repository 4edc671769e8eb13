/*
 * Serves and changes the record of the signed-in person, which lives in
 * `session.loginResponseData`. `usePerson` reads it at each render and listens for the events that
 * announce a change. `changePhoto` uploads the picture, writes the new address into that same
 * record and into the stored `User` rows, then emits `updateActorCallBack`, one of the events that
 * `usePerson` listens for. As the record is changed in place, React can't notice by itself, so a
 * change made here has to be followed by such an event.
 */
import { useEffect, useReducer } from 'react';
import { AppConfig } from '@/core/config';
import { LocalStore, writeCopy } from '@/core/db';
import { Disposer } from '@/core/disposer';
import { emit, on } from '@/core/events';
import { t } from '@/core/i18n';
import { post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf, readText } from '@/core/read';
import { session, type UserInfo } from '@/core/session';
import { isOn } from './company';
import '../texts';

/** English names for people who read English, else the Chinese one; whichever there is. */
export function nameOf({ EmpName, EnglishName, LoginName }: UserInfo): string {
  // The order is the preference, and `find(Boolean)` skips empty names as well as absent ones. In
  // 'EN-US', an `EnglishName` of '' and an `EmpName` of 'Li' give 'Li'. With neither, the login
  // name is taken, and '' as the last resort.
  const names = AppConfig.appLanguage === 'EN-US' ? [EnglishName, EmpName] : [EmpName, EnglishName];
  return names.find(Boolean) ?? LoginName ?? '';
}

/** The signed-in person; renders again when the record changes. */
export function usePerson(): UserInfo {
  // The count itself is not read. Raising it gives React a new state, so that the component
  // renders and reads the session afresh.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    const all = new Disposer();
    for (const event of [
      'changeLanguage',
      'switchTenant',
      'EMPLOYEE_KNOWN',
      'updateActorCallBack',
    ] as const) {
      all.add(on(event, redraw));
    }
    // Drops the listeners when the component goes, so that no event redraws one that is no longer
    // mounted.
    return () => all.dispose();
  }, []);
  // Without a record this is a new empty object at each render, so an effect that depends on it
  // would run each time.
  return session.loginResponseData?.userInfo ?? {};
}

async function upload(base64: string, personId: string): Promise<string> {
  const tag = 'UplaodEmployeeHeadImage';
  // The two addresses differ in both directions. This one takes no person's id and answers with an
  // object that holds `url`; the other needs the id, and its answer is itself read as the text of
  // the address.
  if (isOn('whetherUseNewPermissions')) {
    return fieldsOf(await post(UrlCatalog.UploadHeadImageApp(), { base64FileString: base64 }, tag)).text(
      'url',
    );
  }
  const body = { personId, base64Data: base64, isOpenShared: true };
  return readText(await post(UrlCatalog.UplaodEmployeeHeadImage(), body, tag));
}

/**
 * Resolves without doing anything when nobody is signed in. The upload comes first, so if it
 * fails, the session and the stored rows keep the photo they had.
 */
export async function changePhoto(base64: string): Promise<void> {
  // Held across the upload, so the address goes to the record and the rows of the person who began
  // it, even if the session gets another login meanwhile.
  const login = session.loginResponseData;
  if (!login) return;
  const address = await upload(base64, login.PersonID);
  // An empty address counts as a failure; it would otherwise replace the present photo in the
  // session and the store.
  if (!address) throw new RequestError({ text: t('mobile.module.mine.account.changefailed') });
  if (login.userInfo) login.userInfo.HeadImgUrl = address;
  writeCopy((tx) => {
    for (const user of LocalStore.where('User', { user_id: login.UserID }))
      tx.update(user, { head_url: address });
  });
  // Comes after the session is changed, because listeners such as `usePerson` read the address
  // from there.
  emit('updateActorCallBack', address);
}
