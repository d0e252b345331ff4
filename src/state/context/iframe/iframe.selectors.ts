/*
 * Reads the iframe slice through the shared selectors, adding none of its own.
 */
import { BaseSelectors } from '@state/base/base-selectors';
import { IFRAME_KEY, IframeState } from './iframe.reducer';

export const IframeSelectors = new BaseSelectors<IframeState>(IFRAME_KEY);
