import { use, useCallback, useEffect, useEffectEvent, useState } from 'react';
import { pauseAfter } from '@/core/pauses';
import { useEvent } from '@/core/useEvent';
import { onNetworkChange } from '@/host/app';
import { PunchConfig, PunchService, type PunchType, type PunchTypeChoice } from '@/punch/core';
import { Covered } from '@/ui/overlays/DialogHost';
import { showError } from '@/ui/overlays/showError';
import { ways } from './ways';

const offered = () => PunchConfig.getPunchTypes()?.filter((type) => type in ways);
const firstChoice = () => PunchService.getDefaultPunchType(offered() ?? []);

const SHORTEST_PAUSE = 2500;

export interface PunchTypes {
  /** Undefined until they are known. */
  types: readonly PunchType[] | undefined;
  /** The back end can't tell; it is asked again and again, ever more rarely. */
  hasFailed: boolean;
  choice: PunchTypeChoice | undefined;
  choose(choice: PunchTypeChoice): void;
  load(): Promise<void>;
}

/** The ways to punch that the company allows, and the one at hand. */
export function usePunchTypes(): PunchTypes {
  const [types, setTypes] = useState(offered);
  const [choice, choose] = useState<PunchTypeChoice | undefined>(firstChoice);
  const [failures, setFailures] = useState(0);

  const load = useCallback(async () => {
    await PunchService.getPunchConfig().catch((error) => offered() && showError(error));
    setTypes(offered());
    choose(firstChoice());
    setFailures((before) => (offered() ? 0 : before + 1));
  }, []);
  useEffect(() => {
    if (failures === 0) return;
    const timer = setTimeout(load, pauseAfter(failures, SHORTEST_PAUSE));
    return () => clearTimeout(timer);
  }, [failures, load]);

  // Whoever opens the page or comes back to it doesn't wait for the next try.
  const look = () => {
    if (!types) void load();
  };
  const back = useEffectEvent(look);
  const isCovered = use(Covered);
  useEffect(() => {
    if (!isCovered) back();
  }, [isCovered]);
  useEffect(() => onNetworkChange((isConnected) => isConnected && back()), []);
  useEvent('ENTER_FOREGROUND', look);
  useEvent('ISSCREENOPEN', look);
  // Whoever asks for another try sees that there is one.
  const tryAgain = () => {
    setFailures(0);
    return load();
  };
  return { types, hasFailed: failures > 0, choice, choose, load: tryAgain };
}
