// One deck: its name, leader, sleeve and costs, each of which may be changed here, and its code for others.
#pragma once
#include "engine/ui/controls.h"
#include "framework/assets/resources_manager.h"
#include "game/cardlists/cost_curve.h"
#include "game/decks/deck_data.h"
#include "game/formats/class_info.h"
#include "net/engine/network_task.h"
#include "screens/shared/select_random_skin.h"

namespace quivel {
class DialogBase;
class FilteringImageSelection;
struct ConventionDeckList;
class ImageSelection;

class DeckDetailDialog : public engine::Component {
public:
    // The content of a dialog that its owner opens. onDeckUpdateSuccess: after each change. A greeting may last longer
    // than the dialog.
    // of: the list of an event that has the deck.
    void Initialize(DeckPtr deck, std::shared_ptr<LeaderGreeting>, std::function<void()> onDeckUpdateSuccess,
                    std::shared_ptr<ConventionDeckList> of = nullptr);
    const DeckPtr& Deck() const { return _deck; }
    void SetDeck(DeckPtr deck) { _deck = std::move(deck); }  // the same one, read anew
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
    std::shared_ptr<LeaderGreeting> greeting_;
    std::function<void()> _onDeckUpdateSuccess;
    LeaderChoice leaders_;
    bool areSkinsBuilt_ = false, isChanging_ = false;
    AssetGroup skinFile_, sleeveFile_;
};
}  // namespace quivel
