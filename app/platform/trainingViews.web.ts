import { buildConfig } from './buildConfig';

/** Stands in for the training SDK: what it has to tell, and the views that it draws over the app. */
interface Announcement {
  key: string;
  name: string;
  text: string;
  miniThumbnail: string;
  /** Epoch milliseconds. */
  createdAt: number;
}

const announcement = (key: string, name: string, text: string, createdAt: number): Announcement => ({
  key,
  name,
  text,
  miniThumbnail: `${buildConfig.IMAGE_CDN_URL ?? ''}/pelvan/image/upload/ice.png`,
  createdAt,
});

const HOUR_MS = 3_600_000;
const COURSES = ['Cold chain', 'Lifting without harm', 'Handing over an order'];

const announcements = [
  announcement(
    'a1',
    'Keep cold items cold',
    'Frozen items go into the ice bag last, right before the bill is printed.',
    Date.now() - 3 * HOUR_MS,
  ),
];

export const addAnnouncement = (name: string) =>
  announcements.unshift(announcement(`a${announcements.length + 1}`, name, '', Date.now()));

export const announcementDetails = () => ({
  totalAnnouncementCount: announcements.length,
  announcementObject: JSON.stringify(announcements[0]),
});

function element(tag: string, style: string, ...content: (string | HTMLElement)[]) {
  const made = document.createElement(tag);
  made.style.cssText = style;
  made.append(...content);
  return made;
}

function showView(title: string, entries: { name: string; text?: string }[]) {
  const close = element('button', 'border:0;padding:16px;font-size:20px;background:none;color:inherit', '✕');
  close.setAttribute('aria-label', `Close ${title}`);
  const header = element(
    'header',
    'display:flex;align-items:center;background:#3b1e9d;color:#fff',
    close,
    element('h1', 'margin:0;font:700 18px Gilroy-Bold,sans-serif', title),
  );
  const rows = entries.map(({ name, text = '' }) =>
    element(
      'article',
      'margin:16px;padding:16px;border-radius:12px;background:#fff',
      element('h2', 'margin:0 0 4px;font:700 16px Gilroy-Bold,sans-serif', name),
      element('p', 'margin:0', text),
    ),
  );
  const view = element(
    'div',
    'position:fixed;inset:0;z-index:9999;overflow:auto;background:#f1ecfc;color:#282c3f;font:14px/1.5 Gilroy-Medium,sans-serif',
    header,
    ...rows,
  );
  view.setAttribute('role', 'dialog');
  view.setAttribute('aria-modal', 'true');
  view.setAttribute('aria-label', title);

  // The back key reaches an open dialog as Escape.
  const remove = () => {
    document.removeEventListener('keyup', onKey);
    view.remove();
  };
  const onKey = ({ key }: KeyboardEvent) => {
    if (key === 'Escape') remove();
  };
  document.addEventListener('keyup', onKey);
  close.addEventListener('click', remove);
  document.body.append(view);
}

export const showCourses = () =>
  showView(
    'Courses',
    COURSES.map((name) => ({ name })),
  );
export const showAnnouncements = () => showView('Announcements', announcements);
export const showAnnouncement = (text: string) => showView('Announcement', [JSON.parse(text)]);
