// A leader as one picture in its niche. It breathes, and moves a little with what it feels.
#include <algorithm>

#include "battle/show/battle_manager_base.h"
#include "battle/view/loaded_effects.h"
#include "engine/tween/tweener.h"
#include "engine/ui/widget.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "leader_character.h"
#include "masterdata/class_character.h"

namespace battle {
using engine::Ease, engine::GameObject, engine::Vec3;
using quivel::AssetLoadPathType;

namespace {
// Where the figure comes from, on its way back to its place.
struct Gesture {
    IClassCharacter::MotionType motion;
    Vec3 move;
    float turn, scale, time;
    Ease ease;
};
using Motion = IClassCharacter::MotionType;
constexpr Gesture gestures[] = {
    {Motion::positive, {0, 14, 0}, 0, 1.04f, 0.7f, Ease::OutBounce},
    {Motion::greet, {0, 8, 0}, 5, 1, 0.9f, Ease::OutElastic},
    {Motion::negative, {0, -10, 0}, -3, 0.98f, 1.1f, Ease::InOutSine},
    {Motion::think, {-5, 0, 0}, 4, 1, 1.2f, Ease::InOutSine},
    {Motion::extra, {0, 0, 0}, 0, 1.14f, 0.8f, Ease::OutElastic},
    {Motion::shock, {0, 10, 0}, 0, 1.1f, 0.6f, Ease::OutElastic},
};

class StillClassCharacter final : public ClassCharacterBase {
public:
    using ClassCharacterBase::ClassCharacterBase;

    Vfx CreateLoadResouceVfx() override {
        Sequence all = InstantVfx::Create([self = std::weak_ptr(alive_)] {
            if (auto const leader = self.lock()) (*leader)->MakeLabels();
        });
        auto const* chara = Chara();
        if (!chara) return all;  // its niche stays empty
        auto const path = [](int id, AssetLoadPathType type, bool isInside) {
            return quivel::GetAssetTypePath(quivel::TwoDigits(id), type, isInside);
        };
        int const skin = chara->skin_id, color = int(chara->ClassColorId);
        all.Add(MakeVfx<WaitLoadResourceVfx>(WaitLoadResourceVfx::Paths{
            path(skin, AssetLoadPathType::ClassCharaBase, false), path(color, AssetLoadPathType::ClassCharaEncampment, false)}));
        all.Add(InstantVfx::Create([self = std::weak_ptr(alive_), art = path(skin, AssetLoadPathType::ClassCharaBase, true),
                                    niche = path(color, AssetLoadPathType::ClassCharaEncampment, true)] {
            if (auto const leader = self.lock()) (*leader)->Dress(art, niche);
        }));
        return all;
    }

    MotionType GetMotion() const override { return motion_; }
    void ResetMotion() override {
        motion_ = MotionType::idle;
        Rest();
    }
    void PlayMotion(MotionType motion) override {
        if (BattleManagerBase::IsRecovering()) return;
        motion_ = motion;
        if (!isAnimation_ || !figure_) return;
        Rest();
        auto name = quivel::ClassCharaPrm::NameOf(motion);  // an evolved skin moves like its plain form
        if (name.starts_with("z_")) name.remove_prefix(2);
        if (name.starts_with("damage") || name.starts_with("damege"))
            return engine::tween::ShakePosition(*figure_, {.vector = {14, 6, 0}, .time = 0.5f});
        for (auto& g : gestures) {
            if (!name.starts_with(quivel::ClassCharaPrm::NameOf(g.motion))) continue;
            engine::tween::MoveFrom(*figure_, {.vector = home_ + g.move, .time = g.time, .ease = g.ease, .isLocal = true});
            engine::tween::RotateFrom(*figure_, {.vector = {0, 0, g.turn}, .time = g.time, .ease = g.ease, .isLocal = true});
            engine::tween::ScaleFrom(*figure_, {.vector = Vec3(g.scale), .time = g.time, .ease = g.ease});
            return;
        }
    }
    bool IsAnimationEnable() const override { return isAnimation_; }
    void SetAnimationEnable(bool enable) override {
        isAnimation_ = enable;
        if (auto* breath = figure_ ? figure_->GetComponentInChildren<engine::ScaleTween>(true) : nullptr)
            breath->SetEnabled(enable);
        if (!enable) Rest();
    }
    void OutFrame() override {
        if (!isAnimation_ || !figure_) return;
        engine::tween::MoveTo(*figure_, {.vector = home_ + Vec3(0, 24, -20), .time = 0.3f, .isLocal = true});
        engine::tween::ScaleTo(*figure_, {.vector = Vec3(1.25f), .time = 0.3f});
    }
    void IntoFrame() override {
        if (!figure_) return;
        engine::tween::MoveTo(*figure_, {.vector = home_, .time = 0.3f, .ease = Ease::InExpo, .isLocal = true});
        engine::tween::ScaleTo(*figure_, {.vector = Vec3(1), .time = 0.3f, .ease = Ease::InExpo});
    }
    bool IsNoEvolveShift() const override { return Chara() && Chara()->IsNoEvolveShift; }

private:
    const quivel::ClassCharacterMasterData* Chara() const {
        auto* game = quivel::GameMgr::GetIns();
        if (!game || !game->IsReady()) return nullptr;
        return isPlayer_ ? game->GetDataMgr().GetPlayerCharaData() : game->GetDataMgr().GetEnemyCharaData();
    }
    void Rest() {
        if (!figure_) return;
        engine::tween::Stop(*figure_);
        figure_->SetLocalPosition(home_);
        figure_->SetLocalEuler({0, 0, 0});
        figure_->SetLocalScale(Vec3(1));
    }
    void Dress(const std::string& art, const std::string& niche) {
        auto* card = GameObject();
        if (!card) return;
        for (auto& [name, path] : {std::pair("Figure", &art), std::pair("Encampment", &niche)})
            for (auto* picture : card->GetComponentsInChildren<engine::Picture>(true))
                if (picture->gameObject().name == name) picture->mainTexture = quivel::GameAssets::Load<engine::Texture>(*path);
        for (auto* breath : card->GetComponentsInChildren<engine::ScaleTween>(true))
            figure_ = breath->gameObject().Parent();
        if (figure_) home_ = figure_->LocalPosition();
        SetAnimationEnable(isAnimation_);
    }

    std::shared_ptr<StillClassCharacter*> alive_ = std::make_shared<StillClassCharacter*>(this);
    engine::Ref<engine::GameObject> figure_;  // moves; what breathes hangs below it
    Vec3 home_{0};
    MotionType motion_ = MotionType::idle;
    bool isAnimation_ = false;
};
}  // namespace

std::unique_ptr<ClassCharacterBase> MakeStillCharacter(bool isPlayer) {
    return std::make_unique<StillClassCharacter>(isPlayer);
}
}  // namespace battle
