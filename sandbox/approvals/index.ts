/*
 * Joins the endpoints that list forms and those that sign them into one service.
 */
import { joined, type Service } from '../wire/service';
import { lists } from './lists';
import { signOffs } from './signOff';

export const approvals: Service = {
  signedIn: joined([lists, signOffs]),
  scenarios: { manywaiting: { formCount: 5000, onlyWaiting: true } },
};
