import { useEffect, useRef, useState } from 'react';
import { on } from '@/core/events';
import type { Navigation } from '@/core/routes';
import type { ConsentLinks } from '@/verify';
import { openPrivacyPolicy } from '../../agreements';
import {
  changedPrivacyText,
  isServiceTextChanged,
  updateLocalPrivacyRedViewVersion,
  updateLocalServerVersion,
} from '../services/changedAgreements';

interface Agreements {
  links: ConsentLinks;
  /** The person has signed in under the agreements as they stand. */
  accept(): void;
}

const nothing = () => {};

/** Opens the agreements that a login needs, with a red dot at those that have changed since they were last read. */
export function useAgreementLinks(navigation: Navigation, isSomebodyKnown: boolean): Agreements {
  const [privacyText, setPrivacyText] = useState<string>();
  const [isServiceChanged, setServiceChanged] = useState(false);
  const known = useRef(isSomebodyKnown);
  known.current = isSomebodyKnown;

  useEffect(() => {
    const check = () => {
      changedPrivacyText().then((text) => text !== undefined && setPrivacyText(text), nothing);
      isServiceTextChanged().then((changed) => changed && setServiceChanged(true), nothing);
    };
    check();
    // Nothing has changed for somebody who has never read it.
    return on('Privacy_Server_Updated', () => {
      if (known.current) check();
      else updateLocalServerVersion().catch(nothing);
    });
  }, []);

  const readPrivacy = () => {
    if (privacyText !== undefined) updateLocalPrivacyRedViewVersion(privacyText);
    setPrivacyText(undefined);
  };
  const readService = () => {
    if (isServiceChanged) updateLocalServerVersion().catch(nothing);
    setServiceChanged(false);
  };
  return {
    links: {
      isDisplayPrivacyRedView: privacyText !== undefined,
      isDisplayServerRedView: isServiceChanged,
      onPressWebPrivacyAct: async () => {
        if (await openPrivacyPolicy(navigation)) readPrivacy();
      },
      onPressServiceAgreement: () => {
        navigation.navigate('ServiceAgreement');
        readService();
      },
    },
    accept() {
      readPrivacy();
      readService();
    },
  };
}
