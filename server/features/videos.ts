import { AdVideoType } from '../../src/core/ids/AdVideoType';
import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Feature } from '../machinery/Feature';
import { grant } from '../rules/goods';
import { ofHero } from '../rules/heroes';

declare module '../machinery/Player' {
  interface Player {
    /** Watched videos whose reward the player has not received yet. `personId` is the hero whose wind chime the video wakes. */
    videos: { adId: number; personId: number }[];
  }
}

const diamonds = [{ type: GoodsType.DIAMOND, id: 90001, num: 20 }];

export const feature: Feature = {
  startData: { videos: { new: [], mid: [], late: [] } },
  routes: {
    'ad/queryUserAdFinished': ({ adId }, player, world) => {
      const index = player.videos.findIndex(video => video.adId === adId);
      const [video] = index < 0 ? [] : player.videos.splice(index, 1);
      if (!video) return { result: false }; // not watched yet: the client asks again
      if (adId === AdVideoType.TOUCH_SPEED) ofHero(player.chimes, video.personId).restsUntil &&= world.now;
      const materialDTOS = adId === AdVideoType.FREE_DIAMOND ? diamonds : [];
      grant(player, materialDTOS, world);
      return { result: true, materialDTOS };
    },
  },
  platform: { videoWatched: ({ adId, personId }, { videos }) => void videos.push({ adId: Number(adId), personId: Number(personId) }) },
};
