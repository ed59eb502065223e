#include "text_line_creater.h"

namespace quivel {
void TextLineCreater::ShowLines(int lineNumber, bool isOriginalActive) {
    if (lineNumber <= 0) return;
    _originalLine->SetActive(isOriginalActive);
    CreateLines(lineNumber);
    for (int i = 0; i < int(_lineList.size()); ++i) _lineList[std::size_t(i)]->SetActive(i < lineNumber);
    _lineGrid->Reposition();
}

void TextLineCreater::CreateLines(int lineNumber) {
    while (int(_lineList.size()) < lineNumber) {
        auto& line = engine::AddChild(_lineGrid->gameObject(), *_originalLine);
        line.SetLayer(_lineGrid->gameObject().layer, true);
        _lineList.push_back(line);
    }
}
}  // namespace quivel
