/*
 * Reports that a page begins on mount, and its end on unmount or when `page` changes.
 */
import { useEffect } from 'react';
import { AnalyticsFacade } from '@/core/analytics';

export function usePageReport(page: string): void {
  useEffect(() => {
    AnalyticsFacade.onPageBegin(page);
    return () => AnalyticsFacade.onPageEnd(page);
  }, [page]);
}
