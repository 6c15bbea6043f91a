import { Colors, forEachTheme } from '../../../../components/theme';

const { errorRed, warningYellow, successGreen } = Colors.light;

/** The colours of a drawing. The service names most of them in words, but those of cables into roots in codes. */
export const getDiagramColors = forEachTheme((colors, theme) => {
  const isDark = theme === 'Dark';
  const grey = isDark ? '#505050' : '#A0A0A0';
  const named: Readonly<Record<string, string>> = {
    Grey: grey,
    Red: errorRed,
    Yellow: warningYellow,
    Green: successGreen,
  };
  const text = isDark ? '#FFFFFF' : '#000000';
  const codes: Readonly<Record<string, string>> = {
    NONE: text,
    OK: '#00FF00',
    NOK: '#FF0000',
    OKW: '#FF00FF',
    NT: '#0000FF',
  };
  return {
    text,
    background: colors.primaryBackground,
    notReachable: '#FF0000',
    byName: (name?: string | null) => named[name ?? ''] ?? grey,
    byCode: (code?: string | null) => codes[code ?? ''] ?? grey,
  };
});

export type DiagramColors = ReturnType<typeof getDiagramColors>;
