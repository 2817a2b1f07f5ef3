import { expect, test } from './fixtures';
import { LOADER_LISTS } from './longLists/loader';
import { expectEach, goToMiddle, rowsInSight } from './longLists/walk';

// Each page with a list that can outgrow the display, filled with plenty. A new list joins by an entry in the file of
// its feature in `longLists/`, whose form `longLists/list.ts` explains.

for (const list of [...LOADER_LISTS]) {
  test(`each of ${list.of} has its row`, async ({ page, pod, logInAs, scan, back }) => {
    const names = [...list.fill(pod)];
    await logInAs(list.worker);
    const handheld = { page, pod, scan, back };
    await list.open(handheld);
    const rows = list.rows(page);
    await expectEach(rows, names, 'down');

    if (list.step) {
      const { name, index, neighbour } = await goToMiddle(rows, names);
      await list.step(handheld, rows.nth(index));
      if (list.leaves) names.splice(names.indexOf(name), 1);
      await expect
        .poll(async () => (await rowsInSight(rows, names)).map((row) => row.name), 'the list keeps its place')
        .toContain(neighbour);
    }
    await expectEach(rows, names, 'up');
  });
}
