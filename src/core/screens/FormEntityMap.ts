import type { Node } from '../../engine/Node';
import { FormID } from '../ids/FormID';
import { LogUtil } from '../util/LogUtil';
import type { ScreenOf } from './Form';

/** Screens with a closing animation of their own. */
interface Leaving {
  exitForm?(): void;
}

const m_mapEntity = new Map<FormID, Node>();

/** The screens that were opened by a form id. Closed screens stay in the map: a screen is created once and opened again. */
export const FormEntityMap = {
  m_mapEntity,

  setFormEntity(id: FormID, screen: Node): void {
    m_mapEntity.set(id, screen);
  },

  getFormEntity<ID extends FormID>(id: ID): ScreenOf<ID> | undefined {
    return m_mapEntity.get(id) as ScreenOf<ID> | undefined;
  },

  closeForm(id: FormID): void {
    const screen: (Node & Leaving) | undefined = m_mapEntity.get(id);
    if (!screen) LogUtil.error(`获取界面实体出错。。id= ${id}`);
    else if (screen.exitForm) screen.exitForm();
    else screen.removeSelf();
  },
};

/** The main room, if it was opened before. It stays open below the other screens. */
export const mainRoom = (): ScreenOf<typeof FormID.MAINR_ROOM> | undefined => FormEntityMap.getFormEntity(FormID.MAINR_ROOM);

/** The screen on which the player meets a hero, if it was opened before. */
export const heroScreen = (): ScreenOf<typeof FormID.CHUYOUHEROFOSTER> | undefined => FormEntityMap.getFormEntity(FormID.CHUYOUHEROFOSTER);
