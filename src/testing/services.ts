/** Local services for a test file: started before its tests, put back to their seeds before each. */
import { controls, type Controls } from '../../services/controls';
import { startServices, type Services } from '../../services/server';
import { localServices } from '../core/config/localServices';

export function useServices(): Controls {
  let running: Services;
  const control = controls(localServices());
  beforeAll(async () => {
    running = await startServices({ port: Number(new URL(localServices()).port) });
  });
  beforeEach(() => control.reset());
  afterAll(() => running.close());
  return control;
}
