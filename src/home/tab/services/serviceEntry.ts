import { emit } from '@/core/events';
import { NavigationState } from '@/core/navigation';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { readTexts } from '@/core/read';
import { session } from '@/core/session';
import { canChat } from '@/host/chat';
import { fetchRequest } from '@/host/http';

/** Help that a company may offer its people, by the codes of the permissions. */
export const CHAT = 'zarn.qiyu';
export const ASSISTANT = 'zarn.assistant';
export const CUSTOMER_SERVICE = 'zarn.customer.service';

const ICON_MS = 5000;

const isPicture = (address: unknown): address is string =>
  typeof address === 'string' && /\.(jpe?g|gif|png|bmp|webp)(\?|$)/i.test(address);

/** The company's own picture for the assistant; empty where it has none or that takes too long. */
async function assistantIcon(): Promise<string> {
  const fileId = session.configCenter?.zarnAgentLogo;
  if (!fileId) return '';
  try {
    const url = UrlCatalog.getConfigFileUrlFromConfigCenter(fileId)('', '');
    const address = await fetchRequest(url, { method: 'GET', timeOut: ICON_MS });
    return isPicture(address) ? address : '';
  } catch {
    return '';
  }
}

let isOffered = false;

function show(permissions: string[], assistantIconUrl = ''): void {
  const wasOffered = isOffered;
  isOffered = permissions.length > 0;
  if (isOffered || wasOffered) {
    emit('serviceControlDisplay', { data: isOffered, permissions, assistantIconUrl });
  }
}

/** The person leaves. */
export const withdrawServices = (): void => show([]);

/** Long enough for a page to open. */
const OPENING_MS = 1000;

/** Opens the page of a service. The button gives way to it, and comes back when it closes. */
export function openService(code: string): void {
  emit('serviceControlDisplay', { data: false, tempHide: true });
  emit(code === ASSISTANT ? 'NAVIGATE_TO_BRIDGEWEBVIEW' : 'NAVIGATE_TO_CUSTOMER_SERVICE');
  // A page that can't be opened never tells that it has closed.
  setTimeout(() => {
    if (NavigationState.getCurrentRoute()?.routeName !== 'StackedWebView') emit('webviewClosed');
  }, OPENING_MS);
}

/** Asks which help the person may use, and shows the button that leads there, or takes it away. */
export async function offerServices(): Promise<void> {
  const person = session.loginResponseData;
  const granted = await post(UrlCatalog.checkAuth(), [CHAT, ASSISTANT, CUSTOMER_SERVICE], 'checkAuth');
  // Both pages live behind the gateway.
  const gateway = session.configCenter?.['CurrentCloud:External:GatewayAddress'];
  const possible = [...(canChat ? [CHAT] : []), ...(gateway ? [ASSISTANT, CUSTOMER_SERVICE] : [])];
  const permissions = possible.filter((code) => readTexts(granted).includes(code));
  const hasAssistant = permissions.includes(ASSISTANT);
  const assistantIconUrl = hasAssistant ? await assistantIcon() : '';
  if (person !== session.loginResponseData) return;
  session.hasZarnAssistantPermission = hasAssistant;
  show(permissions, assistantIconUrl);
}
