import './selfDevelopment';

import './personnel';

import './phoneChange';

import './shifts';

import './shorterHours';

import './storeSupport';

import './todos';
