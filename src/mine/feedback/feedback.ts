/*
 * Builds the bodies of three kinds of submission and posts them to one address. The builders read
 * the session when they are called and share the same sender fields, so a body carries the
 * `companyCode` that sending checks first. A caller builds a body, then hands it over together
 * with the text to show on a refusal. Whether the post succeeds or rejects, the answer comes back
 * as an `Outcome`.
 */
import { getCompanyCode } from '@/core/common';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { accepted, type Outcome, outcomeOfFailure, refused } from '@/core/outcome';
import { session } from '@/core/session';
import type { PickedImage } from '@/host/images/types';
import { everything } from '@/ui/forms/textLimit';

export interface Feedback {
  /** As the person read it. */
  type: string;
  text: string;
  /** Recommendation, 0 to 10. */
  nps: number;
  /** Satisfaction, 0 to 5. */
  rating: number;
  /**
   * Their order decides the file names; an empty list leaves `fileList` out of the body.
   */
  images: readonly PickedImage[];
}

/**
 * Without a login, the id and the name are undefined. An empty `EmpName` also gives way to the
 * English name.
 */
function sender() {
  const { EmpID, EmpName, EnglishName } = session.loginResponseData?.userInfo ?? {};
  return { companyCode: getCompanyCode(), staffId: EmpID, userName: EmpName || EnglishName };
}

export function feedbackBody({ type, text, nps, rating, images }: Feedback, now = Date.now()) {
  const { areaCode, userInfo } = session.loginResponseData ?? {};
  // Counting up from `now` keeps names apart within one body: at 1000, a PNG and a JPEG become
  // `1000.png` and `1001.jpeg`.
  const fileList = images.map(({ data, mime }, at) => ({
    filename: `${now + at}.${mime.split('/').at(-1)}`,
    base64Str: data,
  }));
  // Spreading a falsy value adds nothing, so `phoneNum` is absent unless both the area code and
  // the number are there.
  return {
    summary: `${type}-推荐值${nps}-满意度${rating}`,
    description: text,
    rating,
    nps,
    ...sender(),
    ...(areaCode && userInfo?.phoneNumber && { phoneNum: areaCode + userInfo.phoneNumber }),
    ...(fileList.length > 0 && { fileList }),
  };
}

/** The older page sends its scores as texts. */
export const ratingBody = ({ text, nps, rating }: Pick<Feedback, 'text' | 'nps' | 'rating'>) => ({
  summary: `移动用户反馈-评价${rating}-推荐值${nps}`,
  description: text,
  rating: String(rating),
  nps: String(nps),
  ...sender(),
});

/**
 * The summary is cut, while the description keeps the whole text. Unlike `feedbackBody`, this
 * sends the number without its area code, and as an empty text where there is none.
 */
export const complaintBody = (text: string) => ({
  summary: `投诉建议 - ${everything.cut(text, 100)}`,
  description: text,
  ...sender(),
  phoneNum: session.loginResponseData?.userInfo?.phoneNumber ?? '',
  type: 'suggestion',
});

/** The issue tracker's own errors mean nothing to people, so every refusal reads `failure`. */
export async function sendFeedback(body: { companyCode: string }, failure: string): Promise<Outcome> {
  // Checked before the post, so no request goes out without a company; this text isn't replaced by
  // `failure`.
  if (!body.companyCode) return refused('Company Code Error !');
  return post(UrlCatalog.submitAppFeedback(), body, 'submitAppFeedback').then(
    () => accepted(),
    (error): Outcome => {
      // A refusal without a text, and any outcome other than a refusal, passes through unchanged.
      const outcome = outcomeOfFailure(error);
      return outcome.is === 'refused' && outcome.text ? refused(failure) : outcome;
    },
  );
}
