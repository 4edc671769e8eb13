import { useCallback, useEffect, useState } from 'react';
import {
  createGpsPunch,
  type FlowOptions,
  PunchConfig,
  type PunchFlow,
  PunchService,
  type PunchType,
  type PunchTypeChoice,
} from '@/punch/core';
import { showError } from '@/ui/showError';

/** The ways to punch that have a page; another one is a line here. */
export const punches: Partial<Record<PunchType, (options: FlowOptions) => PunchFlow>> = {
  APP_GPS: createGpsPunch,
};

const offered = () => PunchConfig.getPunchTypes()?.filter((type) => type in punches);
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
