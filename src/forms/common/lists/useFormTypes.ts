import { useEffect } from 'react';
import { FormTypeService } from '@/core/forms/formTypes';
import { useLatest } from '@/core/latest';
import type { TypeEntry } from '../params';
import { typesOf } from './filter';

/** Loads the types that the list's filter offers, unless they are known. */
export function useFormTypes(entry: TypeEntry): void {
  useEffect(() => {
    if (typesOf(entry).length === 0) void FormTypeService.sendRequestFormTypes();
  }, [entry]);
}

/** Renews the rights in `FormTypeService` and renders again with them. Nothing has to wait for this. */
export const useApproveRights = (isNeeded = true) =>
  useLatest(isNeeded ? 'rights' : undefined, { load: () => FormTypeService.getFormApproveAuth() });
