export * from './backEnd';
export * from './renderScreen';
