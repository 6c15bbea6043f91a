import type { ComponentType } from 'react';
import type { TypedCodeProps } from './typedCodeProps';

/** On a phone the camera reads; what it cannot read is typed into the form itself. */
export const TypedCode: ComponentType<TypedCodeProps> = () => null;
