// Leaders as animated figures: normal skins, and high-rank skins with two figures and their own effects.
#include <algorithm>

#include "battle/model/side/battle_player_base.h"
#include "battle/show/battle_manager_base.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/manager/battle_coroutine.h"
#include "engine/core/world.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/global/rules.h"
#include "leader_character.h"
#include "masterdata/class_character.h"
#include "masterdata/master.h"
#include "skin_effect.h"
#include "spine_object.h"

namespace battle {
using engine::GameObject, engine::Routine;
using quivel::AssetLoadPathType, quivel::ClassCharaPrm;

namespace {
// Drives the figures of a normal skin, and is the base for skins with a pair. Every animation,
// face and layer change goes to all figures in spines_, while lengths and states are read from the
// front one. Timed steps run as static routines that hold a Self and lock it again after each
// wait, because the leader may be destroyed meanwhile.
class SpineClassCharacter : public ClassCharacterBase {
    // lets routines and effects check whether the leader still exists
    using Self = std::weak_ptr<SpineClassCharacter*>;

public:
    using ClassCharacterBase::ClassCharacterBase;

    // The order matters: Load builds the figures from files that must have arrived, so it comes
    // after the wait. The labels come first and don't depend on a figure.
    Vfx CreateLoadResouceVfx() final {
        Sequence all = InstantVfx::Create([self = Self(alive_)] {
            if (auto const leader = self.lock()) (*leader)->MakeLabels();
        });
        auto const* chara = Chara();
        if (!chara) return all;  // no figure is shown
        all.Add(MakeVfx<WaitLoadResourceVfx>(WaitLoadResourceVfx::Paths{
            quivel::GetAssetTypePath(std::to_string(chara->skin_id), AssetLoadPathType::ClassCharaSpine, false)}));
        all.Add(InstantVfx::Create([self = Self(alive_)] {
            if (auto const leader = self.lock()) (*leader)->Load();
        }));
        return all;
    }
    void ClearResourceObject() final {
        for (auto& spine : spines_) spine.Clear();
    }

    // ---- animations and faces
    MotionType GetMotion() const final { return _currentMotion; }
    void PlayMotion(MotionType motion) override {
        if (BattleManagerBase::IsRecovering()) return;
        // Set before the check for animation, so GetMotion reports the requested motion even when
        // nothing moves.
        _currentMotion = motion;
        if (!_isAnimation || !Front().Animator()) return;
        SetTrigger(ClassCharaPrm::NameOf(motion));
        StartWaitMotionEnd();
        // A skin that stays in the frame gets its default layer back here, since WaitReturnFrame
        // leaves such skins out.
        if (isPlayer_ && motion == MotionType::extra && IsNoEvolveShift())
            BattleCoroutine::StartCoroutine(WaitReturnOnAnimation(alive_));
    }
    void ResetMotion() final {
        _currentMotion = MotionType::idle;
        PlayState("idle", 0);
        for (auto& spine : spines_) spine.WaitChangeFace("skin_01");
    }
    void ChangeFace(FaceType face) final {
        if (!BattleManagerBase::GetIns() || BattleManagerBase::IsRecovering() || !_isAnimation || !Front().Skeleton())
            return;
        // The name is handed over as a string of its own, because the routine uses it a frame
        // later.
        BattleCoroutine::StartCoroutine(WaitChangeFace(alive_, ClassCharaPrm::NameOf(face)));
    }
    void ShowCalmFace() final {
        for (auto& spine : spines_)
            if (spine.Skeleton()) spine.Skeleton()->calmFace = CalmFace();
    }
    float GetCurrentClipTime() const final {
        return Front().Animator() ? Front().Animator()->CurrentState().length : 0;
    }
    bool GetCurrentClipIsName(MotionType motion) const final {
        return Front().Animator() && Front().Animator()->CurrentState().IsName(ClassCharaPrm::NameOf(motion));
    }
    bool IsAnimationEnable() const final { return _isAnimation; }
    void SetAnimationEnable(bool enable) override {
        bool const previous = std::exchange(_isAnimation, enable);
        // The figures need the previous value too: those of an evolving skin restart their idle
        // state only if the setting has really changed. Load passes the same value twice, so it
        // sets just the speed there.
        for (auto& spine : spines_) spine.SetAnimationEnable(enable, previous, IsEvolveSkin(), IsEvolved());
        ShowCalmFace();
    }

