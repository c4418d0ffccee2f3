/** The page on which `npm run shots` draws views, one at a time and without their screens. */
import { clock } from '../src/engine/Clock';
import { loader } from '../src/engine/Loader';
import { stage } from '../src/engine/Stage';
import { skinsOf, views } from '../src/engine/view';
import { StageConfig } from '../src/start/StageConfig';

declare global {
  /** Shows a view alone. */
  var showView: (fullName: string) => Promise<void>;
  var viewNames: () => string[];
}

import.meta.glob('../src/**/ui/*.ts', { eager: true });

const load = (files: string[]) => new Promise<void>(done => loader.load(files, { done }));

StageConfig.init();
await stage.start({ host: document.body, width: StageConfig.width, height: StageConfig.height, background: '#6a6996' });
await new Promise<void>(done => loader.enableVersions('version.json', done));
await new Promise<void>(done => loader.enableAtlases('fileconfig.json', done));
await load(['fonts/sy.ttf', 'fonts/sy_bold.ttf', 'fonts/att.ttf']);

globalThis.viewNames = () => [...views.keys()].toSorted();
globalThis.showView = async fullName => {
  const { type: Type, def } = views.get(fullName)!;
  await load(skinsOf(def));
  for (const child of [...stage.children]) child.destroy();
  const view = stage.addChild(new Type(fullName.slice(fullName.lastIndexOf('.') + 1)));
  if (!def.width && !def.height) view.size(stage.width, stage.height);
  view.pos((stage.width - view.width) / 2, (stage.height - view.height) / 2);
  clock.run(1000); // entrances are over
  stage.draw();
};
