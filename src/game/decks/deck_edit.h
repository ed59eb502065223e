// The parameters of the deck editor. To open the editor, call one of these functions, then change to the screen
// DeckCardEdit, which reads them:
//     DeckEdit::SetDeckEditParameter(deck, nullptr, true);
//     Ui().ChangeViewScene(ViewScene::DeckCardEdit);
#pragma once
#include <functional>
#include <optional>

#include "game/decks/convention_decks.h"
#include "game/decks/my_rotation.h"
#include "game/formats/class_info.h"

namespace quivel {
struct DeckListUIParam {  // for the screen DeckList, to which the player returns
    quivel::Format Format = quivel::Format::Rotation;
    // shows the decks for this event; null: the player's normal decks
    std::shared_ptr<const quivel::ConventionInfo> ConventionInfo;
    std::optional<quivel::Format> special = {};  // gets a tab beside rotation and unlimited
};

struct DeckEdit {
    static DeckEdit& Current();

    std::optional<std::string> CurrentDeckName;  // none: the deck's own name, or a default for a new deck
    Format EditDeckFormat = Format::None;
    int CurrentDeckId = 1;    // number of its slot
    DeckPtr CurrentDeckData;  // for a new deck: the empty deck of its slot
    quivel::ClassSet ClassSet;
    std::shared_ptr<const quivel::MyRotationInfo> MyRotationInfo;
    DeckPtr CopySrcDeckData;  // its cards are copied into the deck
    bool IsCopySkinAndSleeve = false, IsCopySubClass = false;
    // cards are replaced by versions that the player owns, and missing ones can be crafted at once
    bool IsCreatedByBuilder = false;
    bool IsCreateAuto = false;  // fills the deck when the editor opens
    bool CanUseNonPossessionCard = false;
    // if a battle waits for the deck, starts it when the deck is usable
    std::function<void(DeckPtr)> BattleRetry;
    std::shared_ptr<ConventionDeckList> conventionDeckList;
    DeckListUIParam List() const;  // returns the list that contains the deck

    static void SetDeckEditParameter(DeckPtr deck, std::shared_ptr<ConventionDeckList>, bool canUseNonPossessionCard);
    // Copies into the deck of an earlier call.
    static void SetDeckCopyParameter(DeckPtr source, bool isCreatedByBuilder, bool isCopySubClass,
                                     std::shared_ptr<ConventionDeckList> = nullptr,
                                     std::shared_ptr<const quivel::MyRotationInfo> = nullptr);
    static void SetCreateAutoParameter(bool canUseNonPossessionCard);
    static void SetDeckCopyParameterForDeckIntroduction(DeckPtr emptyDeck, DeckPtr source,
                                                        std::shared_ptr<const quivel::MyRotationInfo> = nullptr);
    static void SetBuildDeckEditParameter(DeckPtr buildDeck, std::string deckName, DeckPtr emptyDeck);
};
}  // namespace quivel
