/*
 * Builds the effects that mark a card's state, both loops that run until stopped and short
 * flashes. Loops go through OnCard, which delays the work until the Vfx runs and then checks that
 * the card and the effect manager are there. A loop is identified by its effect type and the
 * object it sits on, so starting and stopping must choose the same pair. Newly started loops also
 * get a component that scales them with the card's row. Flashes load an effect by name and follow
 * the card.
 */
#include "battle/view/marks/card_marks.h"

#include "battle/rule_types.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/parameter_effects.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view_base.h"
#include "engine/render/camera.h"
#include "game/effects/effect.h"
#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"
#include "game/global/colours.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
static constexpr int PEERLESS_WARRIOR_ID = 129241020;  // a base card id; its Heavenly Aegis is never shown twice
using engine::GameObject, engine::Ref;
using quivel::EffectType;
namespace Global = quivel::Global;
using MarkedView = Ref<BattleCardView>;

// CreateAura searches the first column. A state without a row gets an empty Vfx, so a new state
// with a loop only needs a row here.
static constexpr std::pair<Aura, EffectType> auraRows[] = {
    {Aura::Guard, EffectType::STT_LOOP_GUARD_1},
    {Aura::Sneak, EffectType::STT_LOOP_SNEAK_1},
    {Aura::Untouchable, EffectType::STT_LOOP_UNSELECTED_1},
    {Aura::NotBeAttacked, EffectType::STT_LOOP_UNATTACKED_1},
    {Aura::ForceCantAttack, EffectType::STT_LOOP_HOLD_4},
    {Aura::HeavenlyAegis, EffectType::STT_LOOP_HEAVENLYAEGIS_1},
    {Aura::Buff, EffectType::STT_LOOP_UP_1},
    {Aura::Debuff, EffectType::STT_LOOP_DOWN_1},
};
// StartProtection uses the number of a ProtectionColorType as the index, so the order must match
// that enum and each of its values needs a colour.
static constexpr engine::Color protectionColors[] = {
    Global::PROTECTION_COLOR_DAMAGE_CUT, Global::PROTECTION_COLOR_INDESTRUCTIBLE,
    Global::PROTECTION_COLOR_MULTI_INVALID, Global::PROTECTION_COLOR_DAMAGE_REFLECTION};

// Null while there is no game manager or it isn't ready; OnCard then skips the mark.
static quivel::EffectMgr* EffectsIfReady() {
    auto* game = quivel::GameMgr::GetIns();
    return game && game->IsReady() ? &game->GetEffectMgr() : nullptr;
}
// Runs `mark` if the card's object and the effects still exist.
template <class F>
static Vfx OnCard(BattleCardView& view, F mark) {
    // Time may pass between building this Vfx and running it, so the card is held by a Ref and
    // tested only when it runs.
    return InstantVfx::Create([view = MarkedView(view), mark] {
        auto* effects = EffectsIfReady();
        if (effects && view && view->GameObject) mark(*view, view->CardWrapObject(), *effects);
    });
}

// A raised hand makes the row behind it smaller. The row's lasting effects shrink, too, or they would cross its numbers.
struct AuraInRow : engine::Component {
    MarkedView card;
    void Update() override {
        if (!card) return;
        auto const& row = card->Battle().SideView(card->IsPlayer()).InPlayView();
        // Runs each frame, so the effect follows the row while its size changes: at a row size of
        // 0.8 the scale is 0.8. Leaders stand outside the row and keep 1.
        gameObject().SetLocalScale(engine::Vec3(card->Card().IsClass() ? 1 : row.Size()));
    }
};
// Takes null as well, so the result of a start call can be passed on untested.
static void ShrinkWithRow(quivel::Effect* aura, BattleCardView& view) {
    if (aura) aura->gameObject().NeedComponent<AuraInRow>().card = view;
}
static void StartAura(BattleCardView& view, GameObject& wrap, quivel::EffectMgr& effects, Aura aura, EffectType type) {
    // Only this card asks whether the loop is already running on its object. Other cards and
    // states go straight on to the start call.
    if (aura == Aura::HeavenlyAegis && view.Card().BaseParameter->BaseCardId == PEERLESS_WARRIOR_ID &&
        effects.CheckPlayBuff(type, &wrap))
        return;
    // Guard is started through the call that takes the battle camera, the others through the plain
    // one. Both results then shrink with the row.
    ShrinkWithRow(aura == Aura::Guard
                      ? effects.StartBuffLookAtCamera(type, wrap, view.Battle().Scene.BattleCamera.Get())
                      : effects.StartBuff(type, wrap),
                  view);
}
Vfx CardMarks::CreateAura(BattleCardView& view, Aura aura, bool start) {
    // The row is looked up at once, so an unlisted state never queues anything. Starting and
    // stopping take the type from the same row.
    auto const* row = std::ranges::find(auraRows, aura, &std::pair<Aura, EffectType>::first);
    if (row == std::end(auraRows)) return {};
    return OnCard(
        view, [aura, type = row->second, start](BattleCardView& card, GameObject& wrap, quivel::EffectMgr& effects) {
            if (start)
                StartAura(card, wrap, effects, aura, type);
            else
                effects.StopBuff(type, &wrap);
        });
}
Vfx CardMarks::StopResident(BattleCardView& view) {
    return OnCard(view, [](BattleCardView&, GameObject& wrap, quivel::EffectMgr& effects) {
        effects.StopBuff(EffectType::STT_LOOP_BUFFER_1, &wrap);
    });
}

