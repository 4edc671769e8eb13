import './phoneChange';

import './shifts';

import './todos';
