/*
 * Builds a map page as one string, with the Leaflet style and script, the pin and the starting
 * position written into it. The page's script reports through `say`, which picks the web view's
 * channel or the parent window, and is moved through `take`. A flag set by a drag, an arrow key or
 * a click decides whether the end of a move is reported; `take` clears it, so a position sent in
 * isn't echoed back as a choice. Longitudes are wrapped before they are reported: 190 goes out as
 * -170.
 */
import { settings } from '@/core/config';
import type { Position } from '@/host/places/types';
import { vars } from '@/ui/theme';
import leaflet from './leaflet.json';

/**
 * A `<` is written as an escape that JavaScript reads back as the same character, so that no value
 * can close the script element early.
 */
const inScript = (value: unknown) => JSON.stringify(value).replace(/</g, '\\u003c');

/**
 * The tip is at the bottom centre of the 32 by 40 drawing; the page's margins shift it by 16 and
 * 40 to put that tip on the middle of the map.
 */
const pin = `<svg id="pin" viewBox="0 0 32 40"><path fill="${vars.$G_color_mainColorLight}" stroke="#fff" stroke-width="2"
d="M16 39C10 31 2 25 2 15.500a14 14 0 0 1 28 0C30 25 22 31 16 39z"/><circle cx="16" cy="15" r="5" fill="#fff"/></svg>`;

/**
 * A map under a fixed pin, in the coordinates of its tiles. It says "ready", and later each position that the person has
 * moved it to; a position that it is sent, it just shows.
 */
export const mapPage = (start: Position) => `<!doctype html><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<style>${leaflet.style}
html, body, #map { height: 100%; margin: 0; background: #eceae4 }
#pin { position: absolute; z-index: 999; left: 50%; top: 50%; width: 32px; margin: -40px -16px; pointer-events: none;
  filter: drop-shadow(0 2px 2px #0005) }
.leaflet-touch .leaflet-bar { border: 0; border-radius: 10px; overflow: hidden; box-shadow: 0 1px 4px #0003 }
.leaflet-touch .leaflet-bar a { width: 38px; height: 38px; line-height: 38px }</style>
<div id="map"></div>${pin}
<script>${leaflet.script}</script>
<script>
var say = function (text) {
  window.ReactNativeWebView ? ReactNativeWebView.postMessage(text) : parent.postMessage(text, '*');
};
var map = L.map('map', { touchZoom: 'center', scrollWheelZoom: 'center', doubleClickZoom: false, minZoom: 3 });
map.setView(${inScript(start)}, 16).attributionControl.setPrefix(false);
L.tileLayer(${inScript(settings.mapTiles)}, { attribution: ${inScript(settings.mapCredit)} }).addTo(map);
var isByHand = false;
var byHand = function () { isByHand = true; };
map.on('dragstart', byHand);
map.on('keydown', function (event) { if (/^Arrow/.test(event.originalEvent.key)) byHand(); });
map.on('click', function (event) { byHand(); map.panTo(event.latlng); });
map.on('moveend', function () {
  if (isByHand) say(JSON.stringify(map.getCenter().wrap()));
  isByHand = false;
});
function take(text) {
  isByHand = false;
  map.panTo(JSON.parse(text));
}
addEventListener('message', function (event) { if (event.source === parent) take(event.data); });
say('ready');
</script>`;
