/*
 * Starts the local services on the configured port and turns a failed start into exit code 1.
 */
import { startServices } from './server';

const port = Number(process.env.SERVICES_PORT || 4600);

startServices({ port }).then(
  ({ address }) => console.log(`Local services ready on ${address}`),
  (error: Error) => {
    console.error(`Local services could not start on port ${port}: ${error.message}`);
    process.exitCode = 1;
  },
);
