// The first step of a draft: three leaders side by side. A tapped leader comes forward, and the player reads about the
// class. Then the player confirms, or goes back to all three.
#pragma once
#include <array>
#include <functional>

#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "framework/assets/resources_manager.h"
#include "game/formats/class_info.h"
#include "screens/arena/draft/draft_owner.h"
#include "screens/shared/select_random_skin.h"
#include "screens/shop/opening/show_effects.h"

namespace quivel {
class TwoPickClassSelectCharaPanel : public engine::Component {
public:
    static std::string Picture(const ClassCharacterMasterData&, bool isFetch);
    void Show(const CandidateClass::Leader&, const ClassCharacterMasterData&);
    engine::Button& Touch() const { return *button; }
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Picture> _charaTexture;
    engine::Ref<engine::Button> button;
    engine::Ref<ClassInfoParts> info;
    engine::Ref<engine::Grid> _chaosClassIconGrid;  // classes of the offered cards, if there are several
    engine::Ref<engine::GameObject> _chaosClassIconSprite;
};

class TwoPickClassSelectBase : public engine::Component {  // "UI/layoutParts/Arena/ClassSelect"
public:
    static TwoPickClassSelectBase& Make(engine::GameObject& parent);
    void Init(DraftOwner&, std::function<void()> DecideAction);  // DecideAction: the server has accepted the leader
    bool ReverseToClassSelect();                                 // returns false if no leader is in front
    bool GotoCardSelect();  // for spectators: the player has chosen; returns false if no leader has come forward yet
    void Fields(engine::Binder&) override;

private:
    static constexpr int CLASS_MAX = 3;
    static constexpr engine::Vec3 CLASS_CENTER_POS{-192, -46, 0};
    static constexpr float MOVE_TIME = 0.5f;
    void ShowLeaders();
    void OnClickClassImage(int index);
    void OnClickScreen();
    void OnClickDecide();
    engine::GameObject& Panel(int index) const { return panels_[std::size_t(index)]->gameObject(); }
    const CandidateClass::Leader& Leader(int index) const { return owner_->Leaders().Leaders[std::size_t(index)]; }
    static const ClassCharacterMasterData* CharaOf(const CandidateClass::Leader&);
    static engine::Routine RunClassOut(engine::Ref<TwoPickClassSelectBase>);

    DraftOwner* owner_ = nullptr;
    std::function<void()> DecideAction_;
    engine::Ref<engine::GameObject> TitleObj, ChoiceBaseObject, panelOriginal_;
    engine::Ref<engine::Label> title, ChoiceClassInfoLabel;
    engine::Ref<engine::Button> DecideButton, ImageButton;  // ImageButton covers the rest of the screen
    std::vector<engine::Ref<TwoPickClassSelectCharaPanel>> panels_;
    std::vector<engine::Vec3> _defPositionArray;
    int _selectClassIndex = -1;  // the leader in front
    bool _bClassMove = false, isDeciding_ = false;
    AssetGroup files_;
    std::shared_ptr<ShowEffects> effects_;
    engine::Ref<engine::GameObject> light_;  // around that leader
    LeaderGreeting greeting_;
    std::shared_ptr<void> cover_;
};
}  // namespace quivel
