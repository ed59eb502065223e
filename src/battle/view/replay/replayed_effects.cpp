// Records that only show an effect.
#include "battle/skill/run/activation_mark.h"
#include "battle/view/combat/card_step.h"
#include "battle/view/loaded_effects.h"
#include "battle/view/replay/replay_handlers.h"

namespace battle::replayed {
static Vfx PlayAt(BattleCardView* view, const std::string& name) {
    // A card without a view or game object gives an empty effect, so callers can pass what
    // FindCardView returns without checking it.
    if (!view || !view->GameObject) return {};
    EffectPlace place(*view->GameObject);
    place.IsFollowAll = true;
    // The sound's name comes from the effect's name: "stt_act_costdown_1" plays with
    // "se_stt_act_costdown_1".
    return MakeVfx<LoadAndPlayEffectVfx>(name, "se_" + name, place, 0.0f);
}

Vfx ShowSkillEffect(const Record& now) { return now.Effect(now.Targets()); }
Vfx AttachSkill(const Record& now) { return ShowSkillEffect(now); }
Vfx ShowWhenPlayEffect(const Record& now) {
    auto& card = now.Find(now.Data.isSelf, now.Data.CardIndex);
    auto const type = WhenPlayEffectType(now.Data.WhenPlayEffectType);
    // This relies on the order of the enum: values below None are shown, while None and whatever
    // follows it give an empty effect.
    return type < WhenPlayEffectType::None ? ActivationMark(card, type, now.Owner(), now.Data.IsInvoked) : Vfx();
}
Vfx ShowSkillInductionEffect(const Record& now) {
    // Either the record asks for silence or its voice isn't a valid file name. In both cases the
    // effect gets an empty name instead.
    bool const isSilent = now.Data.IsIgnoreVoice || IReadOnlyVoiceInfo::IsInvalidFileName(now.Data.SkillVoice);
    return now.Replay.VfxCreator(now.Owner())
        .CreateSkillInduction(*ShownSkill(now), isSilent ? std::string_view() : now.Data.SkillVoice);
}
Vfx ShowIndependentEffect(const Record& now) {
    // These effects play one after the other, while the cost effects of the next method play
    // together.
    Sequence all;
    for (auto& card : now.Targets()) all.Add(now.Replay.VfxCreator(card).CreateHeavenlyAegisOnce(card));
    return all;
}
Vfx OnChangeTroupeFlareAndAeroLance(const Record& now) {
    Parallel all;
    for (auto& card : now.Targets()) all.Add(PlayAt(now.Replay.FindCardView(card), "stt_act_costdown_1"));
    return all;
}
Vfx ShowRepeatSkillEffect(const Record& now) {
    // The effect belongs to the leader of the record's side, not to the card whose skill repeats.
    auto& leader = now.Side().Class();
    return now.Replay.VfxCreator(leader).CreateRepeatSkill(leader);
}
Vfx Necromance(const Record& now) {
    auto& card = now.Owner();
    // A spell gets an empty effect here.
    return card.IsSpell() ? Vfx() : now.Replay.VfxCreator(card).CreateNecromance(card);
}
Vfx PlayEmotion(const Record& now) {
    now.Replay.ReplaySide(now.Data.isSelf).PlayEmotion(now.Data.EmoteType);
    return {};
}
}  // namespace battle::replayed
