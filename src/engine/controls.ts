import { Button, CheckBox } from './Button';
import { DigitClip } from './DigitClip';
import { FrameAnimation } from './FrameAnimation';
import { Image } from './Image';
import { Label } from './Label';
import { List } from './List';
import { Box } from './Node';
import { Panel } from './Panel';
import { PictureClip } from './PictureClip';
import { ProgressBar } from './ProgressBar';
import { RichText } from './RichText';
import { Slider } from './Slider';
import { Sprite } from './Sprite';
import { Tab, ViewStack } from './Tab';
import { TextInput } from './TextInput';

/** The types of controls for scene trees. A new one is a class with setters for all properties that a tree may set, added to this table. */
export const controls = {
  Box,
  Button,
  CheckBox,
  DigitClip,
  FrameAnimation,
  Image,
  Label,
  List,
  Panel,
  PictureClip,
  ProgressBar,
  RadioGroup: Tab,
  RichText,
  Slider,
  Sprite,
  Tab,
  TextInput,
  ViewStack,
};

export type Controls = { [Kind in keyof typeof controls]: InstanceType<(typeof controls)[Kind]> };
