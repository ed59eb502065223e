// Calculates what a section's flow chart shows: the chapters, their rows and columns, the lines between them, and what
// has changed since the last visit. It only needs the list of chapters. Row 1 is at the bottom. On the main line, each
// row has one chapter. At a fork, each way has its own column.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "net/requests/story/selected_story.h"

namespace quivel::FlowChart {
using Chapters = std::vector<StoryChapterPtr>;
constexpr int mostRows = 500;  // limit for the server's data; chapters in higher rows are skipped

// Released chapters, and those of unused ways if all ways have met again. From the top row down.
Chapters GetDisplayChapters(const Chapters& all);
int CalcMaxSameRowChapterNum(const Chapters&);                // the number of columns
int ColumnOf(const StoryChapterData&);                        // 0: on the main line
std::vector<int> ColumnsOf(const Chapters&);                  // without duplicates, from left to right
float PosToOffSet(int column, int columns);                   // distance from the middle, in columns
bool IsBesideFork(const Chapters&, const StoryChapterData&);  // alone in its row, next to a row with several

// ---- lines
enum class LineType { StraightLine, LeftCorner, RightCorner, Cross, OneToThreeLine };
enum class LineAnimationType { Both, FrameOnly, InsideOnly };  // the part of the line that grows when the way opens
enum class LineLengthStep { Start, Step1, Step2, StepMax };
struct LineWay {
    int Across = 0;  // columns to the right of the main line; negative to the left
    bool IsLocked = false;
};
struct NextChapterLineInfo {
    LineType Type = LineType::StraightLine;
    int Length = 1;             // in rows
    std::vector<LineWay> Ways;  // for forks and meetings, all their ways; otherwise only one; locked ways aren't lit
    LineLengthStep AnimationStep = LineLengthStep::StepMax;
    bool IsSpecialShowLine = false;  // shows the line even if the chapter isn't cleared
    bool IsBranchNode = false;
    LineAnimationType AnimationType = LineAnimationType::Both;
    std::optional<int> OneToThreeAnimationPosition;  // Across of the way that has just opened
    bool IsMeetingOpen = false;                      // the chapter where all ways meet is open
};
struct Choices {  // the ways that were open when the last chapter started, and those that are open now
    std::optional<std::vector<std::string>> before;
    std::vector<std::string> now;
    std::optional<std::string> NewlyOpened() const;
};
NextChapterLineInfo GetLineInfo(const Chapters& all, const StoryChapterData&, const Choices&);
bool IsLineShown(const StoryChapterData&, const NextChapterLineInfo&);

// ---- changes since the last visit
struct ClearAnimationInfo {
    std::string ClearedChapterId, NextChapterId;
    int NextStoryId = 0;
    std::optional<std::string> SameTimeAnimationChapterId;  // the line of this chapter grows at the same time
};
// played: the player's selection when they returned from the chapter. Chapters: only released ones.
std::optional<ClearAnimationInfo> GetClearAnimationInfo(const SelectedStoryInfo& played, const Chapters& released,
                                                        const Choices&);
std::string GetInitFocusChapterId(const SelectedStoryInfo& played, const Chapters& released, const Choices&);
}  // namespace quivel::FlowChart
