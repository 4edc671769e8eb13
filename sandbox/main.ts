/*
 * Starts the sandbox from the command line, passing the first argument on as `web`, and prints its
 * address, accounts and companies, or why it failed.
 */
import { tenants } from './data/tenants';
import { startSandbox } from './server';
import { host, password, port } from './wire/settings';

startSandbox({ port, host, web: process.argv[2] }).then(
  ({ url }) => {
    const companies = tenants.map(({ code, about }) => `    ${code.padEnd(10)} ${about}`).join('\n');
    console.log(`
  Stand-in back end: ${url}
  Accounts:          employee, manager  (password: ${password})
  Companies:
${companies}
`);
  },
  (error: Error) => {
    console.error(`The sandbox cannot start: ${error.message}`);
    // Unlike `process.exit`, this lets pending output finish.
    process.exitCode = 1;
  },
);
