import { buildWeb } from './build';

void buildWeb(true).then(({ ok }) => process.exit(ok ? 0 : 1));
