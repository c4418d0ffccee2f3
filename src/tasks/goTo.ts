import { FunOpen } from '../core/FunOpen';
import { FormID } from '../core/ids/FormID';
import { MissionType } from '../core/ids/MissionType';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { formOf } from '../core/screens/FormRouter';
import { openForm, openWhenLoaded } from '../core/screens/openForm';
import { TipDialog } from '../core/tips/TipDialog';

const room = () => FormEntityMap.getFormEntity(FormID.MAINR_ROOM);

/** The room leaves when the story has come: she never looks at an empty stage. */
const toStory = (id: typeof FormID.PLOTMAINCHAPTER | typeof FormID.PLOTENTRANCEMAIN) => (): void =>
  openWhenLoaded(formOf(id).screenOf!(), () => {
    openForm(id);
    FormEntityMap.closeForm(FormID.MAINR_ROOM);
  });
const toChapters = toStory(FormID.PLOTMAINCHAPTER);
const toHim = (): void => room()?.showChuyouHandler();
const toDates = (): void => {
  toHim();
  openForm(FormID.APPOINTMENT);
};
const toDraw = (): void => room()?.showDrawCard();
const toCards = (): void => openForm(FormID.CARDOPERATION);
const toCat = (): void => room()?.openCatMain();
const toPhone = (): void => room()?._checkPermission();

/** Where each kind is done. What comes by itself, such as her mental level, has no place. */
const places: { readonly [Kind in MissionType]?: (autoAlert: boolean) => void } = {
  [MissionType.READ_POLT]: toChapters,
  [MissionType.ALLPLOTSELECTION]: toChapters,
  [MissionType.CG]: toChapters,
  [MissionType.READ_BRANCH_POLT]: toStory(FormID.PLOTENTRANCEMAIN),
  [MissionType.TOUCH_PERSON]: toHim,
  [MissionType.SEND_GIFT]: toHim,
  [MissionType.GIFT_COMPOUND]: toHim,
  [MissionType.GOODFEELLEVEL]: toHim,
  [MissionType.GIFTBACK]: toHim,
  [MissionType.DECORATE]: toHim,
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
  /** The screen on which she has tapped. It makes room. */
  from: FormID;
  /** Welfare opens only when today's sign-in is still to be taken. */
  autoAlert?: boolean;
}

/** Leads her to the place where missions and achievements of a kind are done, or says what opens it. */
export function goTo(kind: number, { from, autoAlert = false }: From): void {
  if (!FunOpen.getFunOpenBuyType(kind)) return TipDialog.showTipDialogEx(`achievemen_fun_unlock_${kind}`);
  FormEntityMap.closeForm(from);
  places[kind as MissionType]?.(autoAlert);
}
