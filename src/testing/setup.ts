import { configure } from '@testing-library/react-native';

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
