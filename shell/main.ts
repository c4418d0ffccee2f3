/*
 * Loaded beside the game by `npm start`: the stand-in phone, and what the address asks for.
 *
 *   ?form=Set     opens a screen right after the login, by the name of its id
 *   ?try          opens the test screen, with a button for every pop-up and screen
 */
import './install';

const asked = new URLSearchParams(location.search);

if (asked.has('try')) void import('./try/main');
if (asked.has('form')) void import('./openForm');
