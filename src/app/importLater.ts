declare global {
  /** The scripts of the browser's release that no start loads, and the places in this list of those a part needs. */
  var laterScripts: { from: string; names: string[]; placesOf: Record<number, number[]> };
}

const LONGEST_MS = 30_000;
const scripts = new Map<string, Promise<void>>();

function loadScript(name: string): Promise<void> {
  const known = scripts.get(name);
  if (known) return known;
  const script = document.createElement('script');
  const loaded = new Promise<void>((resolve, reject) => {
    const fail = () => reject(new Error(`${name} could not be loaded`));
    script.onload = () => resolve();
    script.onerror = fail;
    // A connection that hangs reports nothing.
    setTimeout(fail, LONGEST_MS);
  });
  // The next visit tries again.
  loaded.catch(() => scripts.delete(name));
  scripts.set(name, loaded);
  script.src = new URL(name, globalThis.laterScripts.from).href;
  document.head.append(script);
  return loaded;
}

/** What `import()` does in the browser's release. */
async function importLater(part: number): Promise<unknown> {
  const { names, placesOf } = globalThis.laterScripts;
  await Promise.all((placesOf[part] ?? []).map((place) => loadScript(names[place]!)));
  return (require as unknown as { importAll(part: number): unknown }).importAll(part);
}

module.exports = importLater;

export {};
