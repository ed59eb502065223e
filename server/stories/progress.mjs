// Which chapters exist, which of them a player has read, and which are open.
export const READ = 1;
export const DONE = 2; // states of a chapter; READ: only some of its episodes

export function storyProgress(cards) {
  const sections = () => cards().stories;
  const chaptersOf = (section, leader) =>
    (section.leaders ? section.leaders.find(({chara}) => chara === Number(leader))?.chapters : section.chapters) ?? [];
  const runs = (section) => section.leaders?.map(({chapters}) => chapters) ?? [section.chapters];
  const find = (story) =>
    sections()
      .flatMap((section) =>
        runs(section).map((chapters) => ({
          section,
          chapters,
          chapter: chapters.find(
            (candidate) =>
              candidate.story === Number(story) || candidate.parts?.some((part) => part.story === Number(story)),
          ),
        })),
      )
      .find(({chapter}) => chapter);

  // ---- the player's progress
  const state = ({stories}, {story, parts}) => {
    if (!parts) return stories.chapters[story] ?? 0;
    const done = parts.filter((part) => stories.chapters[part.story] === DONE).length;
    return done === parts.length ? DONE : done ? READ : 0;
  };
  const isDone = (player, chapter) => state(player, chapter) === DONE;
  /** True if a path to the chapter was finished. */
  const isReleased = (player, chapters, chapter) =>
    chapter === chapters[0] || chapters.some((other) => other.next.includes(chapter.id) && isDone(player, other));
  // A choice only opens the chosen path. A chapter with a lock opens after all paths to it.
  const isLocked = (player, chapters, chapter) =>
    chapter.lock
      ? chapters.some((other) => other.next.includes(chapter.id) && !isDone(player, other))
      : Boolean(chapter.choice) && !player.stories.opened.includes(chapter.story);
  const isOpen = (player, chapters, chapter) =>
    isReleased(player, chapters, chapter) && !isLocked(player, chapters, chapter);
  const isRunDone = (player, chapters) => chapters.some((other) => !other.next.length && isDone(player, other));
  /** All chapters that the player could read next. They count as news until the player has seen the list. */
  const unread = (player) =>
    sections()
      .flatMap(runs)
      .flatMap((chapters) =>
        chapters.filter((other) => isOpen(player, chapters, other) && !state(player, other)).map(({story}) => story),
      );
  const hasNews = (player) => unread(player).some((story) => !player.stories.seen?.includes(story));
  const look = (player) => {
    if (hasNews(player)) player.stories.seen = unread(player);
  };
  return {chaptersOf, find, hasNews, isDone, isLocked, isOpen, isReleased, isRunDone, look, runs, sections, state};
}
