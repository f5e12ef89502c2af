/*
 * With the Profile tab already selected on the tab host, a guest's tap on the button labelled
 * Login has to open the sign-in page, not the toast that names the current page.
 */
import { cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { appModel } from '@/core/state/app_models';
import { HomeProvider, PROFILE_TAB } from '@/shop/navigation/home_provider';
import { testBackend } from '@/test_backend';
import { drawOnPage } from '@/test_page';
import { BottomNavBar } from './bottom_nav_bar';

testBackend();
afterEach(cleanup);

test('a guest who is on the Profile tab still gets to the sign-in page', () => {
  appModel(HomeProvider).currentIndex = PROFILE_TAB;
  const { opened } = drawOnPage(<BottomNavBar isAppHome />);
  fireEvent.click(screen.getByRole('button', { name: 'Login' }));
  expect(opened()?.name).toBe('/SingInPage');
});
