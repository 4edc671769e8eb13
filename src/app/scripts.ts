const scripts = new Map<string, Promise<void>>();

function loadScript(src: string): Promise<void> {
  const known = scripts.get(src);
  if (known) return known;
  const script = document.createElement('script');
  const loaded = new Promise<void>((resolve, reject) => {
    script.onload = () => resolve();
    script.onerror = () => reject(new Error(`${src} could not be loaded`));
  });
  // The next visit tries again.
  loaded.catch(() => scripts.delete(src));
  scripts.set(src, loaded);
  script.src = src;
  document.head.append(script);
  return loaded;
}

declare global {
  /** The build's list of scripts with what several parts of the app need. */
  var sharedScripts: string[] | undefined;
}

/** Loads a part of the browser app: its script, followed by the places of those that it needs in the list. */
export async function loadScripts(part: string): Promise<void> {
  const [own = '', ...places] = part.split(' ');
  const folder = own.slice(0, own.lastIndexOf('/') + 1);
  const shared = places.map((place) => folder + globalThis.sharedScripts?.[Number(place)]);
  await Promise.all([...shared, own].map(loadScript));
}