// ---- protection: a leader's protection covers the mesh of its frame
struct Protected {
    EffectType type;
    // Null if a leader's object has no child named "Class"; both callers test for that.
    GameObject* object;
};
// Used for starting and stopping alike, so that StopProtection finds the loop that StartProtection
// began.
static Protected ProtectionOf(const BattleCardView& view, GameObject& wrap) {
    if (!view.Card().IsClass()) return {EffectType::STT_LOOP_PROTECTION_1, &wrap};
    return {EffectType::STT_LOOP_PROTECTION_2, wrap.Find("Class")};
}
Vfx CardMarks::StartProtection(BattleCardView& view, ProtectionColorType colorType) {
    return OnCard(view, [colorType](BattleCardView& card, GameObject& wrap, quivel::EffectMgr& effects) {
        auto const [type, object] = ProtectionOf(card, wrap);
        if (!object) return;
        auto const color = protectionColors[std::size_t(colorType)];
        // A loop that is already running is kept and only recoloured below, so changing the kind
        // of protection doesn't restart it.
        auto* loop = effects.CheckPlayBuff(type, object);
        // The flash needs a new loop: a leader whose running protection merely changes to
        // reflection gets the new colour without it. The small shift in z keeps the flash off the
        // plane of the frame.
        if (!loop && card.Card().IsClass() && colorType == ProtectionColorType::DamageReflection)
            if (auto* flash =
                    effects.Start(EffectType::STT_ACT_REFLECTION_1, object->Position() + engine::Vec3(0, 0, -0.01f)))
                flash->ChangeParticleColor(color);
        if (!loop) loop = effects.StartBuff(type, *object);
        // The start call may have given nothing, so the loop is tested again.
        if (loop) loop->ChangeParticleColor(color);
        ShrinkWithRow(loop, card);
    });
}
Vfx CardMarks::StopProtection(BattleCardView& view) {
    return OnCard(view, [](BattleCardView& card, GameObject& wrap, quivel::EffectMgr& effects) {
        auto const [type, object] = ProtectionOf(card, wrap);
        if (object) effects.StopBuff(type, object);
    });
}

// ---- short effects
Vfx CardMarks::SpellChargeFrame(BattleCardView& view, bool isShown) {
    return OnCard(view, [isShown](BattleCardView& card, GameObject&, quivel::EffectMgr&) {
        auto const& frame = card.CardTemplate()._spellBoostFrameEffect;
        // A card template without this frame is passed over.
        if (frame) frame->SetActive(isShown);
    });
}
static Vfx FlashOn(BattleCardView& view, const std::string& name) {
    // Unlike OnCard, this looks for the card's object when the Vfx is built, not when it runs.
    if (!view.GameObject) return {};
    EffectPlace place(*view.GameObject);
    place.IsFollowAll = true;
    // The sound's name comes from the effect's: "stt_act_costup_1" plays "se_stt_act_costup_1".
    return MakeVfx<LoadAndPlayEffectVfx>(name, "se_" + name, place, 0.0f);
}
Vfx CardMarks::HeavenlyAegisOnce(BattleCardView& view) { return FlashOn(view, "stt_act_heavenlyaegis_1"); }
Vfx CardMarks::BuffInHand(BattleCardView& view, bool isDebuff) {
    // The values are read now, not when the sequence plays. Call this after the card has changed;
    // later changes need a call of their own.
    auto const now = view.Card().CreateParameterChangeInfo();
    Sequence all = RefreshHealthVfx(view, now.CurrentHealth, now.MaxHealth, now.BaseHealth);
    all.Add(RefreshAttackVfx(view, now.CurrentAtk, now.BaseAtk));
    // The numbers are refreshed for both sides, but a flash on an opponent's card would tell the
    // player what happened in a hidden hand.
    if (view.IsPlayer() || view.Battle().IsAdminWatch())  // the flash of a higher or lower cost
        all.Add(FlashOn(view, isDebuff ? "stt_act_costup_1" : "stt_act_costdown_1"));
    return all;
}
}  // namespace battle
