import { useEffect, useMemo, useRef, useState } from 'react';
import { on } from '@/core/events';
import { type FormFilter, rangeOf, readStatusCounts, useFormPages } from '@/forms/common';
import type { DecisionCounts } from '../components/DecisionMenu';
import { getApprovalPage, getOlderApprovalPage, type ListQuery } from '../services/approvalListService';
import { isListed } from '../services/selectable';

const nothing = async () => {};

/**
 * The rows of an approval list and the counts of its status menu. Each `round` starts afresh. While `isFrozen`, no
 * page is asked for, so that the rows stay as the approver sees them; a change elsewhere is caught up on afterwards.
 */
export function useApprovalForms(query: ListQuery, filter: FormFilter, round: number, isFrozen: boolean) {
  const [counted, setCounted] = useState<{ round: number; counts: DecisionCounts }>();
  const paged = useFormPages(
    { query, round },
    {
      request: (asked, cursor, tag) =>
        (asked.query.formFlag ? getApprovalPage : getOlderApprovalPage)(asked.query, cursor, tag),
      renewed: (asked) => ({ ...asked, query: { ...asked.query, ...rangeOf(filter) } }),
      followsChanges: !isFrozen,
      onFirstPage(reply, asked) {
        if (asked.query.isWaitApprove || asked.query.formStatus !== 'All') return;
        const counts = reply.record(asked.query.formFlag === '1' ? 'countList' : 'coutlist');
        setCounted({ round: asked.round, counts: readStatusCounts(counts) });
      },
    },
  );

  const staleKey = useRef<string>(undefined);
  useEffect(() => {
    if (isFrozen) {
      return on('REFRESH_CORNER_EVENT', (isNeeded) => {
        if (isNeeded) staleKey.current = paged.key;
      });
    }
    if (staleKey.current === paged.key) void paged.reload();
    staleKey.current = undefined;
  });

  const rows = useMemo(() => paged.rows.filter(({ item }) => isListed(item)), [paged.rows]);
  const frozen = isFrozen && { loadMore: nothing, refresh: nothing, hasMore: false, moreError: undefined };
  return {
    paged: { ...paged, rows, ...frozen },
    isHeldBack: isFrozen && paged.hasMore,
    counts: counted?.round === round ? counted.counts : undefined,
  };
}
