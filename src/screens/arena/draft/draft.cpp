/*
 * Runs the two steps of a draft as children of one "Draft" object and offers two helpers to its
 * screens. Make starts with the leaders or, if one is already selected, with the cards. Each step
 * gets a callback that removes what is finished and starts what follows. The callbacks hold the
 * owner by reference, so it must outlive the draft.
 */
#include "screens/arena/draft/draft.h"

#include "game/formats/class_info.h"
#include "game/ui/ui_manager.h"
#include "screens/arena/draft/two_pick_card_select.h"
#include "screens/arena/draft/two_pick_class_select.h"

namespace quivel {
Draft& Draft::Make(engine::GameObject& screen, DraftOwner& owner) {
    auto& object = engine::GameObject::Create("Draft", &screen);
    object.SetLayer(screen.layer, true);
    auto& draft = object.AddComponent<Draft>();
    if (owner.Leaders().IsSelected())
        draft.ShowCards(owner);
    else
        draft.ShowLeaders(owner);
    return draft;
}
void Draft::ShowLeaders(DraftOwner& owner) {
    leaders_ = TwoPickClassSelectBase::Make(gameObject());
    leaders_->Init(owner, [this, &owner] {
        leaders_->gameObject().Destroy();
        ShowCards(owner);
    });
}
void Draft::ShowCards(DraftOwner& owner) {
    cards_ = TwoPickCardSelectBase::Make(gameObject());
    cards_->Init(owner, [this, &owner] {
        gameObject().Destroy();
        owner.OnDeckComplete();
    });
}
std::string DraftOwner::DeckDesc(int chaosId) const { return ChaosUtil::GetDeckDesc(chaosId); }
// Also false when the draft began with the cards, because leaders_ was then not set.
bool Draft::FollowChoice() { return leaders_ && leaders_->GotoCardSelect(); }
bool Draft::TakeBack() { return leaders_ && leaders_->ReverseToClassSelect(); }

// The pointer owns no object: its deleter gives back one count of the view lock. If the view isn't
// locked there is nothing to prolong, so the result is null. The deleter asks for the manager
// again, as it may be gone by then.
std::shared_ptr<void> KeepCovered() {
    auto& ui = UIBase::Ui();
    if (!ui.IsLocked()) return nullptr;
    return {&ui, [lock = ui.Increment_LockCountChangeView()](UIManager*) {
                if (auto* const now = UIManager::GetInstance()) now->Decrement_LockCountChangeView(lock);
            }};
}

DeckPtr ToDeckData(const TwoPickDeck& drafted, std::int64_t sleeveId) {
    auto deck = std::make_shared<DeckData>(Format::TwoPick, DeckAttributeType::Invalid);
    deck->SetDeckID(drafted.entryId);
    deck->SetDeckClassID(drafted.classId);
    deck->SetDeckSleeveID(sleeveId);
    deck->SetDeckIsComplete(drafted.isSelectCompleted);
    deck->SetCardIdList(
        std::make_shared<DeckData::CardIds>(SortIDList(drafted.cardIds, DeckData::CardMasterOf(deck->Format))));
    return deck;
}
}  // namespace quivel
