import { t } from '@/core/i18n';
import { type SignAction, systemParameter } from '@/forms/common';
import { isRecordKnown, knownParameters, soonOr } from '@/login';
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

/** The company's parameters tell it. Nobody's decision waits for them for long. */
export const commentRules = () => soonOr(knownParameters(), undefined);

export const needsComment = (action: SignAction): boolean =>
  systemParameter(actions[action].commentRule) === 'Y';

export function commentProblem(action: SignAction, comment: string): string | undefined {
  // Nobody is kept from agreeing while the rule isn't known. Whoever sends a form back has a reason to give.
  const isWanted = needsComment(action) || (action !== 'agree' && !isRecordKnown('parameters'));
  return isWanted && comment.trim() === '' ? t('mobile.module.verify.comment.hint') : undefined;
}
