import './selfDevelopment';

import './exception';

import './personnel';

import './phoneChange';

import './shifts';

import './shorterHours';

import './storeSupport';

import './todos';
