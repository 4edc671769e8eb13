import { Image } from 'react-native';
import { AppConfig } from '@/core/config';
import { LocalStore } from '@/core/db';
import { get, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { asNumber, asRecord, texts } from '@/core/read/shapes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { screenSize } from '@/host/device';
import { removeStartImage, saveStartImage, startImage } from '@/host/startImage';

/** What the tenant offers for the start of the app. */
export interface Offer {
  /** 1: the logo; 2: a picture as large as the screen. */
  type: number;
  logo?: string;
  pictures: (string | undefined)[];
}

const names = { logo: AppConfig.splashimg_path_logo, full: AppConfig.splashimg_path_full };
type Kind = keyof typeof names;

/** Thousandths, as fine as it matters. */
const ratioOf = ({ width, height }: { width: number; height: number }) => Math.round((1000 * width) / height);

const imageRatio = (url: string) =>
  new Promise<number>((resolve, reject) => {
    Image.getSize(url, (width, height) => resolve(ratioOf({ width, height })), reject);
  });

/** Of two pictures the wider one, as long as it is still narrower than the screen. */
export function fittingPicture(ratios: [number, number], screen: number): 0 | 1 {
  const wider = ratios[0] < ratios[1] ? 1 : 0;
  return ratios[wider] < screen ? wider : wider === 0 ? 1 : 0;
}

async function choose({ type, logo, pictures }: Offer): Promise<{ kind: Kind; url: string } | undefined> {
  if (type === 1) return { kind: 'logo', url: (logo ?? '').replaceAll(':443', '') };
  if (type !== 2) return undefined;
  const [first, second] = pictures;
  if (!first || !second) return { kind: 'full', url: first || second || '' };
  const ratios = await Promise.all([imageRatio(first), imageRatio(second)]);
  return { kind: 'full', url: [first, second][fittingPicture(ratios, ratioOf(screenSize()))]! };
}

/** Keeps one picture for the next start. Whatever fails leaves the one before. */
export async function keepSplashImage(offer: Offer): Promise<void> {
  const choice = await choose(offer);
  if (!new CompanyHelper().getCompanyCode()) return;
  // What is there may be another company's.
  if (!choice?.url) return Object.values(names).forEach(removeStartImage);
  const { kind, url } = choice;
  if (LocalStore.first('imageLaunch')?.url === url && startImage(names[kind])) return;
  await saveStartImage(names[kind], url);
  LocalStore.write((tx) => tx.upsert('imageLaunch', {}, { url }));
  removeStartImage(names[kind === 'logo' ? 'full' : 'logo']);
}

const inBackground = (work: Promise<void>) => void work.catch(() => {});

/** The picture that the tenant's configuration names. */
export function downLoadSplashImg(): void {
  const { originConfig, url, fullscreenFirstImgUrl, fullscreenSecondImgUrl } =
    session.companyResponseData ?? {};
  inBackground(
    keepSplashImage({
      type: Number(originConfig?.homepageImageType?.configValue),
      logo: url,
      pictures: [fullscreenFirstImgUrl, fullscreenSecondImgUrl],
    }),
  );
}

const asPlatformInfo = asRecord({
  company: asRecord({
    ...texts(
      'scope',
      'display',
      'styleColor',
      'companyName',
      'companyCode',
      'logoUrl',
      'screenPictureUrl',
      'screenSecondPictureUrl',
    ),
    supportedVersion: asNumber,
    homeImageType: asNumber,
  }),
});

let loading: { companyCode: string; record: Promise<typeof session.mobileplatInfo> } | undefined;

/** The mobile platform's record of the company, which also says how watermarks look. Callers share one request. */
export function loadPlatformRecord(): Promise<typeof session.mobileplatInfo> {
  const companyCode = new CompanyHelper().getCompanyCode();
  if (loading?.companyCode === companyCode) return loading.record;
  const record = get(UrlCatalog.getHomeImage({ companyCode }), 'getHomeImage')
    .then(asPlatformInfo)
    .then((answer) => {
      if (companyCode !== new CompanyHelper().getCompanyCode()) throw new RequestError({ aborted: true });
      session.mobileplatInfo = answer;
      return answer;
    })
    .finally(() => {
      if (loading?.record === record) loading = undefined;
    });
  loading = { companyCode, record };
  return record;
}

/** The picture that the mobile platform names. */
export function downLoadSplashImgNew(): void {
  const load = async () => {
    const answer = await loadPlatformRecord();
    const { homeImageType, logoUrl, screenPictureUrl, screenSecondPictureUrl } = answer?.company ?? {};
    await keepSplashImage({
      type: Number(homeImageType),
      logo: logoUrl,
      pictures: [screenPictureUrl, screenSecondPictureUrl],
    });
  };
  inBackground(load());
}
