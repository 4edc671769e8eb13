import { getNewWorkflowParams } from '@/core/common';
import { AppConfig } from '@/core/config';
import { FormConsts } from '@/core/forms/FormConsts';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';

export const tenant = new CompanyHelper();

export const isNewWorkflow = () => getNewWorkflowParams(FormConsts.FORMTYPE_PROCESSLEAVEFORM);

export const backEndVersion = () => session.loginResponseData?.BackGroundVersion ?? '';

/** The newer duration request, repetition, and photos that go up before the form. */
export const isNewDurationMode = () => backEndVersion().includes('Y');

export const isLearning = () => tenant.isOneOf(AppConfig.companysCode.Learning);
