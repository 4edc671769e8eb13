import { post, RequestError, type UrlBuilder } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { session } from '@/core/session';
import type { PickedImage } from '@/host/images/types';

/** Goes back to the back end as it came. */
export type AttachmentId = string | number | object;

/** `index` is the image's position: a text when it goes up as it is added, a number when it goes up at submit. */
export type Upload<Id = AttachmentId> = (image: PickedImage, index: string | number) => Promise<Id>;

async function send(url: UrlBuilder, body: object): Promise<AttachmentId> {
  const id = await post<AttachmentId | false | null>(url, body);
  if (!id || (typeof id === 'object' && Object.keys(id).length === 0)) throw new RequestError();
  return id;
}

const to =
  (url: () => UrlBuilder, more?: object): Upload =>
  ({ data }, index) =>
    send(url(), { sessionId: session.loginResponseData?.SessionId, index, base64FileString: data, ...more });

const api = to(() => UrlCatalog.SaveAttachment());
const gatewayBare: Upload = ({ data }) =>
  send(UrlCatalog.uploadAttachmentVornel(), { base64FileString: data });

export const uploads = {
  api,
  /** With further fields, such as `IsUseNewWorkflow`. */
  apiWith: (more: object) => to(() => UrlCatalog.SaveAttachment(), more),
  cloud: to(() => UrlCatalog.SaveAttachmentForUrlCloud()),
  /** The HR and subsidy forms; the answer is the stored file's name. */
  gateway: to(() => UrlCatalog.postAttachFileName()),
  gatewayBare,
  /**
   * A sign-off needs an id of its own for each of its work items. What has arrived counts at the next try, so a screen
   * makes one of these and stays with it.
   */
  perWorkItem(count: number): Upload<AttachmentId[]> {
    const arrived = new WeakMap<PickedImage, AttachmentId[]>();
    let atOnce = 3;
    return async (image, index) => {
      const ids = arrived.get(image) ?? [];
      arrived.set(image, ids);
      while (ids.length < Math.max(1, count)) {
        const missing = Math.max(1, count) - ids.length;
        let failure: unknown;
        const send = () =>
          api(image, index).then(
            (id) => ids.push(id),
            (error) => {
              failure = error;
            },
          );
        await Promise.all(Array.from({ length: Math.min(atOnce, missing) }, send));
        if (failure === undefined) continue;
        // On a weak line several would time out together again.
        atOnce = 1;
        throw failure;
      }
      return ids;
    };
  },
  /** Adds the image to a form that has been submitted already. */
  toForm: (ProcessId: string) => to(() => UrlCatalog.SaveFormDetailAttachment(), { ProcessId }),
};
