import type { ComponentType } from 'react';

/** Registers the component that the platform starts the app with, under the name that the platform asks for. */
export type RegisterRoot = (name: string, component: ComponentType) => void;
