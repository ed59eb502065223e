// The road from a chapter up to the next ones, in pieces: each has an edge, and a light where the way is open.
#pragma once
#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"
#include "screens/story/chart/chart_rules.h"

namespace quivel::FlowChart {
constexpr int COLUMN_WIDTH = 320, ROW_HEIGHT = 180;

class NextChapterLine : public engine::Component {
public:
    static AssetGroup::Names Files();
    void SetLineInfo(const NextChapterLineInfo&);
    void SetAnimationStep(LineLengthStep);  // it grows, when a way opens
    void Hide();

private:
    struct Piece {  // in units from the chapter
        const char* shape;
        float x, y;
        int length = 24, step1 = 0, step2 = 0;                  // in full, and while it grows
        bool isAcross = false, isTurned = false, isLit = true;  // turned: to the left, or upside down
        std::optional<int> way;                                 // of a split
    };
    static std::vector<Piece> PiecesOf(const NextChapterLineInfo&);
    void Add(const Piece&, const char* texture, bool isLight);
    struct Part {
        engine::Ref<engine::Picture> picture;
        Piece piece;
        bool isLight;
    };
    std::vector<Part> parts_;
    NextChapterLineInfo info_;
};
}  // namespace quivel::FlowChart
