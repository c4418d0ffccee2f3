/**
 * The places of the stories (../../story/places.md): the drawing of each, and its options. A new place is a row here. No picture is drawn in
 * this file, so that whoever only reads the screenplays can load it as well.
 */
import type { OptionsOf, Place } from '../scenes';
import type { PlaceLight } from '../scenes/light';

/** The name of a drawing; or its name, its options, and what is different about the light on people there. */
type Row = { [Name in Place]: Name | readonly [Name, OptionsOf<Name>, Partial<PlaceLight>?] }[Place];

/**
 * A plain string stands for a drawing with default options and unchanged light. A row that changes
 * only the light still needs an options object before it, since the light is the third element.
 * Row ties each drawing to its own option type, so an option of another drawing does not compile,
 * but the keys are plain strings and are not checked. Several keys may lead to one drawing:
 * harbour and harbour_dance both give quay and share one options object, while street_closed and
 * street_beat have equal options in two separate objects, which count as different for drawing.
 */
const rows: Readonly<Record<string, Row>> = {
  office: 'agency',
  office_dark: ['agency', { dark: true }, { lamp: 'moon', x: 560 }],
  office_visited: ['agency', { visited: true }],
  office_cat_away: ['agency', { cat: false }],
  office_cat_awake: ['agency', { cat: 'awake' }],
  office_cleared: ['agency', { cat: false, boats: false }],
  office_postcards: ['agency', { postcards: true }],
  office_without_boats: ['agency', { boats: false }],
  street: 'street',
  street_lamp: ['street', { isAgencyLit: true }],
  street_cat: ['street', { isCatBehindCurtain: true }],
  street_watches: ['street', { watches: true }],
  street_window_open: ['street', { isDormerOpen: true }],
  street_unlit: ['street', { lamps: 'none' }, { lamp: 'moon' }],
  street_lamplighter: ['street', { lamps: 'none' }, { lamp: 'moon' }],
  street_last_lamp: ['street', { lamps: 'last' }, { x: 1148 }],
  street_closed: ['street', { isClosed: true }],
  street_closed_lamp: ['street', { isClosed: true, isAgencyLit: true }],
  street_awake: ['street', { isClosed: true, isAwake: true }],
  street_beat: ['street', { isClosed: true }],
  street_beat_dark: ['street', { isClosed: true }],
  street_beat_followed: ['street', { isClosed: true }],
  street_from_cart: 'street',
  quay_wall: 'quayWall',
  quay_gap: ['quayWall', { gap: true }],
  back_steps: 'backSteps',
  back_steps_open: ['backSteps', { open: true }],
  back_steps_whole: ['backSteps', { whole: true }],
  back_lane: 'backLane',
  locked_house: 'lockedHouse',
  harbour: 'quay',
  harbour_unlit: ['quay', { lighthouseIsLit: false }],
  harbour_dance: 'quay',
  harbour_ship_below: 'quay',
  open_sea: 'openSea',
  watch_hut: 'watchHut',
  ticket_booth: 'ticketBooth',
  ticket_booth_open: ['ticketBooth', { open: true }],
  harbour_ship: 'harbour',
  harbour_ship_gangway: ['harbour', { hasGangway: true }],
  harbour_ship_boarding: ['harbour', { catGoesOnBoard: true }],
  harbour_ship_unlit: ['harbour', { lighthouseIsLit: false, hasGangway: true }],
  ship_deck: 'shipDeck',
  ship_bridge: 'shipBridge',
  ship_corridor: 'shipCorridor',
  ship_cabin: 'shipCabin',
  ship_cabin_bare: ['shipCabin', { bare: true }],
  ship_dining: 'shipDining',
  ship_dining_cleared: ['shipDining', { cups: false }],
  ship_ballroom: 'shipBallroom',
  ship_studio: 'shipStudio',
  ship_studio_done: ['shipStudio', { finished: true }],
  ship_lost: 'shipLost',
  bar: 'bar',
  bar_chess: ['bar', { chess: true }],
  bar_alley: 'barAlley',
  first_aid: ['clinic', { largeMoon: true }],
  clinic: 'clinic',
  clinic_sheets: ['clinic', { sheets: true }],
  clinic_dark: ['clinic', { dark: true }, { lamp: 'moon' }],
  clinic_lantern: ['clinic', { dark: true, lantern: true }, { lamp: 'lamp', x: 0 }],
  cellar: 'cellar',
  station: 'station',
  kitchen: 'kitchen',
  kitchen_hill: 'kitchenOnHill',
  clock_tower: 'clockTower',
  tower_square: 'towerSquare',
  lighthouse: 'lighthouse',
  lighthouse_unlit: ['lighthouse', { dark: true }, { x: 600 }],
  lighthouse_top: 'gallery',
  lamp_room: 'lampRoom',
  library: 'library',
  library_dark: 'library',
  archive: 'archive',
  archive_empty: ['archive', { empty: true }],
  theatre: 'theatre',
  theatre_full: ['theatre', { full: true }],
  theatre_on_air: ['theatre', { signal: '#ff2a2a' }],
  theatre_green: ['theatre', { signal: '#2aff6a' }],
  theatre_stage: 'theatreStage',
  cafe: 'cafe',
  cafe_full: ['cafe', { full: true }],
  platform: 'platform',
  platform_empty: ['platform', { hasTrain: false }],
  tram: 'tram',
  tram_seats: 'tramSeats',
  park: 'park',
  park_barber: ['park', { barber: true }],
  park_barber_seated: ['park', { seated: true }],
  rooftop: 'rooftop',
  rooftop_motorbike: ['rooftop', { hasMotorbike: true }],
  rooftop_riding: ['rooftop', { rides: true }],
  tiled_roof: 'tiledRoof',
  tiled_roof_call: ['tiledRoof', { beyond: true }],
  tiled_roof_hidden: ['tiledRoof', { hidden: true }],
  balcony: 'balcony',
  hospital: 'hospital',
  ward: 'ward',
  ward_uncovered: ['ward', { asleep: 'uncovered' }],
  ward_tucked: ['ward', { asleep: 'tucked' }],
  ward_dark: ['ward', { dark: true, asleep: 'tucked' }, { lamp: 'lamp' }],
  ward_uncovered_dark: ['ward', { dark: true, asleep: 'uncovered' }, { lamp: 'lamp' }],
  stairwell: 'stairwell',
  stairwell_locked: ['stairwell', { isLocked: true }],
  stairwell_steps: ['stairwell', { fromSteps: true }, { x: 300 }],
  bare_room: 'bareRoom',
  bare_room_cat: ['bareRoom', { has: 'cat' }],
  bare_room_chairs: ['bareRoom', { has: 'chairs' }],
  bare_room_piano: ['bareRoom', { has: 'piano' }],
  bare_room_stove: ['bareRoom', { has: 'stove' }],
  twin_room: 'twinRoom',
  twin_room_visited: ['twinRoom', { visited: true }],
  twin_room_unlit: ['twinRoom', { lit: false }, { lamp: 'moon', x: 780 }],
  blue_bedroom: 'blueBedroom',
  live_room: 'liveRoom',
  live_room_empty: ['liveRoom', { bowlIs: 'empty' }],
  live_room_fed: ['liveRoom', { bowlIs: 'full' }],
  live_room_bowl_away: ['liveRoom', { bowlIs: 'away' }],
  attic: 'attic',
  attic_open: ['attic', { open: true }],
  hill_steps: 'hillSteps',
  hill_door: ['hillSteps', { atDoor: true }],
  large_bed: 'largeBed',
  ceiling: 'bedroom',
  moon_hill: 'moonHill',
  home_hill: ['moonHill', { home: 'lit' }],
  home_hill_unlit: ['moonHill', { home: 'unlit' }],
  room_night: 'room',
  waiting_hall: 'waitingHall',
  court: 'court',
  court_dark: ['court', { dark: true }, { lamp: 'moon' }],
  questioning: 'questioning',
};

