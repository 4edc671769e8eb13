/*
 * Lists the features that can be opened by a voice shortcut and shows for each the phrase that is
 * set, or a tag that invites adding one. Loading narrows the fixed list to the modules that the
 * person may use, asks the phone for each phrase and translates the texts. Tapping a row opens the
 * phone's own shortcut screen, and once that call resolves the list is loaded again, because a
 * phrase may have been added, changed or removed there.
 */
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { checkPermissionOfModule } from '@/core/session/permissions';
import { isShortCutsExist, openShortCuts } from '@/host/shortcuts';
import type { Shortcut } from '@/host/shortcuts/types';
import { Tag } from '@/ui/controls/Tag';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { showMessage } from '@/ui/overlays/message';
import '../icons';
import '../texts';

/**
 * `name`, `keywords` and `funcTitle` are keys of texts, not the texts themselves; `offered`
 * translates them. `module` decides whether a person gets the row. `identifier` is what the phone
 * is asked about and what it is given on opening, so a changed one would no longer match a
 * shortcut that was saved under the old one.
 */
const features = [
  {
    module: AppConfig.moduleList.mobileCheckIn,
    identifier: 'com.zarnworks.punch',
    icon: 'sc_punch',
    name: 'mobile.module.clock.clock',
    keywords: 'mobile.module.mine.shortcuts.keywords.punch',
    funcTitle: 'mobile.module.mine.shortcuts.functitle.punch',
  },
  {
    module: AppConfig.moduleList.checkinSummary,
    identifier: 'com.zarnworks.summary',
    icon: 'sc_summary',
    name: 'mobile.module.mine.shortcuts.name.summary',
    keywords: 'mobile.module.mine.shortcuts.keywords.summary',
    funcTitle: 'mobile.module.mine.shortcuts.functitle.summary',
  },
  {
    module: AppConfig.moduleList.myAbnormalList,
    identifier: 'com.zarnworks.exception',
    icon: 'sc_exception',
    name: 'mobile.module.mine.shortcuts.name.exception',
    keywords: 'mobile.module.mine.shortcuts.keywords.exception',
    funcTitle: 'mobile.module.mine.shortcuts.functitle.exception',
  },
];

/**
 * Features without permission are dropped before the phone is asked about them. The questions run
 * side by side, yet the rows keep the order of `features`. If one question rejects, the whole load
 * does. The texts are translated here, so they are in the language at the time of loading.
 */
const offered = () =>
  Promise.all(
    features
      .filter(({ module }) => checkPermissionOfModule(module))
      .map(async ({ identifier, icon, name, keywords, funcTitle }) => ({
        icon,
        shortcut: { identifier, name: t(name), keywords: t(keywords), funcTitle: t(funcTitle) },
        phrase: await isShortCutsExist(identifier),
      })),
  );

export default function ShortCuts({ navigation }: ScreenProps<'ShortCuts' | 'ShortCutsNewUI'>) {
  const entries = useLatest('shortcuts', { load: offered });
  // Both handlers are passed to one `then`, so the message appears only when opening the shortcut
  // fails, and not for an error while the list is loaded again.
  const open = (shortcut: Shortcut) =>
    openShortCuts(shortcut).then(
      () => entries.reload(),
      () => showMessage('error', t('mobile.module.mine.shortcuts.failed')),
    );
  // A row shows either the tag or the phrase in quotes, depending on whether there is a phrase. An
  // empty phrase counts as none.
  return (
    <Screen onBack={navigation.goBack} state={entries} title={t('mobile.module.mine.shortcuts.itemname')}>
      {(list) => (
        <Section note={t('mobile.module.mine.shortcuts.hint')}>
          {list.map(({ icon, shortcut, phrase }) => (
            <ListRow
              end={!phrase && <Tag text={t('mobile.module.mine.shortcuts.gotoadd')} tone="success" />}
              icon={icon}
              key={shortcut.identifier}
              onPress={() => open(shortcut)}
              subtitle={shortcut.funcTitle}
              title={shortcut.name}
              value={phrase && `“${phrase}”`}
            />
          ))}
        </Section>
      )}
    </Screen>
  );
}
