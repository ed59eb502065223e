// An additional, smaller text for a dialog: the template "UI/layoutParts/Dialog/DialogSubText". Add it with SetObj.
#pragma once
#include "engine/ui/widget.h"

namespace quivel {
class DialogSubText : public engine::Component {
public:
    engine::Label& LabelSubText() const { return *_labelSubText; }
    void SetSubText(std::string_view text) { _labelSubText->text = text; }
    void Fields(engine::Binder& b) override { b("_labelSubText", _labelSubText); }

private:
    engine::Ref<engine::Label> _labelSubText;
};
}  // namespace quivel
