import { RootStore } from '@/core/store';

const loginModels = {
  /** What stands in the field at company-code entry. */
  setCompanyCode: {
    state: { companyCode: '' },
    reducers: { changeCompanyCode: (_: object, value?: string) => ({ companyCode: value || '' }) },
  },
};

type LoginModels = typeof loginModels;

declare module '@/core/store/models' {
  interface Models extends LoginModels {}
}

RootStore.add(loginModels);
