import { NavigationService, navigateToComponent } from '@/core/navigation';
import { dispatch, getState, RootStore } from '.';

const code = (companyCode = '') => ({ companyCode });

test('a model changes by its own operations', () => {
  RootStore.add({
    setCompanyCode: { state: code(), reducers: { changeCompanyCode: (_: object, to?: string) => code(to) } },
  });
  dispatch.setCompanyCode.changeCompanyCode('demo');
  expect(getState().setCompanyCode.companyCode).toBe('demo');
  dispatch.setCompanyCode.changeCompanyCode(undefined);
  expect(getState().setCompanyCode.companyCode).toBe('');
});

test('a group that comes later joins the store, and a model it shares with another keeps its state', () => {
  const group = {
    pickerModel: {
      state: { isOpen: false },
      reducers: { open: (_: object, isOpen: boolean) => ({ isOpen }) },
    },
  };
  RootStore.add(group);
  const { pickerModel } = dispatch as unknown as { pickerModel: { open(isOpen: boolean): void } };
  pickerModel.open(true);
  RootStore.add({ ...group });
  expect(getState()).toMatchObject({ pickerModel: { isOpen: true } });
});

test('the older slice takes typed actions; empty values bring back the first ones', () => {
  dispatch({ type: 'CHANGE_USER_WORKING_TIME', userWorkingTime: '08:00' });
  dispatch({ type: 'CHANGE_USER_WORKING_TIME' });
  dispatch({ type: 'CHANGE_COMPANY_CODE' });
  const { mobileCheckInReducer, companyCodeReducer } = getState().rootReducer;
  expect(mobileCheckInReducer.userWorkingTime).toBe('...');
  expect(companyCodeReducer).toEqual({ companyCode: undefined });
});

test('an operation gets the store, and NAVIGATE opens a route without changing anything', () => {
  const opened: unknown[] = [];
  NavigationService.setNavigation({ navigate: (...way) => opened.push(way), reset: () => {} });
  const before = getState();
  dispatch((run) => run(navigateToComponent('CompanyCode')));
  expect(opened).toEqual([['CompanyCode', undefined]]);
  expect(getState()).toBe(before);
});
