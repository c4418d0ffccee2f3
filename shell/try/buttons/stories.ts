/*
 * Test buttons that play stories, and one that wins a fight. Most rows open a story by a fixed id.
 * The fight needs the server first: it asks for the stops of the chapter, reports the win and then
 * opens the map. The prologue needs its files first and plays when the loader is done.
 */
import { DramaDecoder } from '../../../src/core/dramas/DramaDecoder';
import { FormID } from '../../../src/core/ids/FormID';
import { openForm } from '../../../src/core/screens/openForm';
import { TipDialog } from '../../../src/core/tips/TipDialog';
import { playDate } from '../../../src/dates/playDate';
import { PrefaceChapter } from '../../../src/drama/preface/PrefaceChapter';
import { PrefaceFiles } from '../../../src/drama/preface/PrefaceFiles';
import { loader } from '../../../src/engine/Loader';
import type { PlotChapterDTO } from '../../../src/net/answers/plot';
import { NetDao } from '../../../src/net/NetDao';
import { tellServer } from '../tellServer';

/** Wins the player's next fight on the chapter map, whatever the cards are, and opens the map. */
function winNextFight(): void {
  const success = async ({ userPlotRecordDTOS: stops }: PlotChapterDTO) => {
    // Takes the first fight that is unlocked and not finished; sections of the story and locked
    // fights are passed over. If there is none, a toast says so and the server is told nothing.
    const fight = stops.find(({ isFight, unlocked, finished }) => isFight && unlocked && !finished);
    if (!fight) return TipDialog.showTipDialog('The next stop is a section of the story');
    // Awaited, so that the map opens only after the win has been reported.
    await tellServer('winFight', { plotId: fight.plotId, stars: '3' });
    openForm(FormID.PLOTMAINCHAPTER);
  };
  NetDao.plot_queryPlot_new({ chapterId: -1 }, { success });
}

/** Plays a prologue file with every kind of step. Its first scenes need the files of prologue chapter 000. */
function playPrologueTry(): void {
  const name = 'preface_try';
  // Loaded together with the files of chapter 000, so that one callback covers both.
  const own = { url: DramaDecoder.changeUrl(`drama/preface_drama/${name}.json`) };
  // Chapter 000 is set up first, and the try file is played after that.
  const done = (): void => {
    PrefaceChapter.Instance.init('000');
    PrefaceChapter.Instance.playFile(name);
  };
  loader.load([...PrefaceFiles.getDramaResDataBuyIndex('000'), own], { group: 'PrefaceChapter', done });
}

export default {
  'Story: win the next fight': winNextFight,
  'Story: chapter 1': () => openForm(FormID.LOAD_DRAMA, '100'),
  'Story: his branch': () => openForm(FormID.LOAD_BRANCH_DRAMA, '1_1_1', 1, 1),
  'Story: a card': () => openForm(FormID.LOAD_CARD_DRAMA, 'card_1_1', 1, () => {}),
  'Story: everything': () => openForm(FormID.LOAD_DRAMA, 'everything'),
  'Story: all interactive scenes': () => openForm(FormID.LOAD_DRAMA, 'interactiveScenes'),
  'Story: everything in the prologue': playPrologueTry,
  'Story: a date': () => playDate(1, 1),
};