    // ---- leaving the frame
    void OutFrame() final {
        if (!_isAnimation) return;
        // Makes a return that is still waiting outdated, so it can't pull the figure back into the
        // frame during this evolution.
        ++outings_;
        isCardEvolving_ = true;
        // True in the case where SpineObject::OutFrame moves the figure to the corner: a single
        // figure whose skin doesn't stay in the frame.
        isBesideCard_ = spines_.size() == 1 && !IsNoEvolveShift();
        for (auto& spine : spines_) spine.OutFrame();
    }
    void IntoFrame() final {
        // Also covers an OutFrame that did nothing because animation was off.
        if (!isCardEvolving_) return;
        for (auto& spine : spines_) spine.StartReturn();
        // For a pair, 0.3 s outlasts the 0.24 s of its tweens. A single figure drops below the box
        // after 0.3 s and rises for 0.15 s, so at 0.33 s the window closes around it while it is
        // still low.
        BattleCoroutine::StartCoroutine(WaitReturnFrame(alive_, SpineObject::ReturnSeconds(spines_.size() > 1)));
    }
    bool IsNoEvolveShift() const override { return Chara() && Chara()->IsNoEvolveShift; }

protected:
    // Must never be empty, because Front() takes the first element unchecked. More than one
    // element means a high-rank skin throughout this class.
    std::vector<SpineObject> spines_ = std::vector<SpineObject>(1);  // the front figure comes first
    bool _isAnimation = false;
    MotionType _currentMotion = MotionType::idle;

    virtual bool IsEvolveSkin() const { return false; }
    virtual void OnLoad() {}
    bool IsEvolved() const {
        auto* const battle = BattleManagerBase::GetIns();
        return battle && battle->GetBattle().GetBattlePlayer(isPlayer_).IsSkinEvolved();
    }
    const SpineObject& Front() const { return spines_.front(); }
    void SetTrigger(std::string_view name) {
        for (auto& spine : spines_)
            if (spine.Animator()) spine.Animator()->SetTrigger(name);
    }
    void PlayState(std::string_view name, float normalizedTime) {
        for (auto& spine : spines_)
            if (spine.Animator()) spine.Animator()->Play(name, 0, normalizedTime);
    }
    void StartWaitMotionEnd() { BattleCoroutine::StartCoroutine(WaitMotionEnd(alive_)); }

private:
    // Missing parts are skipped, because the leader's life must be shown in any case.
    void Load() {
        auto* const card = GameObject();
        auto const* chara = Chara();
        if (!card || !chara) return;
        // Comes before the search for SpineRoot, so the box is shown even if the figures can't be.
        if (spines_.size() > 1) ShowBoxOf(std::to_string(chara->skin_id));
        auto* const root = card->Find("CardObj/Class/SpineRoot");
        if (!root) return;
        // 1 mirrors the figure. 0 mirrors the leader's picture in the menu (battle_menu_mgr.cpp).
        bool const isMirrored = !isPlayer_ && (chara->IsOpponentReverse || chara->battle_skin_reverse == 1);
        auto const* players = CharaOf(true);
        // Only the opponent can be the second one, so with equal skins the player's figure keeps
        // the normal light.
        bool const isSecond = !isPlayer_ && players && players->skin_id == chara->skin_id;
        for (std::size_t i = 0; i < spines_.size(); ++i)
            spines_[i].LoadAndSet(chara->skin_id, *root,
                                  {.isPlayer = isPlayer_,
                                   .isBack = i > 0,
                                   .isHighRank = spines_.size() > 1,
                                   .isMirrored = isMirrored,
                                   .isSecond = isSecond,
                                   .isNoEvolveShift = IsNoEvolveShift()});
        // Must run before SetAnimationEnable, which asks IsEvolveSkin; the high-rank class sets
        // that answer in OnLoad.
        OnLoad();
        SetAnimationEnable(_isAnimation);
    }

