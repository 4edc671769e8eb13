import { t } from '@/core/i18n';
import { type SignAction, systemParameter } from '@/forms/common';
import { isRecordKnown, knownRecord, soonOr } from '@/login';
import '../texts';

interface Action {
  signType: 'A' | 'R' | 'F';
  /** Text keys. */
  label: string;
  title: string;
  /** The system parameter that asks for a comment. */
  commentRule: string;
}

export const actions: Record<SignAction, Action> = {
  agree: {
    signType: 'A',
    label: 'mobile.module.common.agree',
    title: 'mobile.module.detail.approval.addvice',
    commentRule: 'IsNeedApproveComment',
  },
  reject: {
    signType: 'R',
    label: 'mobile.module.common.reject',
    title: 'mobile.module.detail.reject.addvice',
    commentRule: 'IsNeedRejectComment',
  },
  refuse: {
    signType: 'F',
    label: 'mobile.module.common.refuse',
    title: 'mobile.module.detail.refuse.addvice',
    commentRule: 'IsNeedRefuseComment',
  },
};

/**
 * Waits a moment for the company's parameters, which tell whether a comment is needed. False: they may still come. A
 * back end that refuses them or has none is done without.
 */
export const knowsRules = () =>
  soonOr(
    knownRecord('parameters').then(
      () => true,
      () => false,
    ),
    false,
  );

export const needsComment = (action: SignAction): boolean =>
  systemParameter(actions[action].commentRule) === 'Y';

export function commentProblem(
  action: SignAction,
  comment: string,
  isRuleKnown: boolean,
): string | undefined {
  // Until the rule is known, only a decision with a comment is right whatever the company wants.
  const isWanted = needsComment(action) || !(isRuleKnown || isRecordKnown('parameters'));
  return isWanted && comment.trim() === '' ? t('mobile.module.verify.comment.hint') : undefined;
}
