// Services of a battle on the screen: loading many cards, the cameras' field of view, values for missions.
#include <algorithm>
#include <cmath>
#include <cstdio>
#include <numbers>

#include "battle/log/buff_list.h"
#include "battle/memory/state_hash.h"
#include "battle/rule_types.h"
#include "battle/skill/filters/skill_filters.h"
#include "battle/skill/text/skill_option_value.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/mulligan/mulligan_info_control.h"
#include "battle/view/sides/battle_player_view.h"
#include "battle/view/table/edge_of_screen.h"
#include "battle/view/table/footlights.h"
#include "engine/render/camera.h"
#include "game/game_mgr.h"
#include "game/global/places.h"

namespace battle {
// ---- cards
Vfx ShownBattle::LoadCardResources(const CardList& cards) {
    Parallel all;
    for (auto& card : cards) all.Add(MakeCardView(card).LoadResource());
    return all;
}
// Shows both rows and hands as the rules have them now.
Vfx ShownBattle::RecoveryInPlayAndHandCards() {
    CardList cards;
    for (auto const* side : {GetBattle().BattlePlayer.Get(), GetBattle().BattleEnemy.Get()}) {
        cards.AddAll(side->InPlayCards());
        cards.AddAll(side->HandCardList);
    }
    for (auto& card : cards) card.IsOnDraw = false;
    Sequence all = LoadCardResources(cards);
    all.Add(InstantVfx::Create([this] { Settle(); }));
    return all;
}
bool ShownBattle::IsCardPrivate(const BattleCardBase& card) {
    return !card.IsPlayer() && (card.IsInHand() || card.Self().DeckCardList.Has(card));
}
BuffSummary ShownBattle::BuffsOf(const BattleCardBase& card) const {
    return {GetNoConsumeEpCards(card), GetBuffDetailLabel(card)};
}

// ---- things on the table that lie at the edges of the screen
static void LayAt(const engine::Ref<engine::GameObject>& object, const engine::Camera& camera, engine::Vec2 edge,
                  engine::Vec2 way) {
    if (object) object->SetPosition(PlaceAt(camera, object->Position().z, edge, way));
}
// Lays a deck behind its count, in each window.
static void LayDeck(const engine::Ref<engine::GameObject>& deck, const engine::Camera& camera, engine::Vec2 corner,
                    engine::Vec2 way) {
    static constexpr float width = 44, cardWidth = 150;  // width: in units of the interface
    if (!deck) return;
    LayAt(deck, camera, corner, way);
    deck->SetLocalScale(engine::Vec3(width / cardWidth * UnitAt(camera, deck->Position().z, corner, way)));
}
// Leaders are as large as the interface, whose signs lie on their boxes: 1,080 units of a leader's card are 640 there.
static void LayLeader(const BattleCardView* leader, const engine::Camera& camera, engine::Vec2 corner,
                      engine::Vec2 way) {
    static constexpr float unitsOfInterface = 640.0f / 1080;
    if (!leader || !leader->GameObject) return;
    LayAt(leader->GameObject, camera, corner, way);
    float const unit = UnitAt(camera, leader->GameObject->Position().z, corner, way);
    leader->GameObject->SetLocalScale(engine::Vec3(unitsOfInterface * unit));
}
// The sign with the player's points hangs on the rail, at the right of the hand.
static void LayFootlights(const engine::Ref<Footlights>& lights, const engine::Camera& camera) {
    static constexpr engine::Vec2 right{1, 0.5f}, middleOfSign{-104, -190};
    if (!lights) return;
    auto& object = lights->gameObject();
    auto at = object.Position();
    at.x = PlaceAt(camera, at.z, right, middleOfSign).x;
    object.SetPosition(at);
}
// content/art/table/status_layouts.mjs has the same places of the decks, for the counts on them.
void ShownBattle::LayAtEdges() {
    static constexpr engine::Vec2 upperRight{1, 1}, lowerLeft{0, 0};
    if (!Scene.BattleCamera) return;
    auto const& camera = *Scene.BattleCamera;
    CameraAtRest const rest(_battleCamera.get());
    LayDeck(Scene.CardHolder, camera, lowerLeft, {242, 73});
    LayDeck(Scene.ECardHolder, camera, upperRight, {-29, -216});
    LayLeader(FindCardView(GetBattle().BattlePlayer->Class()), camera, lowerLeft, {122, 182});
    LayLeader(FindCardView(GetBattle().BattleEnemy->Class()), camera, upperRight, {-149, -107});
    LayFootlights(Scene.Footlights, camera);
}

// ---- cameras: narrow screens get a wider field of view, so that the table fits
int ShownBattle::CalculateCameraFieldOfView(float aspectRatio) {
    using namespace quivel::Global;
    float const middle = (NormalFieldOfView + WideFieldOfView) * 0.5f;
    return std::clamp(int((1 - (aspectRatio - 1.5f)) * middle), NormalFieldOfView, WideFieldOfView);
}
void ShownBattle::ChangeCameraFieldOfView(float aspectRatio) {
    if (!Scene.BattleCamera) return;
    static constexpr float narrowest = 4.0f / 3, halfDegree = std::numbers::pi_v<float> / 360;
    auto fieldOfView = float(CalculateCameraFieldOfView(aspectRatio));
    // Screens narrower than 4:3 would cut the table off, so the field of view grows further.
    if (aspectRatio < narrowest)
        fieldOfView = std::atan(std::tan(fieldOfView * halfDegree) * narrowest / aspectRatio) / halfDegree;
    Scene.BattleCamera->fieldOfView = fieldOfView;
    LayAtEdges();
    if (auto& opponent = SideView(false); opponent.IsReady()) opponent.HandView().RearrangeHand(0);
    if (Scene.MulliganInfo)
        Scene.MulliganInfo->NeedComponent<MulliganInfoControl>().LayOut();
    else if (auto& player = PlayerView(); player.IsReady() && player.HandControl().IsHandStateFocus())
        PlayNow(player.HandView().HandFocus());  // the raised hand is laid out again for the new width
    else if (player.IsReady())
        player.HandView().RearrangeHand(0.1f);
}

// ---- missions: the server sends texts that count something in the battle, written like options of skills
std::map<std::string, int> ShownBattle::GetMissionNecessaryInfo() const {
    std::map<std::string, int> counted;
    auto& leader = GetBattle().BattlePlayer->Class();
    for (auto const& [key, text] : SetUp().Missions) {
        SkillTextProblems ignored;
        SkillOptions const options("mission_info=" + text, ignored);
        SkillFilterVariable const call(leader.Self(), leader, NothingHappened);
        counted[key] = SkillOptionValue(options, call).GetInt(ContentKeyword::mission_info, 0);
    }
    return counted;
}

void ShownBattle::TraceState(const std::string& when) {
    char hash[24];
    auto& battle = GetBattle();
    BattleMode const mode = battle;  // spectators and replays must get the same hash as the players
    battle.IsWatchBattle = battle.IsReplayBattle = false;
    std::snprintf(hash, sizeof hash, " %016llx", static_cast<unsigned long long>(StateHash::Of(battle)));
    static_cast<BattleMode&>(battle) = mode;
    Trace(when + hash);
}
}  // namespace battle
