/*
 * Puts the listed applications through the shared run of submits.
 */
import { submitAll } from './spoiled/submitAll';
import { applications } from './spoiled/submits';

submitAll(applications);
