/*
 * Decides what follows after entry to the colosseum. With a registered deck or a two-pick rule,
 * GoOnInColosseum changes straight to the colosseum's screen. Otherwise it requests decks, lent
 * ones for HOF and WindFall and the player's own for other rules, and offers them through Choose.
 * A chosen deck passes through Confirm to Register, and the screen changes once the server has
 * answered the registration.
 */
#include "screens/arena/colosseum/colosseum_deck.h"

#include "framework/util/player_prefs_wrapper.h"
#include "game/decks/last_deck.h"
#include "game/ui/ui_manager.h"
#include "net/ask_server.h"
#include "net/requests/arena/colosseum_tasks.h"
#include "net/requests/decks/deck_tasks.h"
#include "screens/cards/ui_card_list.h"
#include "screens/decks/confirm/deck_decide_dialogs.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
struct ColosseumDeck {
    using Rule = ArenaColosseum::eRule;
    static const ArenaColosseum& Colosseum() { return Data::ArenaData->ColosseumData; }

    static void ToColosseum() {
        ChangeViewSceneParam how;
        how.IsUpdateFooterMenuTexture = true;
        UiHost::Get().ChangeViewScene(ViewScene::Colosseum, std::move(how));
    }
    static bool IsFinal() {
        return ArenaColosseum::GetStageNoFromRoundId(Colosseum().Round) == ArenaColosseum::eStageNo::FinalStage;
    }
    static void Register(const DeckData& deck) {
        auto const& now = Colosseum();
        // A deck chosen under a special rule isn't remembered as the player's last deck.
        if (!now.IsSpecialDeckSelectRule()) LastDeck::SaveLastSelectDeck(deck);
        // The saved setting counts only in the final: if it's on during an earlier round, false is
        // sent all the same.
        auto const isPublished =
            IsFinal() && PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::COLOSSEUM_PUBLISHED_SETTING);
        AskServer(ColosseumDeckEntry(now.Rule, deck.GetDeckID(), isPublished), ToColosseum, {});
    }
    // Called by the deck list for the deck picked. A deck that isn't ready ends here, with the
    // list still available for another choice.
    static void Confirm(DialogBase& list, const DeckPtr& deck) {
        auto const& now = Colosseum();
        if (!IsDeckReady(list, deck, now.CanUseNonPossessionCard)) return;
        auto const shown = CompleteDeckDecideDialog::CreateForSingleDeck(list, deck, true, [deck] {
            UiHost::Get().PlaySe(SeType::SYS_BTN_DECIDE);
            Register(*deck);
        });
        if (!shown.DecisionUI) return;
        shown.DecisionUI->IsCanShowQRCode = now.Rule != Rule::HOF;
        bool const isLent = now.IsSpecialDeckSelectRule();
        // isLent and most are captured by value, because the callback can run after this function
        // has returned.
        shown.DecisionUI->CardListCustomize = [isLent, most = now.DeckMaxNumber()](UICardList& cards) {
            cards.ShowCardsAlone();
            if (isLent) cards.SetShareButtonUse(false);
            cards.SetMaxCardNum(most);
        };
        // Lent decks keep the standard confirmation, so the variants below are for the player's
        // own decks.
        if (isLent) return;
        // The final also asks whether the deck may be published.
        shown.DecisionUI->ShowVariant(IsFinal() ? "UI/DeckList/DeckDecisionColosseumFinal"
                                                : "UI/DeckList/DeckDecisionColosseum");
    }
    static void Choose(std::string_view title, DeckGroupListData decks, Format format, bool isNewOffered) {
        DeckSelectUIDialog::Create(Text(title), std::move(decks), format,
                                   DeckSelectUIDialog::eFormatChangeUIType::SingleFormat, isNewOffered, Confirm,
                                   {.CanUseNonPossessionCard = Colosseum().CanUseNonPossessionCard});
    }
    // The callback keeps title as a view and the task as a raw pointer, so both must live until
    // the answer. The titles passed here are literals.
    static void ChooseLent(std::string_view title, const std::shared_ptr<AnsweredTask<std::vector<DeckPtr>>>& task) {
        auto const choose = [title, raw = task.get()] {
            auto const format = Colosseum().FormatOfDeck();
            Choose(title, DeckGroupListData(DeckGroups{{raw->answer, format, DeckAttributeType::CustomDeck}}), format,
                   false);
        };
        AskServer(task, choose, {});
    }
    // Unlike the lent decks, this path changes the current format for the whole program and offers
    // to make a new deck.
    static void ChooseOwn() {
        auto const format = Colosseum().DeckFormat;
        Data::SetCurrentFormat(format);
        auto const task = DeckInfoTask(format);
        AskServer(task, [raw = task.get(), format] { Choose("Battle_0488", raw->answer, format, true); }, {});
    }
};
}  // namespace

void GoOnInColosseum() {
    using Way = ColosseumDeck;
    auto const& now = Way::Colosseum();
    // Tested before the rules, so that a player who has already registered a lent deck isn't asked
    // to choose again.
    if (now.IsDeckEntry || now.IsTwoPickRule()) return Way::ToColosseum();
    if (now.Rule == Way::Rule::HOF) return Way::ChooseLent("Colosseum_0109", ColosseumHOFDeckInfoTask());
    if (now.Rule == Way::Rule::WindFall) return Way::ChooseLent("Colosseum_0117", ColosseumWindFallDeckInfoTask());
    Way::ChooseOwn();
}
}  // namespace quivel
