import { work } from './routes/work';
import { walk } from './routes/walk';

walk(work);
