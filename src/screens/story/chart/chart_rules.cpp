/*
 * Works out the layout of a flow chart, and what has changed in it, from chapter lists alone.
 * Column 0 marks the main line, and the other rules build on that: MeetingOf finds the main-line
 * chapters around a fork, and GetLineInfo shapes the lines of the ways with them. NewlyOpened
 * serves the lines, the clear animation and the first focus, so they agree on which way is new.
 * GetDisplayChapters marks the unreleased chapters that it shows and IsLineShown reads the mark,
 * so GetDisplayChapters has to run first.
 */
#include "screens/story/chart/chart_rules.h"

#include <algorithm>
#include <map>
#include <set>

#include "framework/data/numbers.h"
#include "game/ui/ui_util.h"

namespace quivel::FlowChart {
static bool IsMainLine(const StoryChapterData& chapter) { return ColumnOf(chapter) == 0; }
static bool IsInReach(const StoryChapterData& chapter) {
    return chapter.ChapterRowNum >= 1 && chapter.ChapterRowNum <= mostRows;
}
static int RowsOf(const Chapters& chapters) {
    std::set<int> rows;
    for (auto const& chapter : chapters) rows.insert(chapter->ChapterRowNum);
    return int(rows.size());
}
// Finds the next chapter on the main line, above or below. Returns null at the ends of the chart.
static StoryChapterPtr MeetingOf(const Chapters& all, const StoryChapterData& from, int step) {
    // Ends the upward search after as many rows as the list has, so gaps in the data can't make it
    // long. From row 4 in a chart of 6 rows, it looks no higher than row 10.
    int const last = std::min(mostRows, from.ChapterRowNum + RowsOf(all));
    for (int row = from.ChapterRowNum + step; row >= 1 && row <= last; row += step)
        for (auto const& chapter : all)
            if (chapter->ChapterRowNum == row && IsMainLine(*chapter)) return chapter;
    return nullptr;
}

// ---- chapters and their positions
int ColumnOf(const StoryChapterData& chapter) {
    // Text that ParseInt can't read counts as 0, the main line. Numbers out of range go to the
    // nearer end, so 12 becomes 9.
    return std::clamp(ParseInt(chapter.SelectionDisplayPosition).value_or(0), 0, 9);
}
std::vector<int> ColumnsOf(const Chapters& chapters) {
    std::set<int> columns;
    for (auto const& chapter : chapters)
        if (!IsMainLine(*chapter)) columns.insert(ColumnOf(*chapter));
    return {columns.begin(), columns.end()};
}
Chapters GetDisplayChapters(const Chapters& all) {
    Chapters shown;
    for (auto const& chapter : all) {
        if (!IsInReach(*chapter)) continue;
        if (!chapter->IsReleased) {
            // An unreleased way is shown once the next main-line chapter above it is released.
            // Unreleased main-line chapters are skipped.
            auto const meeting = chapter->IsBranchChapter() ? MeetingOf(all, *chapter, 1) : nullptr;
            if (!meeting || !meeting->IsReleased) continue;
            // The chapter is shared with the caller's list, so the mark stays on it after this
            // call.
            chapter->IsNotReleasedDisplayChapter = true;
        }
        shown.push_back(chapter);
    }
    std::ranges::stable_sort(shown, std::greater(), [](auto& chapter) { return chapter->ChapterRowNum; });
    return shown;
}
int CalcMaxSameRowChapterNum(const Chapters& chapters) {
    std::map<int, int> inRow;
    int most = 0;
    for (auto const& chapter : chapters) most = std::max(most, ++inRow[chapter->ChapterRowNum]);
    return most;
}
float PosToOffSet(int column, int columns) {
    // With 3 columns, the middle is 2, and columns 1, 2 and 3 give -1, 0 and 1. Column 0 takes the
    // middle place.
    int const middle = (columns + 1) / 2;
    int const place = column ? column : middle;
    return columns % 2 ? float(place - middle) : float(place) - float(middle) * 0.5f;
}
// With one chapter in row 1, three in row 2 and one in row 3, the chapters of rows 1 and 3 pass.
bool IsBesideFork(const Chapters& shown, const StoryChapterData& chapter) {
    auto const inRow = [&](int row) {
        return std::ranges::count_if(shown, [&](auto& one) { return one->ChapterRowNum == row; });
    };
    int const row = chapter.ChapterRowNum;
    return !chapter.IsBranchChapter() && inRow(row) == 1 && (inRow(row + 1) > 1 || inRow(row - 1) > 1);
}

// ---- lines
// The column of the main line. With an even number of columns, it isn't in the middle.
static int MiddleOf(const Chapters& all) {
    Chapters released;
    for (auto const& chapter : all)
        if (chapter->IsReleased) released.push_back(chapter);
    // The screen also places its columns by the released chapters, so lines and chapters share one
    // middle. Three ways side by side give (3 + 1) / 2 = 2.
    return (CalcMaxSameRowChapterNum(released) + 1) / 2;
}
static int AcrossOf(const StoryChapterData& chapter, int middle) {
    return IsMainLine(chapter) ? 0 : ColumnOf(chapter) - middle;
}
std::optional<std::string> Choices::NewlyOpened() const {
    if (now.empty()) return std::nullopt;
    // Without an earlier list, a single open way counts as new. With several, there is no telling
    // which one is.
    if (!before) return now.size() == 1 ? std::optional(now.front()) : std::nullopt;
    auto const opened = std::ranges::find_if(now, [&](auto& id) { return !std::ranges::count(*before, id); });
    return opened == now.end() ? std::nullopt : std::optional(*opened);
}

// When one of the ways is completed, this extends the line from a way's chapter to the point where all ways meet.
static void RunToMeeting(const Chapters& all, const StoryChapterData& chapter, const std::vector<int>& columns,
                         NextChapterLineInfo& line) {
    auto const end = MeetingOf(all, chapter, 1), start = MeetingOf(all, chapter, -1);
    if (!end || !start) return;
    Chapters open;
    for (auto const& other : all)
        if (other->ChapterRowNum >= start->ChapterRowNum && other->ChapterRowNum < end->ChapterRowNum &&
            other->IsReleased && !other->IsCleared())
            open.push_back(other);
    // As many open chapters as columns means that no way counts as completed yet, and the line
    // stays plain. With three ways of one chapter each above a cleared start, clearing one leaves
    // 2 < 3.
    if (open.size() >= columns.size()) return;
    line.AnimationType = LineAnimationType::InsideOnly;
    // A cleared chapter that leads to another one within its way keeps its short line.
    if (chapter.IsCleared() && chapter.NextChapterId != end->ChapterId) return;
    line.IsSpecialShowLine = true;
    line.Length = end->ChapterRowNum - chapter.ChapterRowNum;
    line.IsMeetingOpen = !end->IsLocked;
    int const middle = MiddleOf(all), across = AcrossOf(chapter, middle);
    line.Type = across < 0 ? LineType::LeftCorner : across ? LineType::RightCorner : LineType::Cross;
    line.Ways.front().Across = across;
    if (line.Type != LineType::Cross) return;
    line.Ways.clear();
    // The cross also carries the state of the side ways. With middle 2, columns 1 to 3 become -1,
    // 0 and 1, and a column is locked while `open` has a chapter in it.
    for (int const column : columns)
        line.Ways.push_back(
            {column - middle, std::ranges::any_of(open, [&](auto& one) { return ColumnOf(*one) == column; })});
}
NextChapterLineInfo GetLineInfo(const Chapters& all, const StoryChapterData& chapter, const Choices& choices) {
    NextChapterLineInfo line{.Ways = {{0, !chapter.IsPlayedChapter()}}, .IsBranchNode = chapter.IsBranchChapter()};
    auto const columns = ColumnsOf(all);
    if (chapter.IsBranchChapter()) {
        RunToMeeting(all, chapter, columns, line);
        return line;
    }
    Chapters next;
    int inRow = 0;
    for (auto const& other : all) {
        inRow += other->ChapterRowNum == chapter.ChapterRowNum;
        if (other->ChapterRowNum == chapter.NextChapterRowNum) next.push_back(other);
    }
    if (inRow != 1 || next.size() < 2) return line;
    line.Type = LineType::OneToThreeLine;
    line.Ways.clear();
    int const middle = MiddleOf(all);
    for (auto const& way : next) line.Ways.push_back({AcrossOf(*way, middle), way->IsLocked});
    // When the first way of a fork opens, the whole line appears. For each further way, only its own piece lights up.
    // `choices` counts the open ways of all forks, so the remainder says whether this is the first way.
    if (columns.empty() || (int(choices.now.size()) - 1) % int(columns.size()) <= 0) return line;
    // With three columns, 1 open way gives 0 % 3 = 0 and the whole line, 2 give 1 and lead here,
    // and 4 give 0 again at the next fork. The cast to int makes an empty list give -1 instead of
    // a huge number.
    line.AnimationType = LineAnimationType::InsideOnly;
    auto const opened = choices.NewlyOpened();
    for (auto const& way : all)
        if (opened && way->ChapterId == *opened) line.OneToThreeAnimationPosition = AcrossOf(*way, middle);
    return line;
}
bool IsLineShown(const StoryChapterData& chapter, const NextChapterLineInfo& line) {
    if (chapter.IsNotReleasedDisplayChapter) return false;
    return line.IsSpecialShowLine || (chapter.IsExistNextChapter() && !chapter.IsLocked && chapter.IsCleared());
}

// ---- changes since the last visit
static StoryChapterPtr Find(const Chapters& chapters, std::string_view id) {
    auto const found = std::ranges::find_if(chapters, [&](auto& chapter) { return chapter->ChapterId == id; });
    return found == chapters.end() ? nullptr : *found;
}
static bool IsLost(const SelectedStoryInfo& played) { return played.IsFailure && !played.IsRetire; }

// If a side way joins the middle one, the last piece of the middle way must grow at the same time. This finds its
// chapter.
static std::optional<std::string> SameTimeChapter(const Chapters& released, const StoryChapterData& cleared,
                                                  const StoryChapterData& next) {
    auto const columns = ColumnsOf(released);
    // An even number of columns has no middle one. This also stops an empty list, so the index
    // below is in range: {1, 2, 3} gives columns[1], which is 2.
    if (next.IsBranchChapter() || !cleared.IsBranchChapter() || next.IsLocked || columns.size() % 2 == 0)
        return std::nullopt;
    int const middle = columns[columns.size() / 2];
    if (ColumnOf(cleared) == middle) return std::nullopt;
    // Searches downwards, so the highest chapter of the middle way is found first.
    for (int row = next.ChapterRowNum - 1; row >= 1; --row)
        for (auto const& chapter : released)
            if (chapter->ChapterRowNum == row && ColumnOf(*chapter) == middle) return chapter->ChapterId;
    return std::nullopt;
}
std::optional<ClearAnimationInfo> GetClearAnimationInfo(const SelectedStoryInfo& played, const Chapters& released,
                                                        const Choices& choices) {
    if (!played.ChapterData || IsLost(played) || played.ChapterData->IsMaintenanceChapter) return std::nullopt;
    auto const playedNow = std::ranges::count_if(released, [](auto& chapter) { return chapter->IsPlayedChapter(); });
    // ReleasedChapterNum holds the number of played chapters at the start, so it is compared with
    // that count now. If this and the number of open ways are unchanged, there is nothing to
    // animate.
    if (choices.before && playedNow == played.ReleasedChapterNum.value_or(0) &&
        choices.before->size() == choices.now.size())
        return std::nullopt;
    // A newly opened way goes before NextChapterId. Without an earlier list, NewlyOpened would
    // take a single open way for new, so it isn't asked.
    auto const opened = choices.before ? choices.NewlyOpened() : std::nullopt;
    auto const next = Find(released, opened.value_or(played.ChapterData->NextChapterId));
    auto const cleared = Find(released, played.ChapterData->ChapterId);
    if (!next || !cleared) return std::nullopt;
    return ClearAnimationInfo{cleared->ChapterId, next->ChapterId, next->StoryId,
                              SameTimeChapter(released, *cleared, *next)};
}
std::string GetInitFocusChapterId(const SelectedStoryInfo& played, const Chapters& released, const Choices& choices) {
    if (auto const& last = played.ChapterData) {
        if (IsLost(played) || played.IsGoBadEnd) return last->ChapterId;
        if (Find(released, last->NextChapterId)) return last->NextChapterId;
        auto const& chosen = played.ChosenUnlockChapterId;
        if (chosen && Find(released, *chosen)) return *chosen;
        auto const opened = choices.before ? choices.NewlyOpened() : std::nullopt;
        if (last->NextChapterSplitted.size() > 1 && opened) return *opened;
    }
    auto ways = released;
    std::erase_if(ways, [](auto& chapter) { return !chapter->IsBranchChapter(); });
    // Sorts by the text taken from the ID, then from the bottom up, so the search below takes the
    // lowest open chapter of the first group.
    std::ranges::stable_sort(ways, {}, [](auto& chapter) {
        return std::pair(UIUtil::ExtractStringAlphabet(chapter->ChapterId), chapter->ChapterRowNum);
    });
    auto const isNext = [](auto& chapter) { return !chapter->IsLocked && !chapter->IsCleared(); };
    auto way = std::ranges::find_if(ways, isNext);
    if (way == ways.end() && std::ranges::none_of(released, isNext))  // nothing else is left to play
        way = std::ranges::find_if(
            ways, &StoryChapterData::IsLocked, [](auto& chapter) -> auto& { return *chapter; });
    if (way != ways.end()) return (*way)->ChapterId;
    // A playable chapter beats a higher one that isn't playable. Then the higher row wins, then
    // the greater ID.
    auto const last = std::ranges::max_element(released, {}, [isNext](auto& chapter) {
        return std::tuple(isNext(chapter), chapter->ChapterRowNum, chapter->ChapterId);
    });
    return last == released.end() ? "" : (*last)->ChapterId;
}
}  // namespace quivel::FlowChart
