/*
 * Joins the form endpoints, scenarios and commands into one service; the bare import of `./kinds`
 * is there to register kinds.
 */
import { joined, type Service } from '../wire/service';
import { commands } from './commands';
import { formTypes } from './formTypes';
import './kinds';
import { myForms } from './myForms';

export const forms: Service = {
  signedIn: joined([formTypes, myForms]),
  scenarios: { manyforms: { formCount: 5000 }, shortpages: { shortPages: true } },
  commands,
};
