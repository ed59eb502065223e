/*
 * Takes the player from the fee of a competition to its lobby. CompetitionFee describes the
 * payment, and its GoOn step, Welcome, shows the gifts in a dialog and moves on when that closes.
 * GoOnInCompetition then reads the entry status and joins a new run, asks for a deck or opens the
 * lobby. Choosing a deck is a chain of callbacks: the list leads to a confirmation, that to the
 * registration on the server, and that to the lobby. The run itself is read through
 * CompetitionNow, so its status must be current when GoOnInCompetition is called.
 */
#include "screens/arena/competition/competition_way.h"

#include "engine/core/templates.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/panels/reward_base.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/arena/competition_tasks.h"
#include "net/requests/decks/deck_tasks.h"
#include "screens/cards/ui_card_list.h"
#include "screens/decks/confirm/deck_decide_dialogs.h"
#include "screens/shared/texts.h"
#include "screens/shop/shared/dialog_content.h"

namespace quivel {
ArenaCompetition& CompetitionNow() { return Data::ArenaData->CompetitionData; }

// ---- the fee

namespace {
class CompetitionRewards : public engine::Component {  // "UI/layoutParts/Arena/CompetitionRewards"
public:
    // Adds the rewards without removing earlier ones, so call it once per object.
    void Show(std::string_view text) {
        _mainText->text = text;
        for (auto const& reward : CompetitionNow().EntryRewardList)
            rewards_->AddReward({reward.UserGoodsData.GoodsType, reward.UserGoodsData.Id, reward.num});
        rewards_->SetActiveRewardLabel(false);
        rewards_->SetOnlyIconEndCreate(true);
    }
    void Fields(engine::Binder& b) override { b("mainText", _mainText), b("rewards", rewards_); }

private:
    engine::Ref<engine::Label> _mainText;
    engine::Ref<RewardBase> rewards_;
};
}  // namespace
// The class sits in an unnamed namespace, so the table of components reaches its type through this
// function.
const engine::ComponentType& CompetitionRewardsType() { return engine::TypeOf<CompetitionRewards>(); }

void ShowCompetitionRewards(engine::GameObject& place, std::string_view text) {
    auto& object = engine::MakeTemplate("UI/layoutParts/Arena/CompetitionRewards", &place);
    object.SetLayer(place.layer, true);
    object.SetActive(true);
    object.NeedComponent<CompetitionRewards>().Show(text);
}
static void Welcome() {
    auto* const dialog = UiHost::Get().CreateDialogClose();
    // Without a dialog there is no closing to wait for, so the flow goes on at once instead of
    // stopping after the payment.
    if (!dialog) return GoOnInCompetition();
    dialog->SetSize(DialogSize::M);
    dialog->SetTitleLabel(Text("Competition_0018"));
    dialog->SetButtonLayout(DialogButtonLayout::OkBtn);
    FillDialog<CompetitionRewards>(*dialog, "UI/layoutParts/Arena/CompetitionRewards").Show(Text("Mail_0021"));
    dialog->OnClose.Add(GoOnInCompetition);
}
// The record is built on the first call and then shared, so the reference stays valid. Its
// functions ask CompetitionNow whenever they run, so the record keeps no data of an earlier run.
// Data gives null outside the competition period.
const ArenaEntry& CompetitionFee() {
    static const ArenaEntry entry{
        .title = "Competition_0017",
        .name = "Competition_0035",
        .ticket = Item::ID_COLOSSEUM_TICKET,
        .Data = [] { return CompetitionNow().IsCompetitionPeriod ? &CompetitionNow() : nullptr; },
        .Pay = [](eARENA_PAY way) -> TaskPtr { return CompetitionPermanentEntryTask(way); },
        .GoOn = Welcome,
        .screen = ViewScene::CompetitionLobby,
        .ShowDetail =
            [](engine::GameObject& place) {
                auto const& now = CompetitionNow();
                // With a CunnrentWinCount of 0 this picks Competition_0069, from 1 on
                // Competition_0062. Both receive MaxChallengeCount.
                auto const* const text = now.CunnrentWinCount < 1 ? "Competition_0069" : "Competition_0062";
                ShowCompetitionRewards(place, Text(text, {now.MaxChallengeCount}));
            },
        .maintenanceTypes = {NetworkDefine::COMPETITION_ALL}};
    return entry;
}

// ---- the player's deck

namespace {
struct CompetitionDeck {
    static void ToLobby() {
        ChangeViewSceneParam how;
        how.IsUpdateFooterMenuTexture = true;
        UiHost::Get().ChangeViewScene(ViewScene::CompetitionLobby, std::move(how));
    }
    static void Register(const DeckData& deck) {
        bool const isPublished = PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::COMPETITION_PUBLISHED_SETTING);
        // The id travels as a list with one entry: deck 12 is sent as "[12]".
        AskServer(CompetitionRegisterDeckTask("[" + std::to_string(deck.GetDeckID()) + "]", isPublished), ToLobby, {});
    }
    static void Confirm(DialogBase& list, const DeckPtr& deck) {
        if (!IsDeckReady(list, deck)) return;
        // The callback holds its own DeckPtr, so the deck stays alive while the confirmation waits
        // for the player.
        auto const shown = CompleteDeckDecideDialog::CreateForSingleDeck(list, deck, true, [deck] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            Register(*deck);
        });
        if (!shown.DecisionUI) return;
        shown.DecisionUI->CardListCustomize = std::mem_fn(&UICardList::ShowCardsAlone);
        shown.DecisionUI->ShowVariant("UI/DeckList/DeckDecisionCompetition");
    }
    static void Choose() {
        auto const format = CompetitionNow().DeckFormat;
        // One local value sets the current format, selects the decks to request and configures the
        // list, so the three can't disagree.
        Data::SetCurrentFormat(format);
        auto const task = DeckInfoTask(format);
        // The callback holds a raw pointer and doesn't own the task, so the task must still exist
        // when the answer is shown.
        auto const show = [raw = task.get(), format] {
            DeckSelectUIDialog::Create(Text("Competition_0006"), raw->answer, format,
                                       DeckSelectUIDialog::eFormatChangeUIType::SingleFormat, true, Confirm, {});
        };
        AskServer(task, show, {});
    }
};
}  // namespace

void GoOnInCompetition() {
    using enum ArenaCompetition::EntryStatusType;
    // A player who has joined but registered no deck goes straight to the choice, so the join
    // request isn't sent twice for one run. Statuses that aren't listed do nothing.
    switch (CompetitionNow().EntryStatus) {
        case NotChallenge:
            return AskServer(CompetitionJoinTask(), CompetitionDeck::Choose, {});
        case NotRegistDeck:
            return CompetitionDeck::Choose();
        case InBattle:
            return CompetitionDeck::ToLobby();
        default:
            return;
    }
}
}  // namespace quivel
