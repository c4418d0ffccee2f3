/** The types of the server's answers, by feature. */
export type * from './accompany';
export type * from './base';
export type * from './card';
export type * from './cat';
export type * from './dates';
export type * from './delegate';
export type * from './hero';
export type * from './info';
export type * from './plot';
export type * from './redDot';
export type * from './shop';
export type * from './tasks';
export type * from './tip';
