export * from './backEnd';
export * from './clock';
export * from './renderScreen';
