/*
 * Joins the message endpoints into one service, with only the report page open to anyone. The bare
 * import of `./formNews` is needed for its subscription to form events.
 */
import { joined, type Service } from '../wire/service';
import { annualReport, annualReportPage } from './annualReport';
import { coins } from './coins';
import './formNews';
import { notices } from './notices';
import { prompts } from './prompts';
import { summaries } from './sources';
import { work } from './work';

export { sendMessage } from './mailbox';

export const messages: Service = {
  anyone: annualReportPage,
  signedIn: joined([summaries, work, notices, coins, annualReport, prompts]),
  scenarios: { manymessages: { messageCount: 5000 } },
};
