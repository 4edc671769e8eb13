import { useCallback, useEffect, useState } from 'react';
import { PunchConfig, PunchService, type PunchType, type PunchTypeChoice } from '@/punch/core';
import { showError } from '@/ui/overlays/showError';
import { ways } from './ways';

const offered = () => PunchConfig.getPunchTypes()?.filter((type) => type in ways);
const firstChoice = () => PunchService.getDefaultPunchType(offered() ?? []);

const AGAIN_MS = 5000;

export interface PunchTypes {
  /** Undefined until they are known. */
  types: readonly PunchType[] | undefined;
  /** The back end can't tell; it is asked again and again. */
  hasFailed: boolean;
  choice: PunchTypeChoice | undefined;
  choose(choice: PunchTypeChoice): void;
  load(): Promise<void>;
}

/** The ways to punch that the company allows, and the one at hand. */
export function usePunchTypes(): PunchTypes {
  const [types, setTypes] = useState(offered);
  const [choice, choose] = useState<PunchTypeChoice | undefined>(firstChoice);

  const [hasFailed, setFailed] = useState(false);

  const load = useCallback(async () => {
    await PunchService.getPunchConfig().catch((error) => offered() && showError(error));
    setTypes(offered());
    choose(firstChoice());
    setFailed(!offered());
  }, []);
  useEffect(() => {
    if (!offered()) void load();
  }, [load]);
  useEffect(() => {
    if (!hasFailed) return;
    const timer = setInterval(() => void load(), AGAIN_MS);
    return () => clearInterval(timer);
  }, [hasFailed, load]);
  return { types, hasFailed, choice, choose, load };
}
