/*
 * Lets a person choose which way to punch is the default for the present company, and keeps that
 * choice in the local store. The name of the route decides between two layouts, which differ in
 * where the offered types come from and in whether the first of them is marked beforehand. The
 * offered types load through `useLatest`, which also gives `Screen` its state, while the stored
 * choice is read directly. Tapping a row only changes the mark; the button does the saving.
 */
import { useState } from 'react';
import { getCompanyCode } from '@/core/common';
import { LocalStore, writeCopy } from '@/core/db';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf } from '@/core/read';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { type PunchType, punchTypeTitle } from '@/punch/core';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import '../texts';

/** The older layout asks for the person's own ways to punch; the newer one takes the company's. */
async function offeredTypes(isOlder: boolean, tag: string) {
  const query = { personId: session.loginResponseData?.PersonID };
  // Only the older layout makes a request. The other reads what the session already holds, and
  // offers an empty list when the company's data has none.
  const codes = isOlder
    ? fieldsOf(await get(UrlCatalog.getAttendancePunchConfig(query), tag)).texts('punchType')
    : (session.companyResponseData?.attendance ?? []);
  // Returning an empty array drops a code, so one without a title gets no row: two codes of which
  // one has a title give a list of one.
  return codes.flatMap((code) => {
    // The cast only satisfies the compiler, as the codes are plain texts here. The check of the
    // title below is what keeps out those that the app has no name for.
    const title = punchTypeTitle(code as PunchType);
    return title ? [{ code, title }] : [];
  });
}

export default function DefaultPunchSetting({
  navigation,
  route,
}: ScreenProps<'DefaultPunchSetting' | 'DefaultPunchSettingNewUI'>) {
  const isOlder = route.name === 'DefaultPunchSetting';
  const companycode = getCompanyCode();
  // `isOlder` is the key of the load and is also handed to it as `older`, so the loader works with
  // the value that it was started for.
  const offered = useLatest(isOlder, { load: (older, { tag }) => offeredTypes(older, tag) });
  // Read once, on the first render. The last record for this company counts, should there be
  // several; with none, the choice starts undefined.
  const [chosen, choose] = useState(
    () => LocalStore.where('DefaultClockType', { companycode }).at(-1)?.clockType,
  );
  // A tapped or stored choice comes first. Without one, the older layout marks the first offered
  // type, which saving then stores although nobody tapped it; the newer layout marks nothing.
  const clockType = chosen ?? (isOlder ? offered.data?.[0]?.code : undefined);
  const save = () => {
    const isKept = writeCopy((tx) => {
      // With nothing marked, as in the newer layout before a first choice, the stored records stay
      // as they are.
      if (!clockType) return;
      // Removing the company's records before adding the new one leaves it with a single choice.
      // Those of other companies are not matched and remain.
      tx.delete(LocalStore.where('DefaultClockType', { companycode }));
      tx.create('DefaultClockType', { companycode, clockType });
    });
    // A write that failed leaves the person here, with the choice still marked.
    if (isKept) navigation.goBack();
  };
  return (
    <Screen
      footer={
        <ActionBar>
          <Button onPress={save} title={t('mobile.module.common.ok')} />
        </ActionBar>
      }
      onBack={navigation.goBack}
      state={offered}
      title={t('mobile.module.mine.contact.defaultpunchmethod')}
    >
      {(types) => (
        <Section title={t('mobile.module.mine.contact.selectdefaultpunchmethod')}>
          {types.map(({ code, title }) => (
            <ListRow
              checked={code === clockType}
              key={code}
              mark="radio"
              onPress={() => choose(code)}
              title={title}
            />
          ))}
        </Section>
      )}
    </Screen>
  );
}
