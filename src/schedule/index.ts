export { ShiftRow } from './shifts/ShiftRow';
