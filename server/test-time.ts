/*
 * Calls `enterTestTime` as a side effect of being imported; exports nothing.
 */
import { enterTestTime } from '../e2e/time';

enterTestTime();
