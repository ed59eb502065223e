#pragma once
#include <algorithm>

#include "engine/core/templates.h"
#include "game/dialog/dialog_base.h"

namespace quivel {
// Adds a copy of a template to a dialog.
template <class T>
T& FillDialog(DialogBase& dialog, std::string_view path) {
    auto& content = engine::MakeTemplate(path);
    dialog.SetTextActive(false);
    dialog.SetObj(content);
    content.SetLayer(dialog.gameObject().layer, true);
    content.SetActive(true);
    return content.template NeedComponent<T>();
}
// Sets the texts of a row's labels, in their order.
inline void ShowTexts(engine::GameObject& row, std::initializer_list<std::string> texts) {
    auto const labels = row.GetComponentsInChildren<engine::Label>(true);
    for (std::size_t i = 0; i < std::min(labels.size(), texts.size()); ++i) labels[i]->text = texts.begin()[i];
}
}  // namespace quivel
