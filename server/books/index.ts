import { makeAgenda } from './agenda';
import { makeFirm } from './firm';
import { makeStrangers } from './firm-companies';
import { makeSales } from './sales';
import { makeExpenses, makeStock } from './spending';

export type Books = ReturnType<typeof makeBooks>;

/**
 * The books of the workshop that has been busy for two years, counted back from today: always the
 * same ones for a number of clients. All else that opened later starts with empty ones. Beside them
 * are those of the firm.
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