    // ---- routines; several may run at once, because a new animation doesn't stop them
    static Routine WaitMotionEnd(Self self) {
        co_await engine::NextFrame();
        float length = 0;
        if (auto const leader = self.lock()) {
            length = (*leader)->GetCurrentClipTime();
            // Idle is cut to half its length: a clip of 4 s gives a wait of about 2 s before the
            // face is reset.
            if ((*leader)->GetCurrentClipIsName(MotionType::idle)) length /= 2;
        }
        // The two frames taken off are the one waited above and the one that WaitChangeFace will
        // wait. A clip of 2 s at 60 frames a second gives 2 - 2/60 = 1.97 s, so the face changes
        // about when the clip ends. The lower limit of 0 covers clips shorter than two frames.
        co_await engine::Seconds(std::max(length - 2 * engine::World::Get().clock().deltaTime, 0.0f));
        if (auto const leader = self.lock()) (*leader)->ChangeFace(FaceType::skin_01);
    }
    static Routine WaitChangeFace(Self self, std::string face) {
        co_await engine::NextFrame();
        if (auto const leader = self.lock())
            for (auto& spine : (*leader)->spines_) spine.WaitChangeFace(face);
    }
    static Routine WaitReturnFrame(Self self, float seconds) {
        // Remembers which outing this return belongs to. If it is 1 and the leader goes out again
        // during the wait, outings_ becomes 2 and this routine gives up; the later return does the
        // work.
        int outing = 0;
        if (auto const leader = self.lock()) outing = (*leader)->outings_;
        co_await engine::Seconds(seconds);
        auto const leader = self.lock();
        if (!leader || (*leader)->outings_ != outing) co_return;  // it has left the frame again for another card
        (*leader)->isBesideCard_ = (*leader)->isCardEvolving_ = false;
        if (!(*leader)->IsNoEvolveShift()) (*leader)->SetDefaultLayer();
    }
    static Routine WaitReturnOnAnimation(Self self) {
        constexpr float lengthOfExtra = 86 / 30.0f;  // the motion has 86 frames, 30 a second
        co_await engine::Seconds(lengthOfExtra);
        if (auto const leader = self.lock()) (*leader)->SetDefaultLayer();
    }
    void SetDefaultLayer() {
        for (auto& spine : spines_) spine.SetDefaultLayer();
    }

    int outings_ = 0;
    // Owned by the leader alone, so every Self expires with it. Locking a Self keeps this pointer
    // alive but not the leader, so a lock must not be held across a co_await.
    std::shared_ptr<SpineClassCharacter*> alive_ = std::make_shared<SpineClassCharacter*>(this);
};

// ---- high-rank skins: a front and a back figure, and effects that follow them
class HighRankSpineClassCharacter final : public SpineClassCharacter {
public:
    // The second figure is added here, before anything is loaded, because Load takes the number of
    // figures from spines_.
    explicit HighRankSpineClassCharacter(bool isPlayer) : SpineClassCharacter(isPlayer) {
        spines_ = std::vector<SpineObject>(2);
    }

    void PlayMotion(MotionType motion) override {
        if (BattleManagerBase::IsRecovering() || !HasAnimator()) return;
        if (!_isAnimation) return StayEvolved(motion);
        _currentMotion = motion;
        auto const name = ClassCharaPrm::NameOf(motion);
        // Evolve motions enter their state directly instead of through a trigger. The start is a
        // fraction of the clip: at 30 frames a second, 1 / 30 skips the first 3.3 percent. The
        // rate is that of the clip running before the change, and the lower limit of 1 prevents a
        // division by zero.
        if (IsEvolveMotion(motion))
            PlayState(name, 1 / std::max(Front().Animator()->CurrentClip().frameRate, 1.0f));
        else
            SetTrigger(name);
        StartWaitMotionEnd();
        PlayEffects(motion);
    }
    bool IsNoEvolveShift() const override { return false; }
    static bool IsEvolveMotion(MotionType m) {
        // Relies on the order of MotionType: the values from extra_1_a to extra_1_c must stay next
        // to each other. StayEvolved has a wider range, up to extra_2_c.
        return m == MotionType::extra || (m >= MotionType::extra_1_a && m <= MotionType::extra_1_c);
    }

private:
    bool IsEvolveSkin() const override { return isEvolveSkin_; }
    void OnLoad() override {
        isEvolveSkin_ = Chara() && Chara()->IsEvolveSkin;
        // Cleared first, so a skin without an entry in the table, or a missing master, leaves no
        // effects from an earlier load.
        EvolveEffects.clear();
        auto const master = quivel::Master::Current();
        if (auto const* effects =
                master && Chara() ? master->HighRankEffect.Find("class_" + std::to_string(Chara()->skin_id)) : nullptr)
            EvolveEffects = *effects;
    }
    bool HasAnimator() const { return Front().Animator(); }

