import type { Page } from '@playwright/test';

/** The customer comes back to the shop after so many hours in another tab. */
export const comeBackAfter = (page: Page, hours: number) =>
  page.evaluate((hours) => {
    const { now } = Date;
    Date.now = () => now() + hours * 60 * 60_000;
    document.dispatchEvent(new Event('visibilitychange'));
  }, hours);
