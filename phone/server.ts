import { startStandIn, type StandIn } from '../server/stand-in';

/** The server of one test file. Each test finds its data fresh. */
export let server: StandIn;

export const startServer = async () => (server = await startStandIn());
