#pragma once
#include "engine/core/templates.h"
#include "game/dialog/dialog_base.h"

namespace quivel {
// A copy of a template, put into a dialog.
template <class T>
T& FillDialog(DialogBase& dialog, std::string_view path) {
    auto& content = engine::MakeTemplate(path);
    dialog.SetTextActive(false);
    dialog.SetObj(content);
    content.SetLayer(dialog.gameObject().layer, true);
    content.SetActive(true);
    return content.template NeedComponent<T>();
}
}  // namespace quivel
