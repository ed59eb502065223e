// Parts of the deck editor for sealed decks: buttons that add or remove all cards, and a list of the cards from the
// packs that were just opened. They are in the editor's layout, and hidden for all other decks.
#include <algorithm>

#include "game/panels/receive_reward.h"
#include "game/player/player_holdings.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/card_rules.h"
#include "masterdata/master.h"
#include "net/ask_server.h"
#include "net/requests/arena/sealed_tasks.h"
#include "net/requests/home/rewards_to_show.h"
#include "screens/arena/sealed/card_pages.h"
#include "screens/deck_editor/deck_card_edit_ui.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
// The buttons work out a complete new deck from the present one and hand it to the editor in one
// call. Update compares the number of cards with the last one shown and sets the buttons' grey
// state when it differs, so changes made elsewhere in the editor are noticed too.
class SealedDeckEdit : public engine::Component {
public:
    void Start() override {
        _deckEdit = gameObject().GetComponentInParent<DeckCardEditUI>();
        bool const isSealed = _deckEdit && DeckEdit::Current().EditDeckFormat == Format::Sealed;
        gameObject().SetActive(isSealed);
        // Past this line _deckEdit is set, which the button handlers and Update rely on without a
        // test.
        if (!isSealed) return;
        UIBase::Ui().UpdateFooterMenuTexture(ViewScene::Sealed);
        leastLabel->text = Text("Sealed_DeckEdit_Least", {_deckEdit->FormatBehavior().DeckCardNumMin()});
        // The cards argument is a function from the present deck to the new one. It runs at each
        // press, so it sees the deck as it is then, not as it was in Start.
        auto const wire = [this](engine::Button& button, SeType sound, auto cards) {
            button.onClick.Set([this, sound, cards] {
                if (_deckEdit->IsLoading()) return;
                UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
                UiHost::Get().PlaySe(sound);
                _deckEdit->SetAllDeckCards(cards(DeckNow()));
            });
        };
        wire(*_insertAllButton, SeType::SYS_DECK_IN, AllIn);
        wire(*_removeAllButton, SeType::SYS_DECK_OUT, [](const std::vector<int>&) { return std::vector<int>(); });
    }
    void Update() override {
        auto const& ui = UIBase::Ui();
        // Waits for the first update in which the screen is neither locked nor fading, and then
        // runs once.
        if (!hasTold_ && !ui.IsLocked() && !ui.isFading()) {
            hasTold_ = true;
            if (!Data::SealedData->GachaCardList.empty()) {  // the player comes from the packs, not from the lobby
                // AllIn depends on which cards are closed, so the answer can change the grey state
                // while the count stays the same. Setting shown_ to -1 makes the next Update work
                // it out again. The list of obtained cards doesn't wait for this.
                AskServer(SealedGetMaintCardListTask(),
                          [self = engine::Ref(*this)] {
                              if (self) self->shown_ = -1;
                          },
                          {});
                ShowObtained();
            }
        }
        int const count = _deckEdit->SelectionAreaList().CountSum();
        // Stores the new count and stops if it is the old one. A count is never -1, so the first
        // pass gets through.
        if (std::exchange(shown_, count) == count) return;
        // Comparing sizes is enough as long as the deck is drawn from the pool. With a pool of 30
        // and 2 of them closed, a deck of the 28 open cards gives 28 on both sides; with one
        // closed card in the deck as well, both are 29.
        UIManager::SetObjectToGrey(_insertAllButton->gameObject(), int(AllIn(DeckNow()).size()) == count);
        UIManager::SetObjectToGrey(_removeAllButton->gameObject(), count == 0);
    }
    void Fields(engine::Binder& b) override {
        b("leastLabel", leastLabel), b("insertAllButton", _insertAllButton), b("removeAllButton", _removeAllButton);
    }

private:
    std::vector<int> DeckNow() const { return _deckEdit->SelectionAreaList().IdList(); }
    // Cards under maintenance aren't moved.
    static std::vector<int> AllIn(const std::vector<int>& deck) {
        auto const isClosed = [](int id) { return PlayerHoldings::Current().IsMaintenanceCard(id); };
        // A copy, so the pool itself stays whole.
        auto all = CardRules::Current().sealed.cards;
        // Open cards come from the pool, closed ones from the deck. With the pool 1, 2, 3, 3, card
        // 3 closed and the deck 1, 3, this line leaves 1, 2 and the next adds one 3.
        std::erase_if(all, isClosed);
        std::ranges::copy_if(deck, std::back_inserter(all), isClosed);
        return all;
    }

    // Lists the packs in their order, then the cards on loan.
    static void ShowObtained() {
        auto const& run = *Data::SealedData;
        auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
        auto const order = master->GetAllCardIds();
        std::vector<CardPack> cards;  // without duplicates
        // Cards the master doesn't know are dropped here, because group uses their parameters
        // without a test.
        for (auto const& card : run.GachaCardList)
            if (master->CardExists(card.card_id) && !std::ranges::count(cards, card.card_id, &CardPack::card_id))
                cards.push_back(card);
        // The minus sign puts the highest rarity first: 4 becomes -4 and sorts before -2. Cards of
        // equal rarity follow the master's order.
        std::ranges::sort(cards, {}, [&](auto& card) {
            return std::pair(-card.rarity, std::ranges::find(order, card.card_id) - order.begin());
        });
        // Takes the cards from the sorted list but counts them in the full one, so a card drawn
        // three times is listed once with the number 3.
        auto const group = [&](std::string name, auto belongs) {
            CardGroupDialogCardGroup made{std::move(name), {}};
            for (auto const& card : cards)
                if (belongs(*master->GetCardParameterFromId(card.card_id)))
                    made.CardInfoList.push_back(
                        {card.card_id, int(std::ranges::count(run.GachaCardList, card.card_id, &CardPack::card_id))});
            return made;
        };
        std::vector<CardGroupDialogCardGroup> groups;
        std::vector<std::string> sets;
        for (auto const& id : CardRules::Current().sealed.CardPackIdList) {
            // The same set can be in the list several times but gets one group.
            if (std::ranges::count(sets, id)) continue;
            sets.push_back(id);
            auto const* const set = Master::Current()->CardSetNameMgr.Get(id);
            groups.push_back(group(set ? set->LongName : id, [&](const CardParameter& card) {
                // Phantom cards have their own group at the end and would otherwise be listed
                // twice if their set is among the packs.
                return !card.IsPhantomCard() && card.CardSetId == id;
            }));
        }
        groups.push_back(group(Text("PhantomCardPackName_long"), std::mem_fn(&CardParameter::IsPhantomCard)));
        CardGroupDialog::Open(Text("Sealed_ObtainCard_0001"), std::move(groups));

        auto supplies = RewardsToShow(run.GachaSupplyList);
        for (auto& one : supplies) one.IsUsable = false;  // a link would lead away from the deck
        ReceiveReward::ShowReadDialog(supplies);
    }

    engine::Ref<DeckCardEditUI> _deckEdit;
    engine::Ref<engine::Label> leastLabel;  // the minimum number of cards
    engine::Ref<engine::Button> _insertAllButton, _removeAllButton;
    int shown_ = -1;  // the number of cards last shown
    bool hasTold_ = false;
};
}  // namespace
const engine::ComponentType& SealedDeckEditType() { return engine::TypeOf<SealedDeckEdit>(); }
}  // namespace quivel
