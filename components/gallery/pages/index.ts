import type { ComponentType } from 'react';
import { Buttons } from './Buttons';
import { Forms } from './Forms';
import { Icons } from './Icons';
import { Inputs, Pins } from './Inputs';
import { Layout } from './Layout';
import { List, OtherLists, Sections } from './Lists';
import { Notices } from './Notices';
import { Pickers } from './Pickers';
import { Scanner, Suggestions } from './Screens';

export const pages: Readonly<Record<string, ComponentType>> = {
  Buttons,
  Forms,
  Inputs,
  Pins,
  Pickers,
  List,
  Sections,
  OtherLists,
  Scanner,
  Suggestions,
  Layout,
  Notices,
  Icons,
};
