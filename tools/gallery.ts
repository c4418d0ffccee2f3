/** The page on which `npm run shots` shows single views without the code of their screens. */
import { DesignSize } from '../src/core/screens/DesignSize';
import { loader } from '../src/engine/Loader';
import { stage } from '../src/engine/Stage';
import { views } from '../src/engine/view';
import { Handset } from '../src/phone/base/Handset';
import { PhonePage } from '../src/phone/base/PhonePage';
import { StageConfig } from '../src/start/StageConfig';
import { StartupResList } from '../src/windows/HealthAdvice';
import { settle } from './inPage';

declare global {
  var viewNames: string[];
  /** Replaces everything on the stage by one view. */
  var showView: (fullName: string) => Promise<void>;
}

import.meta.glob('../src/**/ui/*.ts', { eager: true });

StageConfig.init();
const { designWidth, designHeight } = DesignSize;
await stage.start({ host: document.body, width: designWidth, height: designHeight, background: '#6a6996' });
await new Promise<void>(done => loader.enableVersions('version.json', done));
await new Promise<void>(done => loader.enableAtlases('fileconfig.json', done));
await new Promise<void>(done => loader.load(['fonts/sy.ttf', 'fonts/att.ttf', ...StartupResList()], { done }));

globalThis.viewNames = [...views.keys()].toSorted();
globalThis.showView = async fullName => {
  for (const child of [...stage.children]) child.destroy();
  const View = views.get(fullName)!.type;
  const name = fullName.slice(fullName.lastIndexOf('.') + 1).replace(/UI$/, '');
  const view = new View(name[0]!.toUpperCase() + name.slice(1)); // most screens have the name of their view, which is the key of the title
  (view instanceof PhonePage ? new Handset() : stage).addChild(view);
  await settle();
};
