import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ComponentType } from 'react';
import type { GestureResponderEvent, StyleProp, TextStyle, ViewStyle } from 'react-native';

export interface ModalWindowButton {
  /** Tells a button from the others of its window, so each has its own. */
  readonly text: string;
  readonly onPress?: (event: GestureResponderEvent) => unknown;
  /** Whether the window closes after `onPress`; it does unless this is false. */
  readonly closeModalOnPress?: boolean;
  /** Over the filled look. A button without it is drawn with a border only. */
  readonly ButtonStyle?: StyleProp<ViewStyle>;
  readonly TextStyle?: StyleProp<TextStyle>;
}

/** Makes a button the one that stands out. */
export const FILLED = { ButtonStyle: {}, TextStyle: {} } as const;

export interface ModalWindowOptions {
  readonly title?: string;
  /** A message, or what is drawn in its place. */
  readonly content?: string | ComponentType;
  /** The first one stands at the right. Without any there is a button that closes the window. */
  readonly buttons?: readonly ModalWindowButton[];
  /** Runs when the user leaves the window without choosing a button. */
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
