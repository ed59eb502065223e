/*
 * Shows a leader's speech and the message that the opponent is away, in two labels that follow the
 * leader on the screen. Most changes are wrapped by Step into effects that run when played and do
 * nothing once the leader is gone. Showing a text fits the balloon to its words and then places
 * it; afterwards a component on each label places it again at every LateUpdate. MakeLabels must
 * have run before a message can appear, as effects skip a label that doesn't exist.
 */
#include "leader_character.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <memory>

#include "battle/view/combat/motion_effects.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view.h"
#include "engine/render/camera.h"
#include "engine/render/figure.h"
#include "engine/ui/widget.h"
#include "framework/util/system_text.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/player/side_leader.h"
#include "game/prefab_mgr.h"
#include "game/ui/ui_host.h"
#include "game/ui/ui_manager.h"

namespace battle {
using engine::Camera, engine::Vec2, engine::Vec3;

// An effect that does nothing if the leader was deleted before it is played.
template <class F>
Vfx ClassCharacterBase::Step(F action) {
    // self_ is owned by the leader alone and holds a pointer to him, so it expires with him.
    // Effects hold it weakly; the lock yields a pointer to that pointer, hence the double star.
    return InstantVfx::Create([self = std::weak_ptr(self_), action = std::move(action)] {
        if (auto const leader = self.lock()) action(**leader);
    });
}

// ---- voice
Vfx ClassCharacterBase::CreateLoadVoiceResource(std::string_view voiceId) {
    return LeaderSoundManager::CreateLoadResouceVfx(voiceId, false);
}
Vfx ClassCharacterBase::PlayVoice(std::string_view voiceId, bool forcePlay) {
    return LeaderSoundManager::CreatePlayVfx(voiceId, forcePlay);
}
Vfx ClassCharacterBase::PlaySkinEvolveSe(std::string_view skinId, std::string_view suffix) {
    return LeaderSoundManager::CreateLoadAndPlayEvolveSeVfx(skinId, suffix);
}

// ---- speech balloon and status message
struct BesideLeader : engine::Component {
    std::function<void()> place;
    void LateUpdate() override {
        // Empty until MakeLabels has set it, just after adding the component.
        if (place) place();
    }
};
ClassCharacterBase::~ClassCharacterBase() {
    // The labels were added to the UI host and not to the leader's card, so nothing here but the
    // leader removes them.
    for (auto* label : {&_emotionLabel, &_enviromentLabel})
        if (*label) (*label)->Destroy();
}
void ClassCharacterBase::MakeLabels() {
    auto* const host = quivel::UiHost::Find();
    auto* const game = quivel::GameMgr::GetIns();
    if (!host || !game) return;
    for (auto [label, path] : {std::pair(&_emotionLabel, "UI/Battle/EmotionMessage"),
                               std::pair(&_enviromentLabel, "UI/Battle/EnvironmentMessage")}) {
        // Makes repeated calls harmless: a label that exists is kept, and one whose prefab was not
        // there last time gets another try.
        if (*label) continue;
        auto& prefabs = game->GetPrefabMgr();
        prefabs.Load(path);
        auto* original = prefabs.Get(path);
        if (!original) continue;
        *label = host->Add(quivel::UiHost::Layer::View, *original);
        if (auto* ui = quivel::UIManager::GetInstance()) ui->AttachAtlas(**label, true);
        (*label)->AddComponent<BesideLeader>().place = [self = std::weak_ptr(self_), &object = **label] {
            if (auto const leader = self.lock()) (**leader).Place(object);
        };
        (*label)->SetActive(false);
    }
    UpdateEnviromentMessage()->Play();  // the state may have been set before the labels existed
}

// Has three cases: fixed parts of the screen while there is no card or camera, beside the mouth of
// a figure that stands next to an evolving card, and otherwise an offset from the leader's card.
// The result is in screen coordinates, with y growing upwards.
Vec2 ClassCharacterBase::MessagePosition() const {
    Vec2 const screen = engine::ScreenSize();
    auto* const camera = object_ ? Camera::ForLayer(object_->layer) : nullptr;
    if (!camera) return screen * (isPlayer_ ? Vec2(0.11f, 0.42f) : Vec2(0.3f, 0.8f));
    auto const* const figure = isBesideCard_ ? object_->GetComponentInChildren<engine::Skeleton>() : nullptr;
    if (figure) {
        // Both parts are multiplied by the height, so the distance doesn't change with the
        // screen's width. At a height of 1080, the message is about 340 to the left of the mouth
        // and 28 below it.
        static constexpr Vec2 fromMouth{-0.315f, -0.026f};  // parts of the screen's height
        return Vec2(camera->WorldToScreenPoint(figure->BonePosition("mouth"))) + fromMouth * screen.y;
    }
    // Face, hat and life stay visible. Only the space above the player's leader is free.
    static constexpr Vec3 abovePlayers{34, 260, 0}, besideOpponents{-400, -10, 0};
    Vec2 at(camera->WorldToScreenPoint(object_->TransformPoint(isPlayer_ ? abovePlayers : besideOpponents)));
    // Pairs, and all leaders without animations, stay in their box. The evolving card's attack is near.
    static constexpr float aboveAttack = 0.455f;  // part of the screen's height
    auto const* const battle = ShownBattle::GetIns();
    // Only ever raises the message: at a height of 1080, a y of 400 becomes 491.4, while 600
    // stays.
    if (isPlayer_ && battle && battle->PlayerView().IsEvolutionVfx) at.y = std::max(at.y, aboveAttack * screen.y);
    return at;
}

// Messages lie below the menu and the log, but above the notices at the left, where a card's details open, too.
static bool WouldCoverDetails(Vec2 message) {
    auto const* const battle = ShownBattle::GetIns();
    if (!battle || !battle->DetailMgr) return false;
    // At a height of 1080, the points tested are 173 to the left of the message, one level with it
    // and one 54 higher.
    static constexpr Vec2 toEdge{-0.16f, 0}, toCorner{-0.16f, 0.05f};  // parts of the screen's height
    float const height = engine::ScreenSize().y;
    // the details have gaps, so one point isn't enough
    return battle->DetailMgr->IsTouched(message + toEdge * height) ||
           battle->DetailMgr->IsTouched(message + toCorner * height);
}
// Moves the balloon with the leader and turns its tail towards the leader.
void ClassCharacterBase::Place(Object& label) const {
    auto* const above = Camera::ForLayer(label.layer);
    if (!above) return;
    Vec2 const at = MessagePosition();
    // Leader and label may be seen by different cameras, so the position goes through screen
    // coordinates. The label keeps its own depth.
    label.SetPosition(above->ScreenToWorldPoint(Vec3(at, above->WorldToScreenPoint(label.Position()).z)));
    static constexpr float large = 1.28f;  // there is more room beside an evolving card
    auto const* const battle = ShownBattle::GetIns();
    bool const wouldCoverFighters = battle && ShadeOfFight(*battle) > 0;
    if (auto* const scale = label.Find("Scale")) {
        scale->SetLocalScale(Vec3(isBesideCard_ ? large : 1));
        // Hides only the child. The label itself stays active, so HasBalloon still reports the
        // message, and the child returns when the way is free.
        scale->SetActive(!wouldCoverFighters && !WouldCoverDetails(at));
    }
    auto* const tail = label.Find("Scale/tail");
    auto* const camera = object_ ? Camera::ForLayer(object_->layer) : nullptr;
    if (!tail || !camera) return;
    Vec2 const way = Vec2(camera->WorldToScreenPoint(object_->Position())) - at;
    // Below means more down than sideways. With the leader at (-20, -300) from the message, -300 <
    // -20 turns the tail down; at (400, -100), -100 is not below -400 and the tail stays at the
    // side.
    bool const isBelow = !isBesideCard_ && way.y < -std::abs(way.x);
    auto const* const plate = label.Find("Scale/plate");
    static constexpr Vec3 belowPlate{-31, -46, 0}, besidePlate{124, 2, 0};
    // FitBalloon moves the plate's middle, so a tail below must follow it. The plate's right end
    // is fixed, and so is the tail beside it.
    tail->SetLocalPosition(isBelow && plate ? plate->LocalPosition() + belowPlate : besidePlate);
    tail->SetLocalEuler({0, 0, isBelow ? -90 : 0});
}

// The balloon is as wide as its words. It ends where the tail towards the opponent's leader begins.
static void FitBalloon(engine::GameObject& balloon, const engine::Label& words) {
    static constexpr float margin = 42, least = 130, widest = 30, end = 109;
    auto* const object = balloon.Find("Scale/plate");
    auto* const plate = object ? object->GetComponent<engine::Sprite>() : nullptr;
    if (!plate) return;
    // Words 100 wide give a plate of 142, words 50 wide give the least, 130. The label's width
    // must be at least 100, or the upper limit would fall under the lower one, which std::clamp
    // doesn't allow.
    float const width = std::clamp(words.PrintedSize().x + margin, least, float(words.width) + widest);
    plate->SetSize(width, plate->height);
    for (auto* part : {object, &words.gameObject()}) {
        Vec3 const at = part->LocalPosition();
        // Moves plate and words to the same middle so that the right end stays at 109: a width of
        // 142 puts the middle at 38.
        part->SetLocalPosition({end - width / 2, at.y, at.z});
    }
}
void ClassCharacterBase::Show(Object* label, std::string_view text) const {
    if (!label) return;
    label->SetActive(true);
    static constexpr int usual = 21, shouted = 30;  // font sizes
    static constexpr std::size_t shout = 14;        // bytes of the longest text that is shouted
    auto* const line = label->Find("Scale/MessageLabel");
    if (auto* const shown = line ? line->GetComponent<engine::Label>() : nullptr) {
        shown->text = text;
        // Text and size must be set before FitBalloon measures the printed words. The limit counts
        // bytes, so letters that take several bytes in UTF-8 reach it sooner.
        shown->fontSize = text.size() <= shout ? shouted : usual;
        FitBalloon(*label, *shown);
    }
    // Must follow FitBalloon, because the tail is placed by the plate's new position. It also
    // spares the label from appearing at its old place.
    Place(*label);
}

Vfx ClassCharacterBase::ShowVoiceMessage(std::string text) {
    // The number is taken when the effect is created, not when it is played; HideVoiceMessage
    // relies on this.
    return Step([text = std::move(text), number = ++messages_](ClassCharacterBase& leader) {
        leader.shownMessage_ = number;
        leader.Show(leader._emotionLabel.Get(), text);
        leader.SetSpeaking(true);
    });
}
Vfx ClassCharacterBase::HideVoiceMessage() {
    return Step([last = messages_](ClassCharacterBase& leader) {
        // If message 1, its hiding and message 2 are created in this order, but message 2 is
        // played before the hiding, then 2 > 1 and the newer words stay, as does the speaking
        // face.
        if (leader.shownMessage_ > last) return;
        if (leader._emotionLabel) leader._emotionLabel->SetActive(false);
        leader.SetSpeaking(false);
    });
}

bool ClassCharacterBase::HasBalloon() const {
    // Asks for the labels' own state, so a balloon that Place keeps out of sight for a fight or a
    // card's details still counts.
    return (_emotionLabel && _emotionLabel->ActiveSelf()) || (_enviromentLabel && _enviromentLabel->ActiveSelf());
}

Vfx ClassCharacterBase::SetWaiting(bool flag) {
    isWaiting_ = flag;
    return UpdateEnviromentMessage();
}
Vfx ClassCharacterBase::SetRecovery(bool flag) {
    isRecovery_ = flag;
    return UpdateEnviromentMessage();
}
Vfx ClassCharacterBase::ResetStatusInfo() {
    isWaiting_ = isRecovery_ = false;
    return UpdateEnviromentMessage();
}
Vfx ClassCharacterBase::UpdateEnviromentMessage() {
    // Reads the flags when played, not when created. An effect that is played late therefore shows
    // the present state, not the one it was made for.
    return Step([](ClassCharacterBase& leader) {
        if (!leader._enviromentLabel) return;
        auto const* const battle = ShownBattle::GetIns();
        bool const isWatched =  // spectators must not read "opponent"
            battle && battle->GetBattle().IsWatchBattle && !battle->GetBattle().IsReplayBattle;
        // Recovery goes before waiting if both flags are set. A replay counts as a watched battle
        // here, too, but keeps the usual text.
        auto const* key = leader.isRecovery_  ? isWatched ? "Battle_Watch_GuestReturns" : "Battle_0473"
                          : leader.isWaiting_ ? "Battle_0445"
                                              : nullptr;
        if (key)
            leader.Show(leader._enviromentLabel.Get(), quivel::SystemText::Current().Get(key));
        else
            leader._enviromentLabel->SetActive(false);
    });
}

// ---- shared by all types of leader
const quivel::ClassCharacterMasterData* ClassCharacterBase::CharaOf(bool isPlayer) {
    auto* const game = quivel::GameMgr::GetIns();
    // Callers must expect null, as there may be no game or it may not be ready yet.
    return game && game->IsReady() ? ShownBattle::LeaderNow(isPlayer).Chara() : nullptr;
}
void ClassCharacterBase::ShowBoxOf(const std::string& look) {
    auto* const box = object_ ? object_->Find("CardObj/Class/Box") : nullptr;
    auto* const sprite = box ? box->GetComponent<engine::Sprite>() : nullptr;
    // The name is changed only if the atlas has such a sprite; otherwise the box would lose its
    // picture.
    if (std::string const own = "leader_box_" + look; sprite && sprite->atlas && sprite->atlas->Find(own))
        sprite->spriteName = own;
}

static std::unique_ptr<ClassCharacterBase> MakeCharacter(bool isPlayer) {
    auto const* chara = ClassCharacterBase::CharaOf(isPlayer);
    // Without data about the character, the choice falls on Spine.
    return chara && chara->Is3d ? Make3dCharacter(isPlayer) : MakeSpineCharacter(isPlayer);
}
PlayerClassCharacter::PlayerClassCharacter(bool isPlayer) : class_(MakeCharacter(isPlayer)) {}
}  // namespace battle
