import type { Clock } from '../engine/clock';

interface Animation {
  readonly toValue?: number;
  /** -1 for an animation that never ends. */
  readonly iterations?: number;
}

type Ended = (result: { readonly finished: boolean; readonly value?: number }) => void;

const nothing = () => {};

/** The native side of animations. Nobody watches, so each one ends at once. */
export function animationLibrary(clock: Clock) {
  const values = new Map<number, number>();
  return {
    getValue: (node: number, answer: (value: number) => void) => answer(values.get(node) ?? 0),
    setAnimatedNodeValue: (node: number, value: number) => void values.set(node, value),
    startAnimatingNode: (_id: number, node: number, { toValue, iterations }: Animation, ended: Ended) => {
      if (iterations === -1) return;
      if (toValue !== undefined) values.set(node, toValue);
      clock.set(() => ended({ finished: true, value: toValue }));
    },
    startOperationBatch: nothing,
    finishOperationBatch: nothing,
    createAnimatedNode: nothing,
    updateAnimatedNodeConfig: nothing,
    startListeningToAnimatedNodeValue: nothing,
    stopListeningToAnimatedNodeValue: nothing,
    connectAnimatedNodes: nothing,
    disconnectAnimatedNodes: nothing,
    stopAnimation: nothing,
    setAnimatedNodeOffset: nothing,
    flattenAnimatedNodeOffset: nothing,
    extractAnimatedNodeOffset: nothing,
    connectAnimatedNodeToView: nothing,
    disconnectAnimatedNodeFromView: nothing,
    restoreDefaultValues: nothing,
    dropAnimatedNode: nothing,
    addAnimatedEventToView: nothing,
    removeAnimatedEventFromView: nothing,
    addListener: nothing,
    removeListeners: nothing,
  };
}
