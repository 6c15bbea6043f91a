import type { ComponentType } from 'react';
import { Buttons } from './Buttons';
import { Forms } from './Forms';
import { Icons } from './Icons';
import { Inputs, Pins } from './Inputs';
import { Layout } from './Layout';
import { List, OtherLists, Sections } from './Lists';
import { Notices } from './Notices';
import { Pickers } from './Pickers';

export const pages: Readonly<Record<string, ComponentType>> = {
  Buttons,
  Forms,
  Inputs,
  Pins,
  Pickers,
  List,
  Sections,
  OtherLists,
  Layout,
  Notices,
  Icons,
};
