// What a card says, on a small panel: a follower has a text for each form, and they share their lines; all others have
// one. A text with more lines than it may take is scrolled. Touched words are explained.
#pragma once
#include <functional>
#include <string_view>

#include "engine/ui/controls.h"
#include "engine/ui/scroll_view.h"

namespace quivel {
void FitScrollView(engine::ScrollView&, float height);  // from its place downwards, and its bar with it

class DetailPanelInfo
    : public engine::Component {  // one text, with all that stands above it; it hangs from its upper edge
public:
    // Puts it there and answers how many lines it has. Below it room is left for buttons.
    int SetDescLabelText(std::string_view text, int maxLine, int buttonHeight, bool resetScrollPosition);
    int Height() const { return _bg->height; }
    void Fields(engine::Binder&) override;

    engine::Ref<engine::Label> _detailLabel;
    engine::Ref<engine::Label> _nameLabel, _costLabel, _classLabel, titleLabel, atkLabel,
        lifeLabel;                                             // as far as it has them
    engine::Ref<engine::Sprite> _bg, _costSprite, lightFrame;  // lightFrame: the form that the card has now
    engine::Ref<engine::Picture> _logImage;
    engine::Ref<engine::ScrollView> _scrollView;
    int _maxLine = 4;

private:
    int textTop = 40;  // from the upper edge
};

class CardDetailBase : public engine::Component {
public:
    static constexpr int EVO_BUTTON_OFFSET = 65;
    void Fields(engine::Binder&) override;

protected:
    // Both forms. Lines that one of them leaves free go to the other.
    void SetFollowerDetailLabel(std::string_view skillDisc, std::string_view evoSkillDisc, bool hasButtons,
                                bool resetScrollPosition);
    void SetDescLabelText(std::string_view text, bool hasButtons, bool resetScrollPosition);  // of all others
    // None: its words are mere text.
    void SetDetailKeywordEvent(const std::function<void(const engine::Label&)>& touched);
    engine::Ref<DetailPanelInfo> _followerPanel, _followerEvoPanel, _nonFollowerPanel;
};
// How many lines two texts get, each with a budget of its own.
struct SharedLines {
    int base, evolved;
    bool operator==(const SharedLines&) const = default;
};
SharedLines ShareLines(int baseLines, int evolvedLines, int baseBudget, int evolvedBudget);
}  // namespace quivel
