/*
 * Lists the units that fit a search text or lie below a parent unit, and leaves the look of each
 * row to the caller. Both values together form the query for `usePaged`.
 */
import type { ReactNode } from 'react';
import { t } from '@/core/i18n';
import { usePaged } from '@/core/paged';
import { DividerLine } from '@/ui/controls/text';
import { PagedList } from '@/ui/lists/PagedList';
import { StoreSupportService, type SupportUnit } from '../services/StoreSupportService';
import '../texts';

interface Props {
  search?: string;
  /** The top level unless given. */
  parentId?: string;
  renderRow(unit: SupportUnit): ReactNode;
}

export function UnitList({ search = '', parentId = '', renderRow }: Props) {
  const units = usePaged<[string, string], SupportUnit>([search, parentId], {
    // The spread passes search and parent in the order of the pair above. No page number is handed
    // on.
    load: (asked, { tag }) => StoreSupportService.getUnits(...asked, tag),
    idOf: ({ unitId }) => unitId,
  });
  return (
    <PagedList
      canRefresh={false}
      empty={{
        title: t('mobile.module.storesupport.empty.title'),
        text: t('mobile.module.trancsaction.noresult'),
      }}
      ItemSeparatorComponent={DividerLine}
      paged={units}
      renderRow={renderRow}
    />
  );
}
