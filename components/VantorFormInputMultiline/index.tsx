import type { ComponentProps } from 'react';
import { VantorInputMultiline } from '../VantorInputMultiline';

/** A form row for a long text, over the whole width: the field draws its own label. */
export const VantorFormInputMultiline = (props: ComponentProps<typeof VantorInputMultiline>) => (
  <VantorInputMultiline {...props} />
);
