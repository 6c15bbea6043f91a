import type { ComponentType } from 'react';
import type { TypedCodeProps } from './typedCodeProps';

/** Phones have a camera. A code that it cannot read is typed into the form. */
export const TypedCode: ComponentType<TypedCodeProps> = () => null;
