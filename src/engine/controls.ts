import { Button, CheckBox } from './Button';
import { Image } from './Image';
import { Label } from './Label';
import { List } from './List';
import { Box } from './Node';
import { Panel } from './Panel';

/**
 * The kinds of controls that a scene tree can name. To add one: write its class with a plain setter for everything that a tree
 * may set, and add it here.
 */
export const controls = { Box, Button, CheckBox, Image, Label, List, Panel };

export type Controls = { [Kind in keyof typeof controls]: InstanceType<(typeof controls)[Kind]> };
