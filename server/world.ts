import { seedAccounts } from './modules/accounts';

/** Everything the stand-in server knows. Each module seeds its own part and is the only one to shape it. */
export function createWorld() {
  return {
    ...seedAccounts(),
  };
}

export type World = ReturnType<typeof createWorld>;
