import { makeAgenda } from './agenda';
import { makeFirm } from './firm';
import { makeStrangers } from './firm-companies';
import { makeSales } from './sales';
import { makeExpenses, makeStock } from './spending';

export type Books = ReturnType<typeof makeBooks>;

/**
 * Generates all sample data: two years of Marta's workshop, and the firm's records. The parameters
 * are numbers of records; the same numbers always give the same data.
 */
export function makeBooks(clients: number, callers = 0, strangers = 0) {
  const sales = makeSales(clients);
  return {
    ...sales,
    appointments: makeAgenda(sales),
    expenses: makeExpenses(sales),
    stock: makeStock(),
    firm: makeFirm(),
    callers,
    strangers: makeStrangers(strangers),
  };
}
