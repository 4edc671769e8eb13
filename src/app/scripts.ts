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

/** Loads a part of the browser app: its own script and those that it shares with other parts, as the build lists them. */
export async function loadScripts(list: string): Promise<void> {
  await Promise.all(list.split(' ').map(loadScript));
}
