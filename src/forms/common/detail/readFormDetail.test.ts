import { readFormDetail } from './readFormDetail';

const children = (count: number) =>
  Array.from({ length: count }, (_, nth) => ({
    EmpName: `Employee ${nth + 1}`,
    Detail: [{ FormNumber: `LV-${nth + 1}` }],
  }));
const batch = { MainFormNum: 'B-1', CreateEmpName: 'Manager' };

test.each([
  [{ ...batch, List: children(1) }, 'Employee 1', 'LV-1'],
  [{ ...batch, FormCount: 1, FormNumber: 'OT-1', List: children(1) }, 'Employee 1', 'OT-1'],
  [{ ...batch, FormCount: 3, List: children(1) }, 'Manager', 'B-1'],
  [{ ...batch, List: children(2) }, 'Manager', 'B-1'],
])('the head of %j names "%s" and has the number %s', (formDetail, name, number) => {
  const { head } = readFormDetail({ formType: 'PROCESSLEAVEFORM', formDetail });
  expect(head).toMatchObject({ name, number });
});
