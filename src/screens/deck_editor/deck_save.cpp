/*
 * Leads a deck through checks and questions to the request that saves it. Start tests the deck
 * step by step and stops at the first problem, which becomes a question or, with too many cards, a
 * refusal. A deck that passes or is confirmed goes through AskForName to Send, while a large
 * enough sealed deck goes straight to Send. isUsable_ records whether the checks were passed and
 * is handed to OnSaved with the server's answer.
 */
#include "screens/deck_editor/deck_save.h"

#include <algorithm>

#include "game/dialog/error_dialog.h"
#include "game/dialog/input_dialog.h"
#include "game/ui/ui_manager.h"
#include "net/engine/network_manager.h"
#include "screens/shared/texts.h"

namespace quivel {
namespace {
// Kept alive by its dialogs and its request.
class Saving : public std::enable_shared_from_this<Saving> {
public:
    explicit Saving(DeckSaveOption option) : option_(std::move(option)), defaultName_(option_.deck.deck_name) {}
    void Start() {
        auto const& ids = option_.deck.card_id_array;
        int const count = int(ids.size()), complete = option_.rules.behavior->DeckCardNumMax();
        // A sealed deck is checked for its minimum size alone. A smaller one can still be saved
        // after a question, but as not usable.
        if (option_.rules.Format == Format::Sealed) {
            int const least = option_.rules.behavior->DeckCardNumMin();
            isUsable_ = count >= least;
            return isUsable_ ? Send() : Confirm("Card_0050", least);
        }
        if (count < complete) return Confirm("Card_0050", complete);
        // This must come before the next test, which would also match and offer to save. If 40
        // cards are complete and 50 can be saved, 39 and 41 to 50 lead to a question, and 51 is
        // refused.
        if (count > MostCards())
            return void(UiHost::Get().OpenDialog(
                {.title = Text("Dia_DeckEdit_006_Title"), .text = Text("Card_0107", {complete})}));
        if (count > complete) return Confirm("Card_0138", complete + 1);
        if (option_.rules.Format == Format::Crossover) {
            // The main class is tested first, so a deck short of both classes gets just the first
            // question.
            if (CountOf(option_.rules.classes.mainClass) < IFormatBehavior::MAIN_CLASS_CARD_MIN_NUM)
                return Confirm("Card_0279", IFormatBehavior::MAIN_CLASS_CARD_MIN_NUM);
            if (CountOf(option_.rules.classes.subClass) < IFormatBehavior::SUB_CLASS_CARD_MIN_NUM)
                return Confirm("Card_0280", IFormatBehavior::SUB_CLASS_CARD_MIN_NUM);
        }
        // The filter drops unknown cards, cards that aren't allowed and copies over the limit, so
        // a shorter result means that at least one was found.
        if (FindAllAvailableCardInFormat(ids, option_.rules).size() < ids.size()) return Confirm("Card_0191");
        if (DeckData::ContainsNonPossessionCard(
                ids, [this](int id) { return option_.rules.behavior->GetPossessionCardNum(id, true); }))
            return Confirm("Card_0252");
        // Decks that were confirmed despite a problem don't pass this line and are saved with
        // isUsable_ false.
        isUsable_ = true;
        AskForName();
    }

private:
    int MostCards() const { return option_.rules.behavior->DeckSavableCardNumMax(); }
    int CountOf(int classId) const {
        // Each copy counts, by the class of the card itself. Unknown ids count for neither class.
        return int(std::ranges::count_if(option_.deck.card_id_array, [&](int id) {
            auto const* const card = option_.rules.Card(id);
            return card && int(card->Clan) == classId;
        }));
    }
    void Confirm(std::string_view text, int number = 0) {
        // Saving goes on with the first button only. Otherwise nothing is sent.
        UiHost::Get().OpenDialog({.title = Text("Dia_DeckEdit_005_Title"),
                                  .text = Text(text, {number}),
                                  .layout = DialogButtonLayout::BlueBtn_CancelBtn,
                                  .button1 = Text("Dia_DeckEdit_005_Button"),
                                  .button2 = Text("Dia_DeckEdit_005_Button_2"),
                                  .onPushButton1 = [self = shared_from_this()] { self->AskForName(); }});
    }
    void AskForName() {
        if (!option_.IsNew) return Send();
        auto* const dialog =
            InputDialog::Create(UIManager::CHARALIMIT_INPUT_DECKNAME, UIManager::CHARALIMIT_FIX_DECKNAME);
        if (!dialog) return;
        dialog->SetTitleLabel(Text("Card_0011"));
        dialog->SetTier(DialogTier::Question);
        auto& input = *InputDialog::Of(*dialog);
        // After a refused attempt, this is the name that the player entered last, ready to be
        // changed.
        input.SetInputText(option_.deck.deck_name);
        input.SetTopLabelText(Text("Card_0012"));
        input.SetBottomLabelText(Text("Common_0401", {UIManager::CHARALIMIT_FIX_DECKNAME}));
        dialog->onPushButton1.Set([self = shared_from_this(), dialog = engine::Ref(*dialog)] {
            auto const name = dialog ? InputDialog::TextOf(*dialog) : "";
            // An empty input brings back the name from the start, because deck_name may already
            // hold one from an earlier attempt.
            self->option_.deck.deck_name = name.empty() ? self->defaultName_ : name;
            self->Send();
        });
    }
    void Send() {
        // Start doesn't compare a sealed deck with this limit, so it is tested here for every kind
        // of deck.
        if (int(option_.deck.card_id_array.size()) > MostCards()) return;
        TaskPtr task;
        // It stays null for sealed and convention decks, and OnSaved then gets an empty
        // AchievedInfo.
        AnsweredTask<AchievedInfo>* update = nullptr;  // the task holds its users
        if (option_.rules.Format == Format::Sealed) {
            // SealedUpdate has to be set before a sealed deck is saved, since calling an empty
            // std::function throws.
            task = DeckSave::SealedUpdate(option_.deck.card_id_array);
        } else if (option_.conventionDeckList) {
            task = DeckConventionUpdateTask(DeckConventionUpdateTaskParam{{option_.conventionDeckList}, option_.deck});
        } else {
            auto const made = DeckUpdateTask(option_.deck);
            update = made.get();
            task = made;
        }
        task->SkipAllOndriResultCodeCheckErrorPopup();
        UiHost::Get().Run(NetworkManager::Connect(
            task,
            [self = shared_from_this(), update](auto) {
                self->option_.OnSaved(self->isUsable_, update ? update->answer : AchievedInfo());
            },
            {}, [self = shared_from_this()](int code) { self->Refused(code); }));
    }
    void Refused(int code) {  // the player can try another name
        auto* const dialog = ErrorDialog::Dialog::Create(code);
        // Only a new deck has a name to ask for, so for other decks the attempt ends with the
        // error dialog.
        if (dialog && option_.IsNew) dialog->OnClose.Add([self = shared_from_this()] { self->AskForName(); });
    }
    // Keep this before defaultName_: members are initialized in the order of their declaration,
    // and the constructor reads that name from here.
    DeckSaveOption option_;
    std::string defaultName_;
    bool isUsable_ = false;
};
}  // namespace

// shared_from_this needs an object that a shared_ptr already owns, so Start can't be called from
// the constructor or on a local object.
void DeckSave::Start(DeckSaveOption option) { std::make_shared<Saving>(std::move(option))->Start(); }
}  // namespace quivel
