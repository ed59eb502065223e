// The line from a chapter up to the next ones. It consists of pieces, which light up where the way is open.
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
    void SetAnimationStep(LineLengthStep);  // the line grows when a way opens
    void Hide();

private:
    struct Piece {  // in units, relative to the chapter
        const char* shape;
        float x, y;
        int length = 24, step1 = 0, step2 = 0;                  // full length, and the lengths during the animation
        bool isAcross = false, isTurned = false, isLit = true;  // isTurned: mirrored to the left, or upside down
        std::optional<int> way;                                 // for pieces of a fork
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
