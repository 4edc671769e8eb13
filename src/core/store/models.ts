import type { Model } from './model';

const code = (value: string | undefined) => ({ companyCode: value || '' });

/** What is typed and what is stored at company-code entry. */
export const shellModels = {
  setCompanyCode: {
    state: { companyCode: '' },
    reducers: { changeCompanyCode: (_: object, value?: string) => code(value) },
  },
  retrieveStorageCompanyCodeModel: {
    state: { companyCode: '' },
    reducers: { retrieveStorageCompanyCode: (_: object, value?: string) => code(value) },
  },
} satisfies Record<string, Model>;

/**
 * The registry of all models, group by group. A feature adds the type of its group here and calls `RootStore.add` in
 * its own file, so that a group only costs something once its feature is open.
 */
export type Models = typeof shellModels & typeof import('@/home/cards/models').homeModels;