/** Drawings in which more than the light changes with the hour, and their options for these hours. */
export const atHour: { readonly [Name in Place]?: Readonly<Record<string, OptionsOf<Name>>> } = {
  agency: { dawn: { hour: 'day' }, day: { hour: 'day' }, dusk: { hour: 'dusk' } },
  gallery: { dusk: {}, night: { night: true } },
  hillSteps: { day: { hasPot: true } },
  shipCabin: { dawn: { dawn: true } },
  shipCorridor: { dawn: { dawn: true } },
  stairwell: { dusk: { isDusk: true } },
  tramSeats: { night: { isEarly: true } },
  waitingHall: { dawn: { dark: true } },
};

/**
 * Holds names of drawings, not keys of places, so one entry settles the matter for every row with
 * that drawing: street also covers street_cat and street_closed_lamp. A new drawing under the open
 * sky has to be entered here as well as in the rows, as a missing entry raises no error and simply
 * makes the place count as indoors.
 */
const outdoors: ReadonlySet<Place> = new Set<Place>([
  'backLane',
  'backSteps',
  'balcony',
  'barAlley',
  'gallery',
  'harbour',
  'hillSteps',
  'lighthouse',
  'lockedHouse',
  'moonHill',
  'openSea',
  'park',
  'platform',
  'quay',
  'quayWall',
  'rooftop',
  'shipDeck',
  'street',
  'ticketBooth',
  'tiledRoof',
  'towerSquare',
]);

