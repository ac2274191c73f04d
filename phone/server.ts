import { startStandIn, type StandIn } from '../server/stand-in';

/** The stand-in server of a test file. Its data is reset after each test. */
export let server: StandIn;

export const startServer = async () => (server = await startStandIn());
