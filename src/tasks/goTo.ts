import { FunOpen } from '../core/FunOpen';
import { FormID } from '../core/ids/FormID';
import { MissionType } from '../core/ids/MissionType';
import { FormEntityMap, mainRoom } from '../core/screens/FormEntityMap';
import { formOf } from '../core/screens/FormRouter';
import { openForm, openWhenLoaded } from '../core/screens/openForm';
import { TipDialog } from '../core/tips/TipDialog';

/** Opens a screen of the main story. The main room closes only once that screen is loaded, so that the stage is never empty. */
const toStory = (id: typeof FormID.PLOTMAINCHAPTER | typeof FormID.PLOTENTRANCEMAIN) => (): void =>
  openWhenLoaded(formOf(id).screenOf!(), () => {
    openForm(id);
    FormEntityMap.closeForm(FormID.MAINR_ROOM);
  });
const toChapters = toStory(FormID.PLOTMAINCHAPTER);
const toHero = (): void => mainRoom()?.showChuyouHandler();
const toDates = (): void => {
  toHero();
  openForm(FormID.APPOINTMENT);
};
const toDraw = (): void => mainRoom()?.showDrawCard();
const toCards = (): void => openForm(FormID.CARDOPERATION);
const toCat = (): void => mainRoom()?.openCatMain();
const toPhone = (): void => mainRoom()?._checkPermission();

/** Opens the screen for each kind of mission. Kinds that progress by themselves, such as the mental level, have none. */
const places: { readonly [Kind in MissionType]?: (autoAlert: boolean) => void } = {
  [MissionType.READ_POLT]: toChapters,
  [MissionType.ALLPLOTSELECTION]: toChapters,
  [MissionType.CG]: toChapters,
  [MissionType.READ_BRANCH_POLT]: toStory(FormID.PLOTENTRANCEMAIN),
  [MissionType.TOUCH_PERSON]: toHero,
  [MissionType.SEND_GIFT]: toHero,
  [MissionType.GIFT_COMPOUND]: toHero,
  [MissionType.GOODFEELLEVEL]: toHero,
  [MissionType.GIFTBACK]: toHero,
  [MissionType.DECORATE]: toHero,
  [MissionType.READ_FUYUE]: toDates,
  [MissionType.LISTEN_DREAM]: toDates,
  [MissionType.BUJIEZHIMI]: toDates,
  [MissionType.DRAW_CARD]: toDraw,
  [MissionType.SSRNum]: toDraw,
  [MissionType.CARDNUM]: toDraw,
  [MissionType.CARD_UP_GRADE]: toCards,
  [MissionType.CARD_UP_STAR]: toCards,
  [MissionType.CARDUPTOLEVEL]: toCards,
  [MissionType.CARDPIECE]: toCards,
  [MissionType.FINISH_WEITUO]: () => openForm(FormID.DELEGATEMAINNEW),
  [MissionType.GET_CLUE]: toCat,
  [MissionType.FEED_CAT]: toCat,
  [MissionType.CATOUT]: toCat,
  [MissionType.GETGRASS]: toCat,
  [MissionType.MESSAGE]: toPhone,
  [MissionType.PHONE]: toPhone,
  [MissionType.CHECKIN]: autoAlert => openForm(FormID.WELFAREMAIN, 0, autoAlert),
  [MissionType.MEET]: () => openForm(FormID.SWEET_ENCOUNTER),
};

interface From {
  /** The screen with the button that the player has tapped. This screen closes. */
  from: FormID;
  /** Opens the welfare screen only if today's sign-in is still to be claimed. */
  autoAlert?: boolean;
}

/** Opens the screen where missions and achievements of a kind are done, or tells how that feature is unlocked. */
export function goTo(kind: number, { from, autoAlert = false }: From): void {
  if (!FunOpen.getFunOpenBuyType(kind)) return TipDialog.showTipDialogEx(`achievemen_fun_unlock_${kind}`);
  FormEntityMap.closeForm(from);
  places[kind as MissionType]?.(autoAlert);
}
