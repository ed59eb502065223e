#include "screens/cards/card_make.h"

#include <algorithm>
#include <cmath>

#include "engine/tween/tween.h"
#include "framework/data/numbers.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "masterdata/player_static_data.h"
#include "net/ask_server.h"
#include "net/requests/decks/deck_tasks.h"
#include "screens/shared/texts.h"

namespace quivel {
static constexpr int MostCopies = 3;
static constexpr float CountTime = 0.5f;

// ---- the requests
template <class Task>
static void Trade(const Task& request, const CardMake::Copies& copies, const CardMake::Done& done) {
    CardNumbers numbers;
    for (auto const& [id, num] : copies)
        if (num > 0) numbers.cards.push_back({id, num, PlayerHoldings::Current().GetPossessionCardNum(id, false)});
    if (numbers.cards.empty()) return done(false);
    AskServer(
        request(numbers), [done] { done(true); }, [done] { done(false); });
}
std::string CardMake::DeckWarning(const CardParameter& card) {
    int const most = card.SameKindNumMaxInUnlimited;
    return !card.IsAvailableFormat(Format::Unlimited) ? Text("Card_0204")
           : most == 1                                ? Text("Card_0205")
           : most == 2                                ? Text("Card_0206")
                                                      : "";
}
void CardMake::Ask(const CardParameter& card, bool isCrafting, std::function<void()> onYes) {
    int const price = isCrafting ? card.UseRedEther : card.GetRedEther;
    auto const warning = isCrafting ? DeckWarning(card) : card.IsFoil ? Text("Card_0144") : "";
    UiHost::Get().OpenDialog(
        {.title = Text(isCrafting ? "Card_0081" : "Card_0080"),
         .text = Text(isCrafting ? "Card_Craft_0001" : "Card_Craft_0002",
                      {card.CardName(), price, PlayerStaticData::UserRedEtherCount()}) +
                 (warning.empty() ? "" : "\n" + warning),
         .layout = isCrafting ? DialogButtonLayout::BlueBtn_CancelBtn : DialogButtonLayout::RedBtn_CancelBtn,
         .button1 = Text(isCrafting ? "Dia_CardList_003_Button" : "Dia_CardList_002_Button"),
         .onPushButton1 = std::move(onYes)});
}
void CardMake::StartCraftAll(const Copies& copies, Done done) { Trade(CardCreateTask, copies, done); }
void CardMake::StartDestructAll(const Copies& copies, Done done) { Trade(CardDestructTask, copies, done); }

// ---- the panel
void CardCraftPanel::Init(std::function<void()> onClickCreateBtn, std::function<void()> onClickDestructBtn) {
    auto const wire = [](engine::Button& button, std::function<void()> action) {
        button.onClick.Set([action = std::move(action)] {
            if (auto* const ui = UIManager::GetInstance(); !ui || ui->IsTouchable()) action();
        });
    };
    wire(*_createButton, std::move(onClickCreateBtn));
    wire(*_destructButton, std::move(onClickDestructBtn));
}
void CardCraftPanel::UpdateCraftPanel(const CardParameter& card, bool isUpdateHaveRedether) {
    auto const& held = PlayerHoldings::Current();
    int const ether = PlayerStaticData::UserRedEtherCount(), owned = held.GetPossessionCardNum(card.CardId, true);
    if (isUpdateHaveRedether) _redetherNumLabel->text = std::to_string(ether);
    bool const isFavorite = std::ranges::count(held.FavoriteCardList, card.CardId), isNever = card.IsNotCraftDestruct();
    bool const isBorrowed =
        held.GetPossessionCardNum(card.CardId, false) == 0 && held.SpotCardData.ExistsSpotCard(card.CardId);
    bool const canCreate = card.CanCraft(),
               canDestruct = card.GetRedEther > 0 && !isBorrowed && !card.IsPreReleaseCard() && !isFavorite;

    auto const show = [](auto& part, bool isShown) { part->gameObject().SetActive(isShown); };
    show(_createButton, canCreate), show(_destructButton, canDestruct);
    show(_cantCreateLabel, !canCreate && !isNever), show(_cantDestructLabel, !canDestruct && !isNever),
        show(_cantCreateDestructLabel, isNever);
    if (isNever) {
        _cantCreateDestructLabel->text = card.IsBasicCard()        ? Text("Card_0076")
                                         : card.IsPrizeCard()      ? Text("Card_0194")
                                         : card.IsPreReleaseCard() ? Text("Card_0234")
                                                                   : "";
        return;
    }
    if (!canCreate) _cantCreateLabel->text = Text(card.IsFoil ? "Card_0075" : "Card_0183");
    _useRedetherLabel->text = "-" + std::to_string(card.UseRedEther);
    UIManager::SetObjectToGrey(_createButton->gameObject(),
                               (owned >= MostCopies && !isBorrowed) || ether < card.UseRedEther);
    _getRedetherLabel->text = "+" + std::to_string(card.GetRedEther);
    UIManager::SetObjectToGrey(_destructButton->gameObject(), owned < 1);
    if (isFavorite)
        _cantDestructLabel->text = Text("Card_0148");
    else if (isBorrowed)
        _cantDestructLabel->text = Text("Card_0231");
}
void CardCraftPanel::CountRedEther() {
    float const from = float(ParseInt(_redetherNumLabel->text).value_or(0)),
                to = float(PlayerStaticData::UserRedEtherCount());
    engine::tween::Stop(_redetherNumLabel->gameObject());
    engine::tween::ValueTo(_redetherNumLabel->gameObject(), {.from = from,
                                                             .to = to,
                                                             .time = CountTime,
                                                             .ease = engine::Ease::OutQuad,
                                                             .onUpdate = [label = _redetherNumLabel](float value) {
                                                                 if (label)
                                                                     label->text = std::to_string(std::lround(value));
                                                             }});
}
void CardCraftPanel::Fields(engine::Binder& b) {
    b("redetherNumLabel", _redetherNumLabel), b("useRedetherLabel", _useRedetherLabel),
        b("getRedetherLabel", _getRedetherLabel);
    b("createButton", _createButton), b("destructButton", _destructButton);
    b("cantCreateDestructLabel", _cantCreateDestructLabel), b("cantCreateLabel", _cantCreateLabel),
        b("cantDestructLabel", _cantDestructLabel);
}
}  // namespace quivel
