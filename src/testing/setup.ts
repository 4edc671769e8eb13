import { configure } from '@testing-library/react-native';
import { isValidElement } from 'react';

// A screen's code is transformed at its first visit, which takes seconds on a busy machine.
configure({ asyncUtilTimeout: 15_000 });

// Answers come over real HTTP, whenever they are ready. React is to expect that outside `act`, as in an app that runs.
beforeAll(() => {
  (globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean }).IS_REACT_ACT_ENVIRONMENT = false;
});

// Routes are given callbacks on purpose: the stack is never stored or restored.
const { warn } = console;
console.warn = (...args) => {
  if (!String(args[0]).startsWith('Non-serializable values were found')) warn(...args);
};

const isWrapped = (value: unknown) =>
  value instanceof String || value instanceof Number || value instanceof Boolean;

function findWrapped(value: unknown, path: string, depth = 0): string | undefined {
  if (typeof value !== 'object' || value === null) return undefined;
  if (isWrapped(value)) return path;
  const isRecord = Array.isArray(value) || Object.getPrototypeOf(value) === Object.prototype;
  // Elements have been checked themselves, and a record may hold itself further down.
  if (!isRecord || isValidElement(value) || depth === 4) return undefined;
  for (const [key, part] of Object.entries(value)) {
    const found = findWrapped(part, `${path}.${key}`, depth + 1);
    if (found) return found;
  }
  return undefined;
}

// Native views take `new String('a')` for a record, and crash on Android. Neither browsers nor React mind it.
for (const file of ['react/jsx-runtime', 'react/jsx-dev-runtime']) {
  const runtime = jest.requireActual<Record<string, unknown>>(file);
  for (const name of ['jsx', 'jsxs', 'jsxDEV']) {
    const create = runtime[name];
    if (typeof create !== 'function') continue;
    runtime[name] = (type: unknown, props: unknown, ...rest: unknown[]) => {
      const found = findWrapped(props, 'props');
      if (found) throw new Error(`${found} is an object made of a text, number or boolean`);
      return create(type, props, ...rest);
    };
  }
}
