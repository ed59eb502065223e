// Making cards from red ether, and breaking them up.
#pragma once
#include <functional>
#include <map>
#include <string>

#include "engine/ui/controls.h"
#include "masterdata/cards/card_parameter.h"

namespace quivel {
struct CardMake {
    using Copies = std::map<int, int>;              // by card id
    using Done = std::function<void(bool isMade)>;  // false if the request failed, and the player knows
    // Says if some decks may hold fewer copies of the card, or none. Otherwise returns "".
    static std::string DeckWarning(const CardParameter&);
    static void Ask(const CardParameter&, bool isCrafting, std::function<void()> onYes);  // asks about a single copy
    static void StartCraftAll(const Copies&, Done);
    static void StartDestructAll(const Copies&, Done);
};

// Shows what a card costs and yields, or why it can't be made or broken up.
class CardCraftPanel : public engine::Component {
public:
    void Init(std::function<void()> onClickCreateBtn, std::function<void()> onClickDestructBtn);
    void UpdateCraftPanel(const CardParameter&, bool isUpdateHaveRedether);
    void CountRedEther();  // animates the number up or down to the current amount
    engine::GameObject& RedEtherIcon() const { return *redEtherIcon; }
    void Fields(engine::Binder&) override;

private:
    void ArrangeOffer(bool hasReason);
    void ShowRedEther(int number);
    int shownRedEther_ = 0;
    engine::Ref<engine::Label> _redetherNumLabel, _useRedetherLabel, _getRedetherLabel, _cantCreateDestructLabel,
        _cantCreateLabel, _cantDestructLabel;
    // Why the button for making a card is grey, and the button's word, which makes room for that. May be null.
    engine::Ref<engine::Label> whyNotLabel;
    engine::Ref<engine::GameObject> createOffer;
    engine::Ref<engine::GameObject> redEtherIcon;
    engine::Ref<engine::Button> _createButton, _destructButton;
};
}  // namespace quivel
