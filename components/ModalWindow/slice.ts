import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ComponentType } from 'react';
import type { GestureResponderEvent, StyleProp, TextStyle, ViewStyle } from 'react-native';

export interface ModalWindowButton {
  /** Every button of a window needs a text of its own, since that identifies it. */
  readonly text: string;
  readonly onPress?: (event: GestureResponderEvent) => unknown;
  /** Whether the window closes after `onPress`. It does unless this is false. */
  readonly closeModalOnPress?: boolean;
  /** Changes to the filled style. Without it the button only has a border. */
  readonly ButtonStyle?: StyleProp<ViewStyle>;
  readonly TextStyle?: StyleProp<TextStyle>;
}

/** Makes a button stand out. */
export const FILLED = { ButtonStyle: {}, TextStyle: {} } as const;

export interface ModalWindowOptions {
  readonly title?: string;
  /** A message, or a component to show instead. */
  readonly content?: string | ComponentType;
  /** The first button is on the right. Without buttons there is one that closes the window. */
  readonly buttons?: readonly ModalWindowButton[];
  /** Called when the user leaves the window without pressing a button. */
  readonly defaultAction?: () => unknown;
}

export interface ModalWindowState extends ModalWindowOptions {
  readonly isModalVisible: boolean;
}

const initialState: ModalWindowState = {
  isModalVisible: false,
  title: '',
  content: '',
  buttons: [],
  defaultAction: () => {},
};

export const modalSlice = createSlice({
  name: 'ModalWindow',
  initialState,
  reducers: {
    show_modal_window: (_state, { payload }: PayloadAction<ModalWindowOptions>) => ({
      ...payload,
      isModalVisible: true,
    }),
    close_modal: () => ({ ...initialState }),
  },
});

export const { show_modal_window: showModalWindow, close_modal: closeModal } = modalSlice.actions;
