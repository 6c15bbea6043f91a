import type { ComponentType } from 'react';

/** Gives the platform the component that it starts the app with, under the name that it asks for. */
export type RegisterRoot = (name: string, component: ComponentType) => void;
