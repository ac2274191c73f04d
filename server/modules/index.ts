import type { Hono } from 'hono';

import type { Env } from '../stand-in';
import { accounts } from './accounts';

/** The subjects the server answers for, one module each, in the order their paths are tried. */
export const modules: ((api: Hono<Env>) => void)[] = [accounts];
