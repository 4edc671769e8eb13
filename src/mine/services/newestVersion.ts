import { useEffect, useState } from 'react';
import { AppConfig } from '@/core/config';
import { on } from '@/core/events';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { isNewerVersion } from '@/core/util/versions';

/** A release after this one, asked for each time that the tab is chosen. */
export function useNewVersion(): string | undefined {
  const [newest, setNewest] = useState<string>();
  useEffect(() => {
    const ask = async () => {
      const release = await get<{ appVersionNum?: string } | null>(
        UrlCatalog.checkNewestVersion(AppConfig.appLanguage),
        'checkNewestVersion',
      );
      if (release) setNewest(release.appVersionNum);
    };
    // What was known before stays.
    const check = () => void ask().catch(() => {});
    check();
    return on('mineTab', check);
  }, []);
  return isNewerVersion(newest, AppConfig.appVersion) ? newest : undefined;
}
