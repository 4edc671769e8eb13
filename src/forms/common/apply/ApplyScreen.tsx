// biome-ignore-all lint/correctness/noComponentHookFactories: called once for each table, never while rendering
import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { type Call, useLatest } from '@/core/latest';
import type { Outcome } from '@/core/outcome';
import type { Navigation } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { type Skin, SkinContext } from '@/ui/forms/skin';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Screen } from '@/ui/layout/Screen';
import { inform } from '@/ui/overlays/confirm';
import { showMessage } from '@/ui/overlays/message';
import { type Check, firstProblem } from './checks';
import { type Change, type Form, useForm, useValues } from './Form';
import { type Block, FormRows } from './FormRows';
import { type Wording, word } from './Row';
import '../texts';

export interface Submission<V> {
  /** In their order; the first that fails is shown. */
  checks: readonly Check<V>[];
  send(values: V): Promise<Outcome>;
  success: Wording<V>;
  /** The key of what is said after a lost answer, where My forms is not the place to look. */
  unknown?: string;
  /** Other screens learn of the new form here; the badges are refreshed anyway. */
  onTaken?(values: V): void;
}

export interface Application<V, Loaded = undefined> extends Submission<V> {
  title: string;
  /** The keys of the paragraphs behind the header's help button. */
  help?: readonly string[];
  /** What the form can't be filled in without. Option lists belong to their rows. */
  load?(call: Call): Promise<Loaded>;
  start(loaded: Loaded): V;
  blocks: readonly Block<V>[];
  change?: Change<V>;
  /** The submit button is disabled until this holds. */
  isComplete?(values: V): boolean;
}

interface SubmitBarProps<V> {
  form: Form<V>;
  submission: Submission<V>;
  leave(): void;
  above?: ReactNode;
  disabled?: boolean;
}

export function SubmitBar<V>({ form, submission, leave, above, disabled }: SubmitBarProps<V>) {
  const { submit, isSubmitting } = useSubmit();
  const press = () => {
    const { values } = form;
    const problem = firstProblem(submission.checks, values);
    if (problem) return showMessage('error', problem);
    Keyboard.dismiss();
    return submit(() => submission.send(values), {
      success: word(submission.success, values),
      unknown: t(submission.unknown ?? 'mobile.apply.unknown'),
      onTaken() {
        emit('REFRESH_CORNER_EVENT', true);
        submission.onTaken?.(values);
      },
      leave,
    });
  };
  return (
    <ActionBar above={above}>
      <Button
        busy={isSubmitting}
        disabled={disabled}
        onPress={press}
        title={t('mobile.module.common.submit')}
      />
    </ActionBar>
  );
}

interface Props<V, Loaded> {
  application: Application<V, Loaded>;
  skin: Skin;
  navigation: Navigation;
}

const headerOf = (skin: Skin) => (skin === 'newer' ? 'large' : 'regular');

function OpenForm<V, Loaded>({
  application,
  skin,
  navigation,
  loaded,
}: Props<V, Loaded> & { loaded: Loaded }) {
  const form = useForm(() => application.start(loaded), application.change);
  const title = t(application.title);
  const isComplete = useValues(form, (values) => application.isComplete?.(values) ?? true);
  const { help } = application;
  const goBack = () => navigation.goBack();
  const showHelp = () => inform({ title, message: help?.map((key) => t(key)).join('\n\n') });
  return (
    <SkinContext value={skin}>
      <Screen
        actions={help && [{ title: t('mobile.apply.help'), icon: 'info', onPress: showHelp }]}
        footer={<SubmitBar disabled={!isComplete} form={form} leave={goBack} submission={application} />}
        onBack={goBack}
        title={title}
        variant={headerOf(skin)}
      >
        <FormRows blocks={application.blocks} form={form} />
      </Screen>
    </SkinContext>
  );
}

/** The whole screen of an application that is described as data. */
export function ApplyScreen<V, Loaded>(props: Props<V, Loaded>) {
  const { load, title } = props.application;
  const state = useLatest(load && title, { load: async (_, call) => ({ loaded: await load!(call) }) });
  if (load && !state.data)
    return (
      <Screen
        onBack={() => props.navigation.goBack()}
        state={state}
        title={t(title)}
        variant={headerOf(props.skin)}
      />
    );
  return <OpenForm {...props} loaded={state.data?.loaded as Loaded} />;
}

/** The screen for a route. It has the given skin, unless it is opened with the parameter `skin`. */
export const applyScreen = <V, Loaded>(application: Application<V, Loaded>, skin: Skin = 'newer') =>
  function ApplicationScreen(props: { navigation: Navigation; route: { params?: ApplyParams } }) {
    return (
      <ApplyScreen
        application={application}
        navigation={props.navigation}
        skin={props.route.params?.skin ?? skin}
      />
    );
  };

export interface ApplyParams {
  skin?: Skin;
}
