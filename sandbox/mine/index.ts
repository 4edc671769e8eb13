/*
 * Joins the endpoints of this folder into one service: the help page is open to anyone, the rest
 * needs a sign-in, and a sandbox command reads back the feedback.
 */
import { joined, type Service } from '../wire/service';
import { feedback, feedbackOf } from './feedback';
import { help, helpPage } from './help';
import { profile } from './profile';
import { reminders } from './reminders';

export const personalCentre: Service = {
  anyone: { 'GET /help/': helpPage },
  signedIn: joined([feedback, help, profile, reminders]),
  commands: { 'GET /sandbox/feedback': ({ state }) => feedbackOf(state) },
};
