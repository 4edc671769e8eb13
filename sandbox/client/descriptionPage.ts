import { page } from '../wire/endpoint';

/** Lays out a type's description, and tells the app its height and the links that are tapped. */
export const descriptionPage = () =>
  page(`<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<style>body{margin:0;overflow:hidden;font:13px/18px system-ui,sans-serif;color:#666B75;overflow-wrap:anywhere}p{margin:0}</style>
<div id="text" dir="auto"></div>
<script>
const app = window.ReactNativeWebView;
const tell = (message) => app ? app.postMessage(JSON.stringify(message)) : parent.postMessage(JSON.stringify(message), '*');
const text = document.getElementById('text');
const measure = () => tell({ type: 'height', data: text.offsetHeight });
function setText(html) { text.innerHTML = html; measure(); }
text.addEventListener('click', (event) => {
  const link = event.target.closest('a');
  if (link) { event.preventDefault(); tell({ type: 'url', data: link.href }); }
});
addEventListener('message', ({ source, data }) => {
  if (source !== parent || data.zarnCall !== 'setText') return;
  tell({ zarnCalled: data.id, taken: true });
  setText(data.data);
});
measure();
</script>`);
