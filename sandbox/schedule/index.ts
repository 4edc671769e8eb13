import { joined, type Service } from '../wire/service';
import { mine } from './mine';

export const schedule: Service = { signedIn: joined([mine]) };
