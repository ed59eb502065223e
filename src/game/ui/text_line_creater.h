// Lines below a text, as on writing paper. A grid arranges copies of one line.
#pragma once
#include "engine/ui/lists.h"

namespace quivel {
class TextLineCreater : public engine::Component {
public:
    void ShowLines(int lineNumber, bool isOriginalActive);
    void CreateLines(int lineNumber);  // creates at least this many
    void Fields(engine::Binder& b) override { b("_originalLine", _originalLine), b("_lineGrid", _lineGrid); }

private:
    engine::Ref<engine::GameObject> _originalLine;
    engine::Ref<engine::Grid> _lineGrid;
    std::vector<engine::Ref<engine::GameObject>> _lineList;
};
}  // namespace quivel
