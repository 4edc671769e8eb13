/*
 * Checks which person, position and number the header takes from a reply, and where its id comes
 * from when the reply has none.
 */
import { readFormDetail } from './readFormDetail';

/**
 * The number sits only in the nested `Detail`, so finding LV-1 shows that the child form itself
 * was searched.
 */
const children = (count: number) =>
  Array.from({ length: count }, (_, nth) => ({
    EmpName: `Employee ${nth + 1}`,
    Position: 'Cook',
    Detail: [{ FormNumber: `LV-${nth + 1}` }],
  }));
const batch = { MainFormNum: 'B-1', CreateEmpName: 'Manager' };

// In the third row `FormCount` 3 outweighs the one listed child, and 'Cook' must not appear beside
// the manager's name.
test.each([
  [{ ...batch, List: children(1) }, 'Employee 1', 'Cook', 'LV-1'],
  [{ ...batch, FormCount: 1, FormNumber: 'OT-1', List: children(1) }, 'Employee 1', 'Cook', 'OT-1'],
  [{ ...batch, FormCount: 3, List: children(1) }, 'Manager', '', 'B-1'],
  [{ ...batch, CreateEmpPosition: 'Chef', List: children(2) }, 'Manager', 'Chef', 'B-1'],
])('the head of %j names "%s", "%s" and has the number %s', (formDetail, name, position, number) => {
  const { head } = readFormDetail({ formType: 'PROCESSLEAVEFORM', formDetail });
  expect(head).toMatchObject({ name, position, number });
});

test('a client’s e-form is asked for by the id of its process instance', () => {
  const formDetail = { ProcessId: 'P-1', processInstanceId: 'I-1' };
  expect(readFormDetail({}, { formType: 'RESIGNATION', formDetail }).head.id).toBe('I-1');
});
