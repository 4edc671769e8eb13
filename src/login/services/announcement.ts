import { emit } from '@/core/events';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { asFlag, asNumber, asRecord, texts } from '@/core/read/shapes';

const asAnnouncement = asRecord({
  ...texts('contents', 'announcementId'),
  isDisplay: asFlag,
  displayType: asNumber,
});

/** Asks whether the tenant has something to announce; whoever is on show then hears of it. */
export async function getTMSAnnouncementFromServer(companyCode: string, language: string): Promise<void> {
  try {
    const announcement = await get(
      UrlCatalog.getTMSAnnouncement({ companyCode, language }),
      'getTMSAnnouncement',
    );
    // Nothing at all is an answer too: what was announced before is over.
    emit('SHOW_TMS_NOTICE', asAnnouncement(announcement) ?? {});
  } catch {
    // It is asked for again when the app comes back on screen.
  }
}
