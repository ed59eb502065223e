// Cards are made of red ether, and broken up into it.
#pragma once
#include <functional>
#include <map>
#include <string>

#include "engine/ui/controls.h"
#include "masterdata/cards/card_parameter.h"

namespace quivel {
struct CardMake {
    using Copies = std::map<int, int>;              // by card id
    using Done = std::function<void(bool isMade)>;  // once. False: he has given it up, and knows why
    static std::string DeckWarning(
        const CardParameter&);  // why decks may hold fewer copies of it than of others, or none
    static void Ask(const CardParameter&, bool isCrafting, std::function<void()> onYes);  // about one copy
    static void StartCraftAll(const Copies&, Done);
    static void StartDestructAll(const Copies&, Done);
};

// Beside a card: what it costs and yields, or why it can't be had or given away.
class CardCraftPanel : public engine::Component {
public:
    void Init(std::function<void()> onClickCreateBtn, std::function<void()> onClickDestructBtn);
    void UpdateCraftPanel(const CardParameter&, bool isUpdateHaveRedether);
    void CountRedEther();  // from the number that is shown to the present one
    engine::GameObject& RedEtherIcon() const { return *redEtherIcon; }
    void Fields(engine::Binder&) override;

private:
    void ShowRedEther(int number);
    int shownRedEther_ = 0;
    engine::Ref<engine::Label> _redetherNumLabel, _useRedetherLabel, _getRedetherLabel, _cantCreateDestructLabel,
        _cantCreateLabel, _cantDestructLabel;
    engine::Ref<engine::GameObject> redEtherIcon;
    engine::Ref<engine::Button> _createButton, _destructButton;
};
}  // namespace quivel
