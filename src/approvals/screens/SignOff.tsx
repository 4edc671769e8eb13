/*
 * Signs off one form, or several of its child forms, with the action and look that the route name
 * picks. A plan built once from the route parameters is shared by the display, the checks, the
 * request and `decide`, while the comment, the overtime changes and the attachments are gathered
 * as state beside it. Pressing the button runs `send` through `useSubmit`: it waits for the
 * comment rules, checks the input, collects attachment ids and recomputed hours, and only then
 * builds the request and sends the decision.
 */
import { useState } from 'react';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { listNames } from '@/core/listNames';
import { beforeSending, refused } from '@/core/outcome';
import type { ScreenProps } from '@/core/routes';
import { kindName } from '@/forms/common';
import { AttachmentList, uploads, useAttachments } from '@/forms/common/attachments';
import { knownParameters } from '@/login';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { FormSection } from '@/ui/forms/FormSection';
import { SkinContext } from '@/ui/forms/skin';
import { TextAreaCard } from '@/ui/forms/textAreas';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { OvertimeSection } from '../components/OvertimeSection';
import { actions, commentProblem, commentRules, needsComment } from '../services/actions';
import { decide } from '../services/decide';
import {
  breaksProblem,
  type OvertimeChanges,
  overtimeChoicesOf,
  recomputeHours,
} from '../services/overtimeChoices';
import { planSignOff, type SignOffPlan } from '../services/signOffPlan';
import { signOffRequest } from '../services/signOffRequest';
import '../texts';

/**
 * The keys double as the route names this screen accepts, so a new route needs an entry here
 * before `SignOff` can look up its action and skin.
 */
const variants = {
  ApproveUi: { action: 'agree', skin: 'older' },
  ApproveUiNewUI: { action: 'agree', skin: 'newer' },
  RejectUi: { action: 'reject', skin: 'older' },
  RejectUiNewUI: { action: 'reject', skin: 'newer' },
  RefuseUi: { action: 'refuse', skin: 'older' },
} as const;

/** Names what is about to be signed. */
function Subject({ plan: { detail, items } }: { plan: SignOffPlan }) {
  // With 2 of 5 children chosen the row shows count 2 and total 5. A form with one child or none
  // shows no count.
  const total = detail.children.length;
  // An item whose child is absent or nameless falls back to the name in the form's head. The `Set`
  // then lists a repeated name once.
  const names = listNames([...new Set(items.map(({ child }) => child?.name || detail.head.name))]);
  return (
    <Section>
      <ListRow
        subtitle={[names, detail.head.number].filter(Boolean).join(' · ')}
        title={kindName(detail)}
        value={total > 1 ? t('mobile.approvals.sign.children', { count: items.length, total }) : undefined}
      />
    </Section>
  );
}

/** Agrees to, rejects or refuses one form, or the chosen child forms of one. */
export default function SignOff({ navigation, route: { name, params } }: ScreenProps<keyof typeof variants>) {
  const { action, skin } = variants[name];
  // Kept as state so that the object stays the same across renders: `decide` compares plans by
  // identity to recognise a repeat of a lost submission, and a rebuilt plan would count as a
  // different decision.
  const [plan] = useState(() => planSignOff(params, action));
  const [comment, setComment] = useState('');
  const [changes, setChanges] = useState<OvertimeChanges>({});
  const [upload] = useState(() => uploads.perWorkItem(plan.items.length));
  const photos = useAttachments({ limit: plan.attachmentLimit, upload });
  const { submit, isSubmitting } = useSubmit();
  // Asked for as the page opens, so that the press seldom has to wait.
  useLatest('parameters', { load: knownParameters });

  async function send() {
    // Must come before `commentProblem`, which reads the company's parameters as they stand at
    // that moment.
    await commentRules();
    const problem =
      plan.items.length === 0
        ? t('mobile.forms.detail.notwaiting')
        : (commentProblem(action, comment) ?? breaksProblem(plan, changes));
    if (problem) return refused(problem);
    // Both run at once, after the checks have passed. If either fails, `send` ends before the
    // `try`, so no decision goes out and no refresh event is emitted.
    const [files, hours] = await Promise.all([photos.ids(), beforeSending(recomputeHours(plan, changes))]);
    const request = signOffRequest(plan, { comment, changes, hours, files });
    try {
      // The `await` matters: without it `finally` would emit the refresh while the decision is
      // still under way.
      return await decide(plan, request, { reload: params.reload, leave: navigation.goBack });
    } finally {
      // Also after a failure: the answer may have been lost, or somebody else was quicker.
      emit('REFRESH_CORNER_EVENT', true);
    }
  }

  const confirm = {
    title: t('mobile.module.common.ok'),
    onPress: () =>
      submit(send, {
        success: t('mobile.module.verify.messge.success'),
        unknown: t('mobile.approvals.sign.unknown'),
        onTaken: () => params.callback(),
        onUnknown: () => void params.reload(),
      }),
  };

  return (
    <SkinContext value={skin}>
      <Screen
        footer={
          <ActionBar>
            <Button {...confirm} busy={isSubmitting} />
          </ActionBar>
        }
        onBack={() => navigation.goBack()}
        title={t(actions[action].title)}
        variant={skin === 'newer' ? 'large' : 'regular'}
      >
        <Subject plan={plan} />
        {plan.agreesToOvertime && !plan.isCombination && (
          <OvertimeSection changes={changes} choices={overtimeChoicesOf(plan)} onChange={setChanges} />
        )}
        <FormSection>
          <TextAreaCard
            isRequired={needsComment(action)}
            onChangeText={setComment}
            placeholder={t('mobile.module.verify.comment.hint')}
            textValue={comment}
            title={t('mobile.module.verify.comment')}
          />
          <AttachmentList attachments={photos} />
        </FormSection>
      </Screen>
    </SkinContext>
  );
}
