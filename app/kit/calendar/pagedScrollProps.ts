import type { ReactNode, RefObject } from 'react';
import type { ScrollViewInstance, ScrollViewProps } from 'react-native';

export type PagedScrollProps = Pick<ScrollViewProps, 'contentOffset' | 'onScroll' | 'style'> & {
  ref: RefObject<ScrollViewInstance | null>;
  children: ReactNode;
  /** How many have a place there, drawn or not. */
  pageCount: number;
  pageWidth: number;
  onChangeWidth: (width: number) => void;
  /** A swipe has come to rest here. */
  onSettle: (offset: number) => void;
};
