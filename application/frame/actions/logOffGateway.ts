import { NetScalerSession } from '../../signIn/gateway/NetScalerSession';

/** Ends the gateway session. Async, so that every failure is a rejection. */
export const logOffGateway = async (): Promise<void> => {
  await new NetScalerSession().doLogoff();
};
