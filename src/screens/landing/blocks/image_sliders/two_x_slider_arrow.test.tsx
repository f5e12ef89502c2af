/*
 * Checks the arrow mode of the row by clicking its arrows and reading which ones remain. The page
 * under test comes from scroll events, so the mocks have to supply both sizes and an event for
 * each scroll.
 */
import { cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { CardLayout } from '@/shop/landing/landing_model';
import { drawOnPage } from '@/test_page';
import { TwoXSliderArrow } from './two_x_slider_arrow';

afterEach(cleanup);

test('the arrows move one entry at a time and hide where the row ends', () => {
  // A scroll range of 400 - 200 = 200 over four entries, two in view, gives stops at 0, 100 and
  // 200. jsdom does no layout, so without these values the sizes would be 0.
  vi.spyOn(HTMLElement.prototype, 'clientWidth', 'get').mockReturnValue(200);
  vi.spyOn(HTMLElement.prototype, 'scrollWidth', 'get').mockReturnValue(400);
  vi.spyOn(HTMLElement.prototype, 'scrollTo').mockImplementation(function (this: Element, to) {
    this.scrollLeft = (to as ScrollToOptions).left!;
    fireEvent.scroll(this);
  });
  const card = CardLayout.fromJson({ list: [{}, {}, {}, {}] });
  drawOnPage(<TwoXSliderArrow card={card} blockIndex={0} pageName="home" arrows />);
  const arrows = () =>
    screen.queryAllByLabelText(/Next|Previous/).map((arrow) => arrow.getAttribute('aria-label'));

  expect(arrows()).toEqual(['Next']);
  fireEvent.click(screen.getByLabelText('Next'));
  expect(arrows()).toEqual(['Previous', 'Next']);
  fireEvent.click(screen.getByLabelText('Next'));
  expect(arrows()).toEqual(['Previous']);
  fireEvent.click(screen.getByLabelText('Previous'));
  expect(arrows()).toEqual(['Previous', 'Next']);
});
