// A dialog to choose words in groups: keywords or tribes of cards. It reports changes to its opener, at most once per
// frame.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/controls.h"
#include "engine/ui/scroll_view.h"
#include "game/widgets/flexible_grid.h"

namespace quivel {
class CardDetailFilterKeyWord : public engine::Component {  // a keyword that can be switched on and off
public:
    void Initialize(std::string_view keyword, bool isChecked);
    bool IsEnableKeyWord() const { return _toggle->Value(); }
    void Reset() { _toggle->Set(false); }
    void Fields(engine::Binder& b) override { b("toggle", _toggle), b("label", _label); }
    std::string KeyWord;

private:
    engine::Ref<engine::Toggle> _toggle;
    engine::Ref<engine::Label> _label;
    bool _checkedCache = false;
};
class CardDetailFilterCategory : public engine::Component {
public:
    void Fields(engine::Binder& b) override { b.Optional("categoryName", _categoryName), b("grid", _grid); }
    engine::Ref<engine::Label> _categoryName;
    engine::Ref<FlexibleGrid> _grid;
};

class CardDetailFilterDialog : public engine::Component {
public:
    struct Category {
        std::string name;  // "" if the group has no name
        std::vector<std::string> words;
    };
    using Words = std::vector<std::string>;
    static void Create(std::string_view title, const std::vector<Category>&, const Words& chosen,
                       std::function<void(const Words&)> OnChange);
    void Update() override;
    void Fields(engine::Binder&) override;

private:
    Words GetFilterList() const;  // in the order of the dialog
    engine::Ref<CardDetailFilterCategory> _categoryOriginal;
    engine::Ref<CardDetailFilterKeyWord> _keywordOriginal;
    engine::Ref<FlexibleGrid> _grid;
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<engine::Button> _resetButton;
    engine::Ref<engine::GameObject> _noTypeLabel;
    std::vector<engine::Ref<CardDetailFilterKeyWord>> AllKeyWord;
    Words _saveList;
    std::function<void(const Words&)> OnChange;
};
}  // namespace quivel
