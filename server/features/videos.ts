import { AdVideoType } from '../../src/core/ids/AdVideoType';
import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Feature } from '../machinery/Feature';
import { grant, multiplied } from '../rules/goods';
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
      const watched = player.videos.filter(video => video.adId === adId);
      const [video] = watched;
      if (!video) return { result: false }; // not watched yet: the client asks again
      player.videos = player.videos.filter(one => one.adId !== adId);
      if (adId === AdVideoType.TOUCH_SPEED) for (const { personId } of watched) ofHero(player.chimes, personId).restsUntil &&= world.now;
      const materialDTOS = adId === AdVideoType.FREE_DIAMOND ? multiplied(diamonds, watched.length) : [];
      grant(player, materialDTOS, world);
      return { result: true, materialDTOS };
    },
  },
  platform: { videoWatched: ({ adId, personId }, { videos }) => void videos.push({ adId: Number(adId), personId: Number(personId) }) },
};
