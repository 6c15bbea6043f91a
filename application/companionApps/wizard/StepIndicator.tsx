import { View } from 'react-native';
import { VantorIcon } from '../../../components/Icons';
import { onControls, Text } from '../../../components/Text';
import { useTheme } from '../../../components/theme';
import { getWizardStyles } from './styles';

interface StepIndicatorProps {
  readonly name: string;
  readonly labels: readonly string[];
  /** The step that the user has reached; -1 for none. */
  readonly position: number;
  /** Which steps get a check mark. */
  readonly done?: readonly boolean[];
}

/** Several words can go below each other. A single one needs the whole place to stay in one piece. */
const isPhrase = (label: string) => label.includes(' ');

/** Numbered circles in a row. A line joins them. */
export function StepIndicator({ name, labels, position, done = [] }: StepIndicatorProps) {
  const styles = getWizardStyles(useTheme());
  return (
    <View accessible style={styles.indicator} role="img" aria-label={`${name}: ${labels[position] ?? ''}`}>
      {labels.map((label, index) => (
        <View key={label} style={styles.place}>
          {index > 0 && <View style={[styles.line, index <= position && styles.reachedLine]} />}
          <View style={[styles.circle, index <= position && styles.reached]}>
            {done[index] ? (
              <VantorIcon name="check1" size={16} style={styles.number} />
            ) : (
              <Text {...onControls} style={styles.number}>
                {index + 1}
              </Text>
            )}
          </View>
          <Text
            numberOfLines={2}
            maxFontSizeMultiplier={isPhrase(label) ? onControls.maxFontSizeMultiplier : 1}
            style={[styles.label, isPhrase(label) && styles.phrase, index === position && styles.current]}
          >
            {label}
          </Text>
        </View>
      ))}
    </View>
  );
}
