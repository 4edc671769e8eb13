import { joined, type Service } from '../wire/service';
import { availability } from './availability';
import { confirmationPage, confirmations } from './confirmations';
import { forwardedGrid, grid } from './grid';
import { mine } from './mine';
import { shiftPool } from './pool';
import { storeSchedules } from './stores';

export const schedule: Service = {
  anyone: confirmationPage,
  signedIn: joined([mine, availability, grid, storeSchedules, shiftPool, confirmations]),
  forwarded: forwardedGrid,
};
