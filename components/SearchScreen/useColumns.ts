import { useMemo } from 'react';
import { t } from '../../base/texts';

/** The properties by which a list shows each column as a line with its header. */
export const useColumns = (columns: Readonly<Record<string, string | undefined>>) =>
  useMemo(() => {
    const propertiesArray = Object.keys(columns);
    const propertiesNames = Object.fromEntries(
      Object.entries(columns).map(([field, header = '']) => [field, t(header)]),
    );
    return { propertiesArray, propertiesNames, columnizeThreshold: propertiesArray.length };
  }, [columns]);