    // Also without animation, an evolved skin shows its evolved form.
    void StayEvolved(MotionType motion) {
        if (!isEvolveSkin_) return;
        if (motion == MotionType::extra || (motion >= MotionType::extra_1_a && motion <= MotionType::extra_2_c)) {
            _currentMotion = motion;
            // Keeps the present point of the cycle instead of starting again at 0. The animator's
            // speed is 0 while animation is off, so this shows a still pose.
            PlayState("z_idle", Front().Animator()->CurrentState().normalizedTime);
        } else if (motion == MotionType::z_idle && _currentMotion != motion) {
            _currentMotion = motion;
            PlayState("z_idle", 0);
        }
    }

    void PlayEffects(MotionType motion) {
        auto* const battle = BattleManagerBase::GetIns();
        if (!battle || !Front().Skeleton()) return;
        bool const isEvolve = IsEvolveMotion(motion);
        // Parallel, so that the loading time and delay of one effect don't hold up the others.
        Parallel all;
        for (auto const& entry : EvolveEffects)
            if (entry.IsEffectMotion(ClassCharaPrm::NameOf(motion)) && !entry.Prefab.empty())
                all.Add(EffectOf(entry, isEvolve));
        battle->PlayNow(std::move(all));
    }
    Vfx EffectOf(const quivel::HighRankEffectInfo& entry, bool isEvolve) const {
        // Shared by the steps below: the load callback fills it, and the later steps read it when
        // they run. It is still empty while the sequence is being built.
        auto const effect = std::make_shared<engine::Ref<engine::GameObject>>();
        auto const figure = engine::Ref(*Front().Skeleton());
        Sequence all = MakeVfx<WaitLoadEffectVfx>(entry.Prefab, [effect, figure, isEvolve](engine::GameObject& object) {
            *effect = object;
            if (!figure) return object.Destroy();  // the battle has ended
            object.SetPosition(figure->gameObject().Position());
            // Effects of an evolve motion keep their place on the table, while others move with
            // the figure.
            if (!isEvolve) object.SetParent(&figure->gameObject());
        });
        // Delay counts frames at 30 a second, so 15 means 0.5 s. It begins after loading, as the
        // steps run one after another.
        if (entry.Delay > 0) all.Add(WaitVfx::Create(float(entry.Delay) / 30));
        all.Add(MakeVfx<SkinEffectVfx>([effect] { return effect->Get(); }, entry.Layer));
        if (!entry.TargetBoneName.empty())
            all.Add(InstantVfx::Create([effect, figure, bone = entry.TargetBoneName] {
                // SkinEffectVfx ends as soon as it is played, so tracking begins while the effect
                // is still visible.
                BattleCoroutine::StartCoroutine(TrackTarget(*effect, figure, bone));
            }));
        return all;
    }
    // The parameters are taken by value, because the routine outlives the step that starts it. It
    // stops by itself once the effect or the figure is gone.
    static Routine TrackTarget(engine::Ref<engine::GameObject> effect, engine::Ref<engine::Skeleton> figure,
                               std::string bone) {
        while (effect && figure) {
            effect->SetPosition(figure->BonePosition(bone));
            co_await engine::NextFrame();
        }
    }

    std::vector<quivel::HighRankEffectInfo> EvolveEffects;
    bool isEvolveSkin_ = false;
};
}  // namespace

// The class is chosen once, from the data present at this call. Without any data it is the normal
// one, whose loading step then shows no figure.
std::unique_ptr<ClassCharacterBase> MakeSpineCharacter(bool isPlayer) {
    if (auto const* chara = ClassCharacterBase::CharaOf(isPlayer); chara && chara->IsHighRank)
        return std::make_unique<HighRankSpineClassCharacter>(isPlayer);
    return std::make_unique<SpineClassCharacter>(isPlayer);
}
}  // namespace battle
