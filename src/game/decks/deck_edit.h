// What the deck editor is called with. Whoever opens it says so here, with one of the functions, and changes to the
// screen DeckCardEdit. It reads this while it opens; nothing else leads into it.
//     DeckEdit::SetDeckEditParameter(deck, nullptr, true);
//     Ui().ChangeViewScene(ViewScene::DeckCardEdit);
#pragma once
#include <functional>
#include <optional>

#include "game/decks/convention_decks.h"
#include "game/decks/my_rotation.h"
#include "game/formats/class_info.h"

namespace quivel {
struct DeckListUIParam {  // of the screen DeckList, where he comes back to
    quivel::Format Format = quivel::Format::Rotation;
    std::shared_ptr<const quivel::ConventionInfo> ConventionInfo;  // the decks for this event; none: his usual ones
    std::optional<quivel::Format> special = {};                    // has a tab beside rotation and unlimited
};

struct DeckEdit {
    static DeckEdit& Current();

    std::optional<std::string> CurrentDeckName;  // none: the deck's own, or a new one's default
    Format EditDeckFormat = Format::None;
    int CurrentDeckId = 1;    // its slot
    DeckPtr CurrentDeckData;  // for a new deck: the empty one of its slot
    quivel::ClassSet ClassSet;
    std::shared_ptr<const quivel::MyRotationInfo> MyRotationInfo;
    DeckPtr CopySrcDeckData;  // its cards go into the deck
    bool IsCopySkinAndSleeve = false, IsCopySubClass = false;
    bool IsCreatedByBuilder =
        false;                  // the cards become versions that the player owns; those he lacks can be made at once
    bool IsCreateAuto = false;  // the deck is filled as soon as the editor is there
    bool CanUseNonPossessionCard = false;
    std::function<void(DeckPtr)>
        BattleRetry;  // a battle waits for the deck: this takes him there with it, once it is usable
    std::shared_ptr<ConventionDeckList> conventionDeckList;
    DeckListUIParam List() const;  // that has the deck

    static void SetDeckEditParameter(DeckPtr deck, std::shared_ptr<ConventionDeckList>, bool canUseNonPossessionCard);
    // Into the deck that a former call has named.
    static void SetDeckCopyParameter(DeckPtr source, bool isCreatedByBuilder, bool isCopySubClass,
                                     std::shared_ptr<ConventionDeckList> = nullptr,
                                     std::shared_ptr<const quivel::MyRotationInfo> = nullptr);
    static void SetCreateAutoParameter(bool canUseNonPossessionCard);
    static void SetDeckCopyParameterForDeckIntroduction(DeckPtr emptyDeck, DeckPtr source,
                                                        std::shared_ptr<const quivel::MyRotationInfo> = nullptr);
    static void SetBuildDeckEditParameter(DeckPtr buildDeck, std::string deckName, DeckPtr emptyDeck);
};
}  // namespace quivel
