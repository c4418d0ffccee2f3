import { moonStones, STONE_BAG } from '../../src/common/spending/moonStones';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { typeOf } from '../rules/goods';
import { deliver, productOf, type Product } from '../rules/products';

/**
 * An order keeps the product as it was offered, so that the player gets it even if the offer ends before the payment arrives. A paid order
 * is delivered even if the phone reports a failure, since the money is gone.
 */
interface Order {
  tradeNo: string;
  product: Product;
  state: 'open' | 'closed' | 'delivered';
  /** When the payment arrives from the phone's store; undefined before the player has paid. */
  paidAt?: number;
}

declare module '../machinery/Player' {
  interface Player {
    orders: Order[];
  }
}

const orderOf = ({ orders }: Player, tradeNo: string): Order =>
  orders.find(order => order.tradeNo === tradeNo) ?? refuse('2600006', `she has no order ${tradeNo}`);

/** The state of an order as a number of the client's protocol. */
const orderStateOf = ({ state, paidAt }: Order): -1 | 0 | 2 => (state === 'delivered' ? 2 : state === 'closed' && !paidAt ? -1 : 0);

export const feature: Feature = {
  startData: { orders: { new: [], mid: [], late: [] } },

  /** Delivers paid orders, even if the phone has not reported back. */
  beforeCall: (player: Player, world: World) => {
    for (const order of player.orders) {
      if (order.state === 'delivered' || !order.paidAt || world.now < order.paidAt) continue;
      order.state = 'delivered';
      deliver(player, order.product, world);
    }
  },

  routes: {
    'pay/queryInfo': ({ productId }, player, world) => {
      const product = productOf(player, productId, world);
      const tradeNo = `${player.user.userId}-${player.orders.length + 1}`;
      player.orders.push({ tradeNo, product, state: 'open' });
      const { money, showInfo, productType } = product;
      return { tradeNo, money, showInfo, productTypeAndId: `${productType}_${productId}` };
    },

    /** Sets the hero whose moonstones a pack contains. */
    'pay/selectBagStarMeterial': ({ tradeNo, meterialId: type }, player) => {
      const order = orderOf(player, tradeNo);
      const stone = moonStones.find(id => typeOf(id) === type);
      if (order.product.productType !== STONE_BAG || !stone) return refuse('1000008', `no stone ${type} comes with ${tradeNo}`);
      if (order.state !== 'open' || order.paidAt) refuse('1000008', `${tradeNo} is settled already`);
      order.product = { ...order.product, goods: order.product.goods.map(({ num }) => ({ type, id: stone, num })) };
      return { result: true };
    },

    'pay/checkInfo': ({ tradeNo }, player) => orderStateOf(orderOf(player, tradeNo)),

    'pay/payFailure': ({ tradeNo }, player) => {
      const order = orderOf(player, tradeNo);
      if (order.state === 'open') order.state = 'closed';
    },

    'pay/queryPayGoodId': ({ tradeNo }, player) => {
      const { state, product } = orderOf(player, tradeNo);
      return state === 'delivered' ? { result: true, goodList: product.goods } : { result: false };
    },
  },

  platform: {
    /** The phone's store has taken the money. The payment arrives after `ms` milliseconds. */
    pay: ({ tradeNo = '', ms = '0' }, player, { now }) => {
      const order = orderOf(player, tradeNo);
      order.paidAt ??= now + Number(ms);
    },
  },
};