/**
 * Also goes by drawing, so harbour_dance is at sea through quay. Every entry here is in the
 * outdoor set too, but the two are looked up independently, and rooms on board such as shipCabin
 * or shipDining are in neither.
 */
const atSea: ReadonlySet<Place> = new Set<Place>([
  'gallery',
  'harbour',
  'lighthouse',
  'openSea',
  'quay',
  'quayWall',
  'shipDeck',
  'ticketBooth',
]);

/**
 * A row in its resolved form: every field is filled in, so readers need not tell a bare name from
 * a tuple or check for missing options.
 */
interface StoryPlace {
  /**
   * Only the name, which keeps this module free of drawing code. It does not identify a place,
   * because several keys can share it.
   */
  drawing: Place;
  /**
   * The type is loose here, as the match between options and drawing has already been checked in
   * the rows. Pass this object on as it is: a copy with equal contents is a new object, and the
   * place would be drawn again for it.
   */
  options: object;
  /**
   * Holds just the values that differ, and is empty when the row names none. For lighthouse_unlit
   * it is x 600 without a lamp, so a reader must supply the rest.
   */
  light: Partial<PlaceLight>;
  /** Whether rain and snow fall there, also in front of the people. */
  isOutdoors: boolean;
  /** Whether the sea is heard there. */
  isAtSea: boolean;
}

/** One object for all places without options, as a place is drawn again for each object. */
const none = {};

/** The places of the stories by their keys. */
export const places: ReadonlyMap<string, StoryPlace> = new Map(
  Object.entries(rows).map(([key, row]) => {
    // The bare name is wrapped in a tuple first because strings can be destructured too: 'bar'
    // would otherwise give 'b' as drawing, 'a' as options and 'r' as light. After wrapping, the
    // missing elements are undefined and both fall back to the shared empty object.
    const [drawing, options = none, light = none] = typeof row === 'string' ? ([row] as const) : row;
    // Both flags are looked up by drawing rather than by key: lighthouse_top becomes gallery and
    // gets true twice, bar_alley becomes barAlley and is outdoors but not at sea. The map is built
    // once on loading, so each key keeps the same options object for every later lookup.
    return [key, { drawing, options, light, isOutdoors: outdoors.has(drawing), isAtSea: atSea.has(drawing) }];
  }),
);
