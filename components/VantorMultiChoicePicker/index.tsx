import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { t } from '../../base/texts';
import { ChoiceSheet } from '../ChoiceSheet';
import { VantorIcon } from '../Icons';
import { getMultiChoicePickerStyles } from '../styles';
import { Text } from '../Text';
import { pressedBySpace } from '../TextInputs/keyboard';
import { Touchable } from '../Touchables';
import { type ThemeName, withTheme } from '../theme';

export interface ChoiceItem {
  readonly key: string;
  readonly label: string;
  readonly value: unknown;
  readonly checked?: boolean;
}

type Items = readonly ChoiceItem[];

export interface VantorMultiChoicePickerProps {
  readonly theme: ThemeName;
  readonly children?: Items;
  readonly showModal?: boolean;
  /** Called when the list should close. */
  readonly toggleModal?: () => void;
  readonly setSelectedItems?: (items: Items) => void;
  readonly setButtonText?: (count: number, items: Items) => void;
  readonly getNumberOfCheckedItems?: (items: Items) => number;
  /** Tells screen readers what is chosen. */
  readonly contentDescription?: string;
}

const NOTHING_TO_CHOOSE: Items = ['All', 'Item'].map((text) => ({ key: text, value: text, label: text }));

/** A list in which the user can check several options. The choice counts, however the list is closed. */
export const VantorMultiChoicePicker = withTheme((props: VantorMultiChoicePickerProps) => {
  const { theme, children = NOTHING_TO_CHOOSE, showModal = false } = props;
  const { toggleModal, setSelectedItems, setButtonText, getNumberOfCheckedItems } = props;
  const styles = getMultiChoicePickerStyles(theme);

  const [items, setItems] = useState(children);
  const [given, setGiven] = useState(children);
  const tellCount = (counted: Items) => setButtonText?.(getNumberOfCheckedItems?.(counted) ?? 0, counted);
  if (given !== children) {
    setGiven(children);
    setItems(children);
  }
  const told = useRef(children);
  useEffect(() => {
    if (told.current === children) return;
    told.current = children;
    tellCount(children);
  });

  if (!showModal) return null;

  const toggle = (pressed: ChoiceItem) =>
    setItems(items.map((item) => (item.label === pressed.label ? { ...item, checked: !pressed.checked } : item)));
  const close = () => {
    toggleModal?.();
    setSelectedItems?.(items);
    tellCount(items);
  };
  return (
    <ChoiceSheet label={props.contentDescription || t('Commons.Select')} onClose={close}>
      <View style={[styles.modalView, layout.panel]}>
        <ScrollView style={layout.list}>
          {items.map((item, index) => {
            const isLast = index === items.length - 1;
            const press = () => toggle(item);
            return (
              <Pressable
                key={item.key}
                role="checkbox"
                aria-checked={Boolean(item.checked)}
                aria-label={item.label}
                onPress={press}
                {...pressedBySpace(press)}
                style={
                  item.checked
                    ? styles.checkedLinkButtonInModal
                    : isLast
                      ? styles.lastLinkButtonInModal
                      : styles.linkButtonInModal
                }
              >
                {item.checked && <VantorIcon name="check1" size={17} style={styles.iconInInput} />}
                <Text style={item.checked ? styles.checkedLinkInModal : styles.linkInModal}>{item.label}</Text>
              </Pressable>
            );
          })}
        </ScrollView>
        <Touchable onPress={close} style={styles.modalFooterButton}>
          <Text style={styles.closeColor}>{t('Commons.Cancel')}</Text>
        </Touchable>
      </View>
    </ChoiceSheet>
  );
});

const layout = StyleSheet.create({
  panel: { flexShrink: 1, padding: 8, gap: 8 },
  list: { flexGrow: 0, flexShrink: 1 },
});
