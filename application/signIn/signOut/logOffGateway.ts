import type { Logger } from '../../../base/log/Logger';
import { NetScalerSession } from '../gateway/NetScalerSession';

const TIME_LIMIT = 500;

/** Ends the gateway session, but does not wait long for the gateway. A failure is only logged. */
export async function logOffGateway(logger: Logger): Promise<void> {
  const timeIsUp = new Promise((resolve) => setTimeout(resolve, TIME_LIMIT));
  try {
    await Promise.race([new NetScalerSession().doLogoff(), timeIsUp]);
  } catch (error) {
    logger.error(error);
  }
}
