/**
 * Calls a native object. Android now and then takes one in use for released, and refuses the call before it has begun:
 * then it is made once more.
 */
export const onceMore = <Result>(call: () => Promise<Result>): Promise<Result> =>
  call().catch((error) => {
    if (!String(error).includes('already released')) throw error;
    return call();
  });
