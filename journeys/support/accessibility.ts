/*
 * Runs axe inside a page and gives one line of text for each offending element, for journeys to
 * keep or to expect none of.
 */
import { expect, type Page } from '@playwright/test';
import axe from 'axe-core';

const LEVELS_A_AND_AA = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'];

export async function findViolations(page: Page) {
  // Evaluating the source defines `window.axe`, which the next call needs.
  await page.evaluate(axe.source);
  const { violations } = await page.evaluate(
    runOnly => (window as unknown as { axe: typeof axe }).axe.run({ runOnly }),
    LEVELS_A_AND_AA,
  );
  return violations.flatMap(({ id, nodes }) =>
    nodes.map(node => `${id}: ${node.failureSummary} ${node.html}`),
  );
}

// Asked again until whatever is fading in has its colours.
export const expectAccessible = (page: Page, timeout = 40_000) =>
  expect.poll(() => findViolations(page), { timeout }).toEqual([]);
