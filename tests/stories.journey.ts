import { test as base, expect } from './fixtures';
import { button, stopClock } from './steps';

interface Fixtures {
  /** Opens the list of component stories, which this build shows in place of the app. */
  openStories: () => Promise<void>;
  openStory: (group: string, story: string) => Promise<void>;
  /** Texts of the alerts that the stories' callbacks open. */
  alerts: string[];
}

const test = base.extend<Fixtures>({
  alerts: async ({ page }, use) => {
    const alerts: string[] = [];
    page.on('dialog', (dialog) => {
      alerts.push(dialog.message());
      return dialog.accept();
    });
    await use(alerts);
  },
  openStories: async ({ page }, use) =>
    use(async () => {
      await page.goto('/app');
      await expect(page.getByRole('heading', { name: 'Card', exact: true })).toBeVisible();
    }),
  openStory: async ({ page, openStories, alerts: _ }, use) =>
    use(async (group, story) => {
      await openStories();
      await page
        .getByRole('button', { name: `${group}: ${story}`, exact: true })
        .first()
        .click();
    }),
});

test.use({ buildKeys: { STORY_BROWSER_ENABLED: 'true' } });

/** The decorators always draw boxes, so only a picture, a field, or a text or dot that stands out from its ground counts. */
function showsSomething(story: Element) {
  const groundOf = (element: Element | null): string => {
    if (!element) return 'rgb(255, 255, 255)';
    const { backgroundColor, backgroundImage } = getComputedStyle(element);
    if (backgroundImage !== 'none') return backgroundImage;
    return backgroundColor === 'rgba(0, 0, 0, 0)' ? groundOf(element.parentElement) : backgroundColor;
  };
  const drawn = [story, ...document.querySelectorAll('[aria-modal]')]
    .flatMap((frame) => [...frame.querySelectorAll('*')])
    .filter((element) => {
      const { width, height } = element.getBoundingClientRect();
      return width > 0 && height > 0;
    });
  return drawn.some((element) => {
    const { color, stroke } = getComputedStyle(element);
    if (element.matches('img, input, [role=progressbar], [role=switch]')) return true;
    if (element instanceof SVGGeometryElement) return stroke !== groundOf(element);
    const hasText = [...element.childNodes].some((node) => node instanceof Text && node.data.trim() !== '');
    if (hasText) return color !== groundOf(element);
    return element.childElementCount === 0 && groundOf(element) !== groundOf(element.parentElement);
  });
}

test('every story opens and draws its component without an error', async ({ page, openStories }) => {
  test.slow();
  await openStories();
  const stories = page.getByRole('button', { name: /: / });
  for (let place = 0, count = await stories.count(); place < count; place += 1) {
    const story = stories.nth(place);
    const name = await story.getAttribute('aria-label');
    await story.click();
    await expect
      .poll(() => page.getByTestId('story').evaluate(showsSomething), { message: name ?? '' })
      .toBe(true);
    // Sheets and modals of a story lie over the way back.
    await page.getByTestId('headerbarcustom2_action1').first().dispatchEvent('click');
    await expect(page.getByTestId('story'), name ?? '').toBeHidden();
  }
});

test('arguments are edited on the spot, and calls of callbacks are listed', async ({ page, openStory }) => {
  await openStory('ReusableButton', 'Custom');
  await page.getByRole('tab', { name: /^Controls/ }).click();
  await page.getByLabel('title', { exact: true }).fill('Confirm the order');
  const edited = page.getByRole('button', { name: 'Confirm the order' });
  await edited.click();
  await page.getByLabel('disable', { exact: true }).click();
  await edited.click({ force: true });
  await expect(page.getByRole('tab', { name: 'Actions (1)' })).toBeVisible();
  await page.getByText('Reset').click();
  await expect(page.getByRole('button', { name: 'Button Text' })).toBeEnabled();
});

test('a popup without close button leaves the back key aside, but a tap beside it closes it', async ({
  page,
  openStory,
  back,
}) => {
  const content = page.getByText('Popup Content');
  const tapBeside = () => page.getByTestId('pop-up-backdrop').click({ position: { x: 5, y: 5 } });

  await openStory('Popup', 'With Close Button Hidden');
  await page.getByText('Open Popup With Close Button Hidden').click();
  await content.click();
  await back();
  await expect(content).toBeVisible();
  await expect(page.getByTestId('popup-button')).toBeHidden();
  await tapBeside();
  await expect(content).toBeHidden();

  await openStory('Popup', 'Default');
  for (const close of [back, tapBeside, () => page.getByTestId('popup-button').click()]) {
    await page.getByText('Open Popup', { exact: true }).click();
    await expect(content).toBeVisible();
    await close();
    await expect(content).toBeHidden();
  }
});

test('the camera survives a failed photo, goes back from the photo to the picture, then closes', async ({
  page,
  openStory,
  back,
  alerts,
}) => {
  await openStory('CameraWithPreview', 'Default');
  const opener = page.getByText('Open Camera View');
  const shutter = page.getByRole('button', { name: 'Take photo' });
  const addPhoto = page.getByRole('button', { name: 'ADD PHOTO' });

  await opener.click();
  await page.evaluate(() => window.handheld.camera.next({ error: 'The lens is stuck' }));
  await shutter.click();
  await expect(addPhoto).toBeHidden();
  await page.getByRole('switch', { name: 'Torch' }).click();
  await shutter.click();
  await addPhoto.click();
  expect(alerts).toEqual(['Image Captured']);

  await back();
  await expect(shutter).toBeVisible();
  await expect(page.getByRole('switch', { name: 'Torch' })).toBeChecked();
  await back();
  await expect(opener).toBeVisible();

  await page.evaluate(() => window.handheld.camera.permission(false));
  await opener.click();
  await expect(page.getByText('Camera Permission Denied')).toBeVisible();
  await expect(shutter).toBeHidden();
});

test('slides move on by themselves and start over after the last', async ({ page, openStories }) => {
  await page.clock.install();
  await openStories();
  await stopClock(page);
  await button(page, 'Carousel: Default').first().click();
  await page.clock.runFor(500);
  const slides = page.getByTestId('CAROUSEL_ITEM');
  for (const place of [0, 1, 2, 0]) {
    await expect(slides.nth(place)).toBeInViewport({ ratio: 0.9 });
    await page.clock.runFor(3000);
  }
});

test('a switch slides its thumb to where its caller wants it', async ({ page, openStory }) => {
  await openStory('ToggleSwitch', 'Default');
  const thumb = page.getByTestId('thumb');
  await expect(thumb).toHaveCSS('left', '20px');
  await page.getByRole('switch').click();
  await expect(thumb).toHaveCSS('left', '2px');
});
