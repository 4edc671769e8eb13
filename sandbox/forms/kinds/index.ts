import './selfDevelopment';

import './exception';

import './overtime';

import './personnel';

import './phoneChange';

import './revocation';

import './shifts';

import './shorterHours';

import './storeSupport';

import './todos';

import './travel';
