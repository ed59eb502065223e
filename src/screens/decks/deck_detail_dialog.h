// A deck's details: name, leader, sleeve and costs. The first three can be changed here, and the deck can be shared as
// a code.
#pragma once
#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "game/cardlists/cost_curve.h"
#include "game/decks/deck_data.h"
#include "game/formats/class_info.h"
#include "net/requests/request.h"
#include "screens/shared/select_random_skin.h"

namespace quivel {
class DialogBase;
class FilteringImageSelection;
struct ConventionDeckList;
class ImageSelection;

// The requests that change a deck. They depend on where the deck is stored.
struct DeckChanges {
    TaskPtr (*rename)(const DeckData&, const std::shared_ptr<ConventionDeckList>&, const std::string& name);
    TaskPtr (*changeSleeve)(const DeckData&, const std::shared_ptr<ConventionDeckList>&, std::int64_t id);
    TaskPtr (*changeSkin)(const DeckData&, const std::shared_ptr<ConventionDeckList>&, int id);
    // Its answer is the leader that the server has drawn from `ids`.
    std::shared_ptr<AnsweredTask<int>> (*changeSkins)(const DeckData&, const std::shared_ptr<ConventionDeckList>&,
                                                      const std::vector<int>& ids);
    static const DeckChanges Own, OfEvent, OfGathering;
};

class DeckDetailDialog : public engine::Component {
public:
    static constexpr std::string_view Layout = "UI/DeckList/DeckDetail";
    // Fills a dialog that the caller has opened. onDeckUpdateSuccess: called after each change. `of`: the event's list
    // that contains the deck. The greeting is shared, because it may outlast the dialog.
    void Initialize(DeckPtr deck, std::shared_ptr<LeaderGreeting>, std::function<void()> onDeckUpdateSuccess,
                    std::shared_ptr<ConventionDeckList> of = nullptr);
    void SetEnteredForGathering() { changes_ = &DeckChanges::OfGathering; }
    const DeckPtr& Deck() const { return _deck; }
    void SetDeck(DeckPtr deck) { _deck = std::move(deck); }  // after the same deck was loaded again
    void Fields(engine::Binder&) override;

private:
    void Change(TaskPtr, std::function<void()> onSuccess);
    void UpdateSkin();
    void UpdateSleeve();
    void Rename();
    void CreateCode();
    void ChangeSkin();
    void ChangeSleeve();
    void BuildSkins();
    void BuildSleeves();
    void Changed();
    engine::Ref<engine::Label> _deckNameLabel;
    engine::Ref<engine::Button> _deckNameEditButton, _deckCodeCreateButton, _skinChangeButton, _sleeveChangeButton;
    engine::Ref<engine::Picture> _skinTexture;
    std::array<engine::Ref<engine::Picture>, 2> _sleeveTextureList;
    engine::Ref<engine::GameObject> _skinRandomIcon;
    engine::Ref<ClassInfoParts> _skinInfo;
    engine::Ref<CostCurveUI> _costCurve;
    engine::Ref<ImageSelection> _skinSelection;
    engine::Ref<FilteringImageSelection> _sleeveSelection;
    DeckPtr _deck;
    std::shared_ptr<ConventionDeckList> _conventionDeckList;
    const DeckChanges* changes_ = &DeckChanges::Own;
    std::shared_ptr<LeaderGreeting> greeting_;
    std::function<void()> _onDeckUpdateSuccess;
    LeaderChoice leaders_;
    bool areSkinsBuilt_ = false, isChanging_ = false;
    AssetGroup skinFile_, sleeveFile_;
};
}  // namespace quivel
