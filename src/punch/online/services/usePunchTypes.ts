import { useCallback, useEffect, useState } from 'react';
import { PunchConfig, PunchService, type PunchType, type PunchTypeChoice } from '@/punch/core';
import { showError } from '@/ui/showError';
import { ways } from './ways';

const offered = () => PunchConfig.getPunchTypes()?.filter((type) => type in ways);
const firstChoice = () => PunchService.getDefaultPunchType(offered() ?? []);

export interface PunchTypes {
  /** Undefined until they are known. */
  types: readonly PunchType[] | undefined;
  choice: PunchTypeChoice | undefined;
  choose(choice: PunchTypeChoice): void;
  load(): Promise<void>;
}

/** The ways to punch that the company allows, and the one at hand. */
export function usePunchTypes(): PunchTypes {
  const [types, setTypes] = useState(offered);
  const [choice, choose] = useState<PunchTypeChoice | undefined>(firstChoice);

  const load = useCallback(async () => {
    await PunchService.getPunchConfig().catch(showError);
    setTypes(offered() ?? []);
    choose(firstChoice());
  }, []);
  useEffect(() => {
    if (!offered()) void load();
  }, [load]);
  return { types, choice, choose, load };
}
