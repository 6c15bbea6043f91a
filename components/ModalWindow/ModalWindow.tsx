import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useAppDispatch, useSlice } from '../../base/hooks';
import { type AppThunk, sliceOf } from '../../base/store';
import { t } from '../../base/texts';
import { isFunction } from '../../base/utils/CallbackUtil';
import { FrontWindow, InTheMiddle } from '../ChoiceSheet/FrontWindow';
import { Touchable } from '../Touchables';
import { getTheme, type ThemeName, withTheme } from '../theme';
import { closeModal, FILLED, type ModalWindowButton, modalSlice } from './slice';
import { getResetPasswordModalStyles } from './styles';

const layout = StyleSheet.create({
  body: { flexGrow: 0, flexShrink: 1 },
});

/** Runs what a press asks for, and then closes the window, unless another one has replaced it by now. */
const closeAfter =
  (run: () => unknown): AppThunk =>
  (dispatch, getState) => {
    const pressed = sliceOf(getState(), modalSlice);
    run();
    if (sliceOf(getState(), modalSlice) === pressed) dispatch(closeModal());
  };

function FooterButton({ button }: { readonly button: ModalWindowButton }) {
  const dispatch = useAppDispatch();
  const styles = getResetPasswordModalStyles(getTheme());
  return (
    <Touchable
      style={[styles.defaultButton, button.ButtonStyle ?? styles.defaultTransparentButton]}
      onPress={(event) => {
        const run = () => button.onPress?.(event);
        if (button.closeModalOnPress === false) run();
        else dispatch(closeAfter(run));
      }}
    >
      <Text style={[styles.defaultTextColor, button.TextStyle ?? styles.defaultTransparentButtonText]}>
        {button.text}
      </Text>
    </Touchable>
  );
}

export const ModalWindow = withTheme((_: { readonly theme: ThemeName }) => {
  const dispatch = useAppDispatch();
  const { title, content: Content = '', buttons, defaultAction } = useSlice(modalSlice);

  // Read the theme now: the user may have changed it since the root was drawn.
  const styles = getResetPasswordModalStyles(getTheme());
  const leave = () => {
    dispatch(closeAfter(() => isFunction(defaultAction) && defaultAction()));
  };
  const shownButtons = buttons?.length ? buttons : [{ text: t('Commons.Close'), ...FILLED }];
  return (
    <FrontWindow label={title} animation="fade" onClose={leave}>
      <InTheMiddle backdrop="ModalWindow.Backdrop" onLeave={leave}>
        <View style={styles.modalView} accessibilityViewIsModal>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <ScrollView style={layout.body} keyboardShouldPersistTaps="handled">
            {typeof Content === 'string' ? <Text style={styles.message}>{Content}</Text> : <Content />}
          </ScrollView>
          <View style={styles.modalFooter}>
            {shownButtons.map((button) => (
              <FooterButton key={button.text} button={button} />
            ))}
          </View>
        </View>
      </InTheMiddle>
    </FrontWindow>
  );
});
