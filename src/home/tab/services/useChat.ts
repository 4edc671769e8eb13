/*
 * Connects a component to the outside customer chat and keeps its count of unread messages. Once
 * the chat is granted, the person's details are uploaded, then the count is fetched, while a
 * listener reports later counts. When the grant ends or the component goes, the listener is
 * removed and the chat is left.
 */
import { useEffect, useState } from 'react';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import {
  getAllUnreadCountOfQiyu,
  leaveChat,
  openQiyuKefu,
  registerNotificationQiyuKefu,
  uploadQiyuKefuData,
} from '@/host/chat';
import { showError } from '@/ui/overlays/showError';

export interface Chat {
  unread: number;
  open(): void;
}

function uploadkefuData(): Promise<void> {
  const { PersonID = '', userInfo } = session.loginResponseData ?? {};
  const companyCode = new CompanyHelper().getCompanyCode();
  const facts = [
    { key: 'real_name', value: userInfo?.EmpName ?? '' },
    { key: 'mobile_phone', value: userInfo?.phoneNumber ?? '' },
    { key: 'tags', value: companyCode },
    { index: 1, key: 'tenant', value: companyCode },
  ];
  return uploadQiyuKefuData(PersonID, JSON.stringify(facts));
}

/** The outside chat. It only learns of people whose company grants it. */
export function useChat(isGranted: boolean): Chat {
  const [unread, setUnread] = useState(0);
  useEffect(() => {
    if (!isGranted) return;
    let isOver = false;
    // An answer that arrives after the clean-up is dropped, so it can't bring back a count that
    // was just cleared.
    const tell = (count: number) => isOver || setUnread(count);
    uploadkefuData()
      .then(getAllUnreadCountOfQiyu)
      .then(tell, () => {});
    const stop = registerNotificationQiyuKefu(tell);
    return () => {
      isOver = true;
      stop();
      leaveChat();
      // The component may stay while only the grant ends, so the old count has to go.
      setUnread(0);
    };
  }, [isGranted]);
  return { unread, open: () => void openQiyuKefu().then(() => setUnread(0), showError) };
}
