// What the flow chart of a section shows, worked out from its chapters alone: which of them, in which rows and columns,
// with which lines, and what has changed since the player left. Rows count upwards from 1. On the main line a chapter
// stands alone in its row; where the way forks, each way has a column.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "net/requests/story/selected_story.h"

namespace quivel::FlowChart {
using Chapters = std::vector<StoryChapterPtr>;
constexpr int mostRows = 500;  // chapters beyond it are left out: their numbers come from the server

// Released ones, and those of ways that were not taken where all ways have met again. From the top row down.
Chapters GetDisplayChapters(const Chapters& all);
int CalcMaxSameRowChapterNum(const Chapters&);                // how many columns there are
int ColumnOf(const StoryChapterData&);                        // 0: on the main line
std::vector<int> ColumnsOf(const Chapters&);                  // each once, from left to right
float PosToOffSet(int column, int columns);                   // from the middle, in columns
bool IsBesideFork(const Chapters&, const StoryChapterData&);  // alone in its row, and the next one above or below isn't

// ---- lines
enum class LineType { StraightLine, LeftCorner, RightCorner, Cross, OneToThreeLine };
enum class LineAnimationType { Both, FrameOnly, InsideOnly };  // what grows when the way opens
enum class LineLengthStep { Start, Step1, Step2, StepMax };
struct LineWay {
    int Across = 0;  // columns to the right of the main line; to the left below 0
    bool IsLocked = false;
};
struct NextChapterLineInfo {
    LineType Type = LineType::StraightLine;
    int Length = 1;             // in rows
    std::vector<LineWay> Ways;  // a split's, or those that meet; locked ones aren't lit. Else its own alone
    LineLengthStep AnimationStep = LineLengthStep::StepMax;
    bool IsSpecialShowLine = false;  // also from a chapter that isn't cleared
    bool IsBranchNode = false;
    LineAnimationType AnimationType = LineAnimationType::Both;
    std::optional<int> OneToThreeAnimationPosition;  // the way that has just opened, as its Across
    bool IsMeetingOpen = false;                      // where all ways lead
};
struct Choices {  // where the way forks: open when the last chapter was begun, and now
    std::optional<std::vector<std::string>> before;
    std::vector<std::string> now;
    std::optional<std::string> NewlyOpened() const;
};
NextChapterLineInfo GetLineInfo(const Chapters& all, const StoryChapterData&, const Choices&);
bool IsLineShown(const StoryChapterData&, const NextChapterLineInfo&);

// ---- what has changed
struct ClearAnimationInfo {
    std::string ClearedChapterId, NextChapterId;
    int NextStoryId = 0;
    std::optional<std::string> SameTimeAnimationChapterId;  // its line grows along
};
// played: the choice as it was when the player came back from its chapter. Chapters: the released ones.
std::optional<ClearAnimationInfo> GetClearAnimationInfo(const SelectedStoryInfo& played, const Chapters& released,
                                                        const Choices&);
std::string GetInitFocusChapterId(const SelectedStoryInfo& played, const Chapters& released, const Choices&);
}  // namespace quivel::FlowChart
