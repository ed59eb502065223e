/*
 * Asks the player about making or breaking up cards, sends the requests, and shows prices and
 * obstacles in a panel. Ask sends nothing itself: its onYes must call StartCraftAll or
 * StartDestructAll, which share Trade and report through done. The panel works from the player's
 * current holdings, so it must be updated after a trade. It remembers the amount of ether on
 * display, from which CountRedEther counts to the real one.
 */
#include "screens/cards/card_make.h"

#include <algorithm>
#include <cmath>

#include "engine/tween/tween.h"
#include "game/decks/copy_limit.h"
#include "game/decks/my_rotation.h"
#include "game/formats/format_behavior.h"
#include "game/player/player_holdings.h"
#include "game/ui/label_define.h"
#include "game/ui/ui_manager.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/player_static_data.h"
#include "net/ask_server.h"
#include "net/requests/decks/deck_tasks.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/purchase_confirm.h"

namespace quivel {
static constexpr float CountTime = 0.5f;

// ---- the requests
template <class Task>
static void Trade(const Task& request, const CardMake::Copies& copies, const CardMake::Done& done) {
    // Each entry carries the copies to trade and the copies owned before, without borrowed ones.
    // Entries with 0 copies are left out: {A, 2}, {B, 0} sends only A.
    CardNumbers numbers;
    for (auto const& [id, num] : copies)
        if (num > 0) numbers.cards.push_back({id, num, PlayerHoldings::Current().GetPossessionCardNum(id, false)});
    // Calls done before this function returns, so callers must have set their state by then.
    if (numbers.cards.empty()) return done(false);
    AskServer(
        request(numbers), [done] { done(true); }, [done] { done(false); });
}
// A custom rotation may allow fewer copies than other formats.
static std::string CheckMyRotationCardBuyCheck(const CardParameter& card) {
    if (!MyRotationAllInfo::Current().IsMyRotationEnable()) return "";
    auto const& rotations = MyRotationAllInfo::Current().MyRotationInfoList;
    // The format's usual limit. Only rotations that differ from it matter below.
    int const most = FormatBehaviorManager::GetDefaultBehaviour(Format::MyRotation).DeckSameKindCardNumMax();
    std::size_t banned = 0, limited = 0;
    int last = 0;
    for (auto const& rotation : rotations) {
        int const copies = rotation->GetSameCardCount(card.BaseCardId);
        if (copies == most) continue;
        // Only used if no rotation bans the card, so it is never 0 in the text. If the limits
        // differ, the last rotation in the list decides.
        last = copies;
        ++(copies == 0 ? banned : limited);
    }
    // A ban outweighs a limit. If two of five rotations ban the card and one limits it, the player
    // reads MyRotation_ID_20; if all five ban it, MyRotation_ID_19.
    if (banned) return Text(banned == rotations.size() ? "MyRotation_ID_19" : "MyRotation_ID_20");
    if (limited) return Text(limited == rotations.size() ? "MyRotation_ID_21" : "MyRotation_ID_22", {last});
    return "";
}
std::string CardMake::DeckWarning(const CardParameter& card) {
    // The first rule that applies gives the only warning: Unlimited, then custom rotations, then
    // Crossover. An empty string means that nothing restricts the card.
    if (!card.IsAvailableFormat(Format::Unlimited)) return Text("Card_0204");
    if (card.SameKindNumMaxInUnlimited == 2) return Text("Card_0206");
    if (card.SameKindNumMaxInUnlimited == 1) return Text("Card_0205");
    if (auto warning = CheckMyRotationCardBuyCheck(card); !warning.empty()) return warning;
    if (!CardRules::Current().crossover.IsWithinPracticePeriod()) return "";
    // The stricter class counts. With 3 copies allowed in the main class and 1 in the sub class,
    // the warning speaks of 1.
    int const copies = std::min(card.SameKindNumMaxInCrossoverMainClass, card.SameKindNumMaxInCrossoverSubClass);
    if (copies == 0) return Text("Card_0277");
    bool const isLimited =
        copies < FormatBehaviorManager::GetDefaultBehaviour(Format::Crossover).DeckSameKindCardNumMax();
    return isLimited ? Text("Card_0278", {copies}) : "";
}
void CardMake::Ask(const CardParameter& card, bool isCrafting, std::function<void()> onYes) {
    // The same dialog serves both directions. For breaking up, the price is what the player gains,
    // and only premium cards get a warning.
    PurchaseConfirm::Ask({.title = Text(isCrafting ? "Card_0081" : "Card_0080"),
                          .text = Text(isCrafting ? "Card_0077" : "Card_0078", {card.CardName()}),
                          .price = {UserGoods::Type::RedEther, isCrafting ? card.UseRedEther : card.GetRedEther},
                          .onBuy = std::move(onYes),
                          .isGained = !isCrafting,
                          .button = Text(isCrafting ? "Dia_CardList_003_Button" : "Dia_CardList_002_Button"),
                          .warning = isCrafting    ? DeckWarning(card)
                                     : card.IsFoil ? Text("Card_0144")
                                                   : ""});
}
void CardMake::StartCraftAll(const Copies& copies, Done done) { Trade(CardCreateTask, copies, done); }
void CardMake::StartDestructAll(const Copies& copies, Done done) { Trade(CardDestructTask, copies, done); }

// ---- the panel
void CardCraftPanel::Init(std::function<void()> onClickCreateBtn, std::function<void()> onClickDestructBtn) {
    auto const wire = [](engine::Button& button, std::function<void()> action) {
        button.onClick.Set([action = std::move(action)] {
            // Taps are dropped while the UI is blocked. Without a UIManager nothing can block
            // them, so the action runs.
            if (auto* const ui = UIManager::GetInstance(); !ui || ui->IsTouchable()) action();
        });
    };
    wire(*_createButton, std::move(onClickCreateBtn));
    wire(*_destructButton, std::move(onClickDestructBtn));
}
// Its text stays readable.
static void Dim(engine::Button& button, bool isGrey) {
    UIManager::SetObjectToGrey(button.gameObject(), isGrey);
    if (!isGrey) return;
    // Comes after the greying so that this colour is the last one set, also on labels in inactive
    // children.
    for (auto* label : button.gameObject().GetComponentsInChildren<engine::Label>(true))
        label->color = LabelDefine::TEXT_COLOR_B0B0B0;
}
void CardCraftPanel::UpdateCraftPanel(const CardParameter& card, bool isUpdateHaveRedether) {
    auto const& held = PlayerHoldings::Current();
    int const ether = PlayerStaticData::UserRedEtherCount(), owned = held.GetPossessionCardNum(card.CardId, true);
    // If the caller passes false, the old amount stays on display, and CountRedEther can later
    // start from it.
    if (isUpdateHaveRedether) ShowRedEther(ether);
    bool const isFavorite = std::ranges::count(held.FavoriteCardList, card.CardId), isNever = card.IsNotCraftDestruct();
    // True only if all copies are borrowed. One copy of the player's own is enough to make it
    // false.
    bool const isBorrowed =
        held.GetPossessionCardNum(card.CardId, false) == 0 && held.SpotCardData.ExistsSpotCard(card.CardId);
    // A button is hidden if the card itself, a favourite mark or borrowing rules the action out.
    // If just ether or copies are lacking, it stays and is dimmed below.
    bool const canCreate = card.CanCraft(),
               canDestruct = card.GetRedEther > 0 && !isBorrowed && !card.IsPreReleaseCard() && !isFavorite;

    auto const show = [](auto& part, bool isShown) { part->gameObject().SetActive(isShown); };
    show(_createButton, canCreate), show(_destructButton, canDestruct);
    // Both labels explain a single missing button. If the card can never be made or broken up, one
    // common label replaces them. The label for breaking up stays hidden until a reason is found
    // at the end.
    show(_cantCreateLabel, !canCreate && !isNever), show(_cantDestructLabel, false);
    auto const explain = [&](auto& label, std::string reason) {  // some cards have none
        show(label, !reason.empty());
        label->text = std::move(reason);
    };
    explain(_cantCreateDestructLabel, "");
    // Cleared before the early return, or the reason for the previous card would remain.
    if (whyNotLabel) whyNotLabel->text.clear();
    // No prices are needed for such a card. If it is none of the three kinds, the reason is empty
    // and explain hides the label.
    if (isNever) {
        explain(_cantCreateDestructLabel, card.IsBasicCard()        ? Text("Card_0076")
                                          : card.IsPrizeCard()      ? Text("Card_0194")
                                          : card.IsPreReleaseCard() ? Text("Card_0234")
                                                                    : "");
        return;
    }
    if (!canCreate) _cantCreateLabel->text = Text(card.IsFoil ? "Card_0075" : "Card_0183");
    _useRedetherLabel->text = "-" + GroupedNumber(card.UseRedEther);
    // Borrowed copies alone don't complete a set, which agrees with CardDetailUI::IsAbleToCraft.
    bool const isComplete = owned >= UsualCopyLimit && !isBorrowed, isTooDear = ether < card.UseRedEther;
    Dim(*_createButton, isComplete || isTooDear);
    // A complete set is named before a lack of ether, since more ether wouldn't help there.
    if (whyNotLabel && canCreate && (isComplete || isTooDear))
        whyNotLabel->text = Text(isComplete ? "Card_Create_Complete" : "Card_Create_TooDear");
    if (createOffer) ArrangeOffer(!whyNotLabel->text.empty());
    _getRedetherLabel->text = "+" + GroupedNumber(card.GetRedEther);
    // The count includes borrowed copies, but a card that is only borrowed has already lost this
    // button.
    Dim(*_destructButton, owned < 1);
    // Other obstacles, such as a pre-release card or a gain of 0, give an empty reason, which
    // hides the label.
    if (!canDestruct) explain(_cantDestructLabel, isFavorite ? Text("Card_0148") : isBorrowed ? Text("Card_0231") : "");
}
// The price is below the word. If a reason needs that place, both share the first line.
void CardCraftPanel::ArrangeOffer(bool hasReason) {
    auto const place = [hasReason](engine::GameObject& part, engine::Vec3 alone, engine::Vec3 withReason) {
        part.SetLocalPosition(hasReason ? withReason : alone);
        part.SetLocalScale(engine::Vec3(hasReason ? 0.78f : 1));
    };
    // The word moves left from x 16 to -10, and the price rises from y -8 to 10 beside it. Both
    // shrink to 0.78 to fit on that line.
    place(*createOffer, {16, 11, 0}, {-10, 10, 0});
    place(_useRedetherLabel->gameObject(), {16, -8, 0}, {48, 10, 0});
}
void CardCraftPanel::ShowRedEther(int number) {
    // Stored at every step of the count, so an interrupted count goes on from the number that the
    // player last saw.
    shownRedEther_ = number;
    _redetherNumLabel->text = GroupedNumber(number);
}
void CardCraftPanel::CountRedEther() {
    // Otherwise two counts could write to the same label in turn.
    engine::tween::Stop(_redetherNumLabel->gameObject());
    // The target is read once, here, so the player's data must already hold the new amount. After
    // paying 200 of 1,000, it counts from 1,000 down to 800.
    engine::tween::ValueTo(_redetherNumLabel->gameObject(), {.from = float(shownRedEther_),
                                                             .to = float(PlayerStaticData::UserRedEtherCount()),
                                                             .time = CountTime,
                                                             .ease = engine::Ease::OutQuad,
                                                             .onUpdate = [self = engine::Ref(this)](float value) {
                                                                 if (self) self->ShowRedEther(int(std::lround(value)));
                                                             }});
}
void CardCraftPanel::Fields(engine::Binder& b) {
    b("redetherNumLabel", _redetherNumLabel), b("useRedetherLabel", _useRedetherLabel),
        b("getRedetherLabel", _getRedetherLabel);
    b("redEtherIcon", redEtherIcon), b("createButton", _createButton), b("destructButton", _destructButton);
    b("cantCreateDestructLabel", _cantCreateDestructLabel), b("cantCreateLabel", _cantCreateLabel),
        b("cantDestructLabel", _cantDestructLabel);
    // Some panels lack these parts, so both references can be null, unlike those bound above.
    b.Optional("whyNotLabel", whyNotLabel), b.Optional("createOffer", createOffer);
}
}  // namespace quivel
