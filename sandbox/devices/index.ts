/*
 * Joins the device endpoints into one service: map tiles for anyone, everything else for people
 * signed in. Its scenarios decide which beacons surround the phone, and its commands renumber
 * boxes or show the places with what was written.
 */
import { beaconUuid } from '../data/places';
import { beaconAt } from '../data/surroundings';
import { joined, type Service } from '../wire/service';
import { authorizations } from './authorizations';
import { boxes, freshBoxes } from './boxes';
import { groups } from './groups';
import { tile } from './tiles';

export { authorizationsOf } from './authorizations';

/**
 * Used for a beacon and for the code in the `boxes` scenario, so that the code leads to a beacon
 * that is really around.
 */
const printedMac = 'C4:7C:8D:6A:31:07';

export const devices: Service = {
  anyone: { 'GET /tiles/:z/:x/:y': tile },
  signedIn: joined([authorizations, groups, boxes]),
  scenarios: {
    boxes: {
      surroundings: {
        beacons: [
          { uuid: beaconUuid, major: '10020', minor: '7', printedMac },
          beaconAt('BHT-RIVERSIDE'),
          { ...beaconAt('BHT-STOCKROOM'), name: 'ZB-30001' },
          ...freshBoxes(3).map((box, index) => ({ ...box, refuses: index === 1 })),
        ],
        code: printedMac,
      },
    },
    manyboxes: { surroundings: { beacons: freshBoxes(50) } },
  },
  commands: {
    'POST /sandbox/renumber': ({ state, body }) => state.boxes.renumber(body),
    'GET /sandbox/devices': ({ state }) => ({ ...state.places, writes: state.boxes.writes }),
  },
};
