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
    struct Piece {  // in units from the chapter; width and height of what it fills
        const char* shape;
        float x, y;
        int length = 24;
        bool isAcross = false, isLit = true;
        SplitWay way = SplitWay::None;
    };
    static std::vector<Piece> PiecesOf(const NextChapterLineInfo&);
    void Add(const Piece&, const char* texture, bool isLight, int order);
    struct Part {
        engine::Ref<engine::GameObject> object;
        bool isLight;
        int order;  // how soon it is there
        SplitWay way;
    };
    std::vector<Part> parts_;
    NextChapterLineInfo info_;
    int last_ = 0;
};
}  // namespace quivel::FlowChart
