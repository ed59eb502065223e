// A card's text on a small panel. A follower has two texts, for its normal and evolved form, which share the available
// lines. Other cards have one. Longer texts can be scrolled. Touching a keyword explains it.
#pragma once
#include <functional>
#include <string_view>

#include "engine/ui/controls.h"
#include "engine/ui/scroll_view.h"

namespace quivel {
void FitScrollView(engine::ScrollView&, float height);  // resizes it from its top downwards, with its scroll bar

// One text and everything above it. Its position is that of its upper edge.
class DetailPanelInfo : public engine::Component {
public:
    // Shows the text and returns its number of lines. buttonHeight: space for buttons below it.
    int SetDescLabelText(std::string_view text, int maxLine, int buttonHeight, bool resetScrollPosition);
    int Height() const { return _bg->height; }
    void Fields(engine::Binder&) override;

    engine::Ref<engine::Label> _detailLabel;
    // may be null
    engine::Ref<engine::Label> _nameLabel, _costLabel, _classLabel, titleLabel, atkLabel, lifeLabel;
    engine::Ref<engine::Sprite> _bg, _costSprite, lightFrame;  // lightFrame: marks the card's current form
    engine::Ref<engine::Picture> _logImage;
    engine::Ref<engine::ScrollView> _scrollView;
    int _maxLine = 4;

private:
    int textTop = 40;  // distance from the upper edge
};

class CardDetailBase : public engine::Component {
public:
    static constexpr int EVO_BUTTON_OFFSET = 65;
    void Fields(engine::Binder&) override;

protected:
    // Shows both texts. If one needs fewer lines, the other gets them.
    void SetFollowerDetailLabel(std::string_view skillDisc, std::string_view evoSkillDisc, bool hasButtons,
                                bool resetScrollPosition);
    // for cards other than followers
    void SetDescLabelText(std::string_view text, bool hasButtons, bool resetScrollPosition);
    // If `touched` is unset, touching keywords does nothing.
    void SetDetailKeywordEvent(const std::function<void(const engine::Label&)>& touched);
    engine::Ref<DetailPanelInfo> _followerPanel, _followerEvoPanel, _nonFollowerPanel;
};
// Divides the lines between two texts. Each has a budget of its own.
struct SharedLines {
    int base, evolved;
    bool operator==(const SharedLines&) const = default;
};
SharedLines ShareLines(int baseLines, int evolvedLines, int baseBudget, int evolvedBudget);
}  // namespace quivel
