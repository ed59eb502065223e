// Ruled lines below a text of several lines: copies of one line, laid out by a grid.
#pragma once
#include "engine/ui/lists.h"

namespace quivel {
class TextLineCreater : public engine::Component {
public:
    void ShowLines(int lineNumber, bool isOriginalActive);
    void CreateLines(int lineNumber);  // at least so many
    void Fields(engine::Binder& b) override { b("_originalLine", _originalLine), b("_lineGrid", _lineGrid); }

private:
    engine::Ref<engine::GameObject> _originalLine;
    engine::Ref<engine::Grid> _lineGrid;
    std::vector<engine::Ref<engine::GameObject>> _lineList;
};
}  // namespace quivel
