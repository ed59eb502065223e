// Panels and dialogs of the boss rush's lobby: choosing an ability, the player's abilities, and a boss in detail.
#pragma once
#include <functional>

#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "net/requests/quest/boss_rush.h"
#include "screens/cards/card_image_helper.h"
#include "screens/rows.h"

namespace quivel {
std::string BossPicture(const BossRushLobbyBossData&, bool isFetch);

// Describes a skill. Tapping an explained keyword opens its explanation.
class SpecialSkillText : public engine::Component {
public:
    void Show(std::string_view description);
    void Fields(engine::Binder& b) override { b("skillText", _descLabel), b("skillTouch", _keywordCollider); }

private:
    engine::Ref<engine::Label> _descLabel;
    engine::Ref<engine::GameObject> _keywordCollider;
    bool isListening_ = false;
};

struct BossRushBossDetailDialog {
    static void Create(const BossRushLobbyBossData&);
};
struct BossRushLobbyAbilityDetailDialog {
    static void Create(const std::vector<BossRushLobbyAbilityData>&, int maxBossCount);
};

class QuestBossRushAbilitySelect : public engine::Component {  // "UI/BossRush/AbilitySelect"
public:
    // selected: called when the server has accepted the choice.
    void Init(const BossRushLobbyData&, std::function<void()> selected);
    void SetButtonCallBack(std::function<void()> deckButtonOnClick, std::function<void()> skillDetailButtonOnClick);
    void Fields(engine::Binder&) override;

private:
    void CreateAbilitySelectObjects();
    void AbilitySelectProcess(int abilityId, bool isFoil);
    std::vector<BossRushLobbyAbilityCandidateData> _abilityInfoList;
    std::function<void()> selected_;
    bool isAsking_ = false;
    engine::Ref<engine::Grid> _abilityObjectsGrid;
    engine::Ref<engine::GameObject> _abilityObjectOriginal;
    engine::Ref<engine::Button> _deckButton, _skillDetailButton;
    engine::Ref<engine::Label> lifeLabel_;
    engine::Ref<CardImageHelpder> cards_;
};

int CardOfAbility(int baseCardId, bool isFoil);
ScreenRows AbilityRows();
}  // namespace quivel
