/*
 * Builds the effects of a leader's emotes and passes word of them between the two sides.
 * PlayEmotion looks up a row in the leader's table, tells the followers and the other side, then
 * hands the row's motion, face, voice and text to Perform, which lines them up as one sequence.
 * The opponent's class overrides Perform to apply the player's setting and to swap some motions
 * before it calls the shared one. PlayEmotion and Perform return an empty effect while the battle
 * is restored or Enable is off.
 */
#include "battle/model/battle_events.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/combat/motion_effects.h"
#include "battle/view/emotes/emotion_base.h"
#include "battle/view/leaders/leader_character.h"
#include "battle/view/manager/shown_battle.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/player/side_leader.h"
#include "game/sound/sound_mgr.h"
#include "masterdata/class_character.h"

namespace battle {
namespace {
using Motion = IEmotion::MotionType;

bool ShowsOthers() { return quivel::PlayerPrefsWrapper::GetBool(quivel::PlayerPrefsWrapper::SHOW_OTHER_PLAYER_EMOTE); }
// The range goes by the enum's order, so a type added between LOSE and EVOLUTION_3 becomes forced
// too.
bool IsForced(int emotion) {  // always shown, whatever the settings say
    auto const type = EmotionType(emotion);
    return (type >= EmotionType::LOSE && type <= EmotionType::EVOLUTION_3) || type == EmotionType::STORY_LOSE;
}
// Motions without a z_ counterpart stay as they are. For an evolved opponent OpponentsMotion has
// run first, so extra becomes extra_2 and then z_extra_2, while the player's own extra stays
// extra.
Motion EvolvedMotion(Motion motion) {
    switch (motion) {
        case Motion::idle:
            return Motion::z_idle;
        case Motion::positive:
            return Motion::z_positive;
        case Motion::negative:
            return Motion::z_negative;
        case Motion::damage:
            return Motion::z_damage;
        case Motion::think:
            return Motion::z_think;
        case Motion::greet:
            return Motion::z_greet;
        case Motion::shock:
            return Motion::z_shock;
        case Motion::positive_2:
            return Motion::z_positive_2;
        case Motion::negative_2:
            return Motion::z_negative_2;
        case Motion::extra_2:
            return Motion::z_extra_2;
        case Motion::negative_2_a:
            return Motion::z_negative_2_a;
        default:
            return motion;
    }
}
Motion OpponentsMotion(Motion motion) {  // the opponent's leader uses mirrored animations
    switch (motion) {
        case Motion::extra:
            return Motion::extra_2;
        case Motion::extra_1_a:
            return Motion::extra_2_a;
        case Motion::extra_1_b:
            return Motion::extra_2_b;
        case Motion::extra_1_c:
            return Motion::extra_2_c;
        default:
            return motion;
    }
}
Vfx WaitVoiceEndVfx() {
    constexpr float TIMEOUT = 5;
    return WaitEventVfx::Create([] { return !ShownBattle::Sound().IsVoicePlaying(); }, TIMEOUT);
}
Vfx AllOf(std::vector<Vfx> effects) {
    Parallel all;
    for (auto& effect : effects) all.Add(std::move(effect));
    return all;
}
}  // namespace

template <class T>
BattlePlayerBase& EmotionBase<T>::Side() const {
    return battle_.GetBattle().GetBattlePlayer(isPlayer_);
}
template <class T>
IClassCharacter* EmotionBase<T>::Leader() const {
    auto const* view = battle_.FindCardView(Side().Class());
    return view ? view->ClassCharacter() : nullptr;
}
template <class T>
engine::Vec3 EmotionBase<T>::LeaderPosition() const {
    auto const* leader = Leader();
    return leader && leader->GameObject() ? leader->GameObject()->Position() : engine::Vec3(0);
}
template <class T>
bool EmotionBase<T>::IsSilent() const {
    return !this->Enable || BattleManagerBase::IsRecovering();
}
template <class T>
const quivel::Emotion* EmotionBase<T>::Row(EmotionType type) const {
    return battle_.Leader(isPlayer_).Emotions().Find(int(type));
}

// Followers of OnEmotion and OnPlay are called even if the player's settings hide the emote.
template <class T>
Vfx EmotionBase<T>::PlayEmotion(EmotionType type, float hideTextTime) {
    // A silent side or a type missing from the table ends here, before any follower hears of it.
    // Followers are called now, while the effect is being built, not when it is played.
    auto const* row = IsSilent() ? nullptr : Row(type);
    if (!row) return {};
    battle_.events.player.OnEmotion(Side(), int(type));
    Parallel all = AllOf(this->OnPlay(type));
    all.Add(battle_.Emotion(!isPlayer_).ReceiveOpponentEmotion(type));
    bool const isEvolved = Side().IsSkinEvolved(), isForced = IsForced(row->emotion_id);
    // In a watched battle the setting hides the emotes of both sides, since the side isn't asked
    // here. In other battles the row gets through, and the opponent's Perform checks the setting
    // itself.
    if (isForced || !battle_.GetBattle().IsWatchBattle || ShowsOthers())
        all.Add(Perform(MotionType(row->motion_id), FaceType(row->face_id), row->GetVoiceId(isEvolved),
                        row->GetText(isEvolved), hideTextTime, isForced));
    return all;
}

template <class T>
Vfx EmotionBase<T>::Perform(MotionType motion, FaceType face, const std::string& voiceId, const std::string& text,
                            float hideTextTime, bool forcePlay) {
    auto* const leader = Leader();
    if (IsSilent() || !leader) return {};
    if (Side().IsSkinEvolved()) motion = EvolvedMotion(motion);
    bool const isMute = text == "NONE", hasBalloon = !isMute && !text.empty();
    Sequence all = voiceId.empty() ? Vfx() : leader->CreateLoadVoiceResource(voiceId);
    // This runs when the sequence gets here, perhaps after a voice has loaded, so the view is held
    // by a reference that can be checked again. The motion was chosen earlier, when the effect was
    // built.
    all.Add(InstantVfx::Create([view = engine::Ref(battle_.CardView(Side().Class())), motion, face] {
        if (!view) return;
        view->ClassCharacter()->PlayMotion(motion);
        view->ClassCharacter()->ChangeFace(face);
    }));
    if (!voiceId.empty()) all.Add(leader->PlayVoice(voiceId, forcePlay));
    if (hasBalloon) all.Add(leader->ShowVoiceMessage(text));
    // With a time of 0, a text such as "Hi" stays until the voice ends or the time limit is
    // reached. "NONE" takes the other wait even with 0.
    all.Add(hideTextTime > 0 || isMute ? WaitOutsideFightsVfx(battle_, hideTextTime) : WaitVoiceEndVfx());
    if (hasBalloon) all.Add(leader->HideVoiceMessage());
    return all;
}
// Perform and the other members defined here are not in the header, so both forms must be
// instantiated for other files to link with them.
template class EmotionBase<IEmotion>;
template class EmotionBase<IPlayerEmotion>;

// ---- the opponent's emotes
class EnemyEmotionBase final : public EmotionBase<IEmotion> {
public:
    using EmotionBase::EmotionBase;
    Vfx ReceiveOpponentEmotion(EmotionType type) override { return AllOf(OnReceive(type)); }

protected:
    Vfx Perform(MotionType motion, FaceType face, const std::string& voiceId, const std::string& text,
                float hideTextTime, bool forcePlay) override {
        // Lines given directly by motion and face come with forcePlay false, so the setting hides
        // them as well. Effects from OnPlay are added by PlayEmotion and don't pass through here.
        if (!forcePlay && !ShowsOthers()) return {};
        return EmotionBase::Perform(OpponentsMotion(motion), face, voiceId, text, hideTextTime, forcePlay);
    }
};
std::unique_ptr<IEmotion> MakeEnemyEmotion(ShownBattle& battle) {
    return std::make_unique<EnemyEmotionBase>(battle, false);
}
}  // namespace battle
