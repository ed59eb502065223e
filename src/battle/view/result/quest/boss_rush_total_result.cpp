/*
 * Builds the closing panel of a boss rush over the normal battle result, plays it and removes it
 * again. A caller first asks IsBossRushTotalResult and then runs Show, which creates the panel
 * from its template, fills in texts and scenery, and loads the card files before it builds the
 * cards. The panel then slides in, waits for a tap, fades out and is destroyed. Flags shared with
 * callbacks connect the loading and the tap to the waiting routine.
 */
#include "battle/view/result/quest/boss_rush_total_result.h"

#include "battle/view/manager/shown_battle.h"
#include "battle/view/panel_steps.h"
#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "framework/util/system_text.h"
#include "game/cardlists/ability_name.h"
#include "game/cardlists/card_list_template.h"
#include "game/effects/effect_mgr.h"
#include "game/sound/sound_mgr.h"
#include "masterdata/single_player.h"
#include "net/requests/quest/quest_tasks.h"

namespace battle {
using engine::Seconds, engine::Vec3, quivel::SeType;
namespace tween = engine::tween;

constexpr float CARD_SCALE = 0.86f;
constexpr int CARD_DEPTH = 50;

// The two originals are bound as templates, because InitializeCard and AddAbilityCardObj put
// copies of them into the grid.
void BossRushTotalResult::Fields(engine::Binder& b) {
    b("bossRushCardRoot", _bossRushCardRoot), b("bossrushFinishTitle", _bossrushFinishTitle);
    b("bossRushBG", background_), b("Clouds", clouds_), b("GroundParts", ground_);
    b("bossrushFinishTitleLabel", titleLabel_), b("bossRushWinCountObj", _bossRushWinCountObj),
        b("winCaption", winCaption_);
    b("bossRushWinCountLabel", _bossRushWinCountLabel), b("lifeCaption", lifeCaption_);
    b("bossRushCurrentLifeLabel", _bossRushCurrentLifeLabel), b("bossRushMaxLifeLabel", _bossRushMaxLifeLabel);
    b("tapLabel", tapLabel_), b("bossRushCardGrid", _bossRushCardGrid);
    b("bossRushTouchCollider", _bossRushTouchCollider);
    b.Template("bossRushEmptyFrameOriginal", _bossRushEmptyFrameOriginal);
    b.Template("bossRushCardOriginal", _bossRushCardOriginal);
}

// A defeat ends the run at once, a win only if it was the last battle. CurrentWinCount doesn't
// contain the present win yet: with 4 earlier wins and 5 battles, 4 + 1 >= 5 ends the run.
bool BossRushTotalResult::IsBossRushTotalResult(const ShownBattle& battle, bool isWin) {
    auto const& run = battle.SetUp().BossRush;
    return run && (!isWin || run->CurrentWinCount + 1 >= run->MaxBattleCount);
}

// Prefers the foil version of the skill's card and falls back to the normal one if there is no
// foil. Returns null if the card is unknown, so callers must check.
static const quivel::CardParameter* CardOf(const quivel::BossRushSpecialSkill& skill) {
    auto const cards = quivel::CardMaster::GetInstance(quivel::CardMaster::CardMasterId::Default);
    auto const* const card = cards ? cards->GetCardParameterFromId(skill.OriginalCardId) : nullptr;
    auto const* const foil = card && skill.IsFoil ? cards->GetCardParameterFromId(card->FoilCardId) : nullptr;
    return foil ? foil : card;
}
void BossRushTotalResult::SetTexts(const quivel::BossRushBattleData& run, const quivel::QuestFinishDetail& finish,
                                   bool isWin) {
    auto const text = [](std::string_view id) { return std::string(quivel::SystemText::Current().Get(id)); };
    titleLabel_->text = text(isWin ? "Battle_Result_RushClear" : "Battle_Result_RushFailed");
    winCaption_->text = text("Battle_Result_RushWins");
    lifeCaption_->text = text("Battle_Result_RushLife");
    tapLabel_->text = text("Battle_Result_Tap");
    // Adds the present win in the same way as IsBossRushTotalResult, so 4 earlier wins show as 5
    // after a victory and as 4 after a defeat.
    _bossRushWinCountLabel->text = std::to_string(run.CurrentWinCount + (isWin ? 1 : 0));
    _bossRushCurrentLifeLabel->text =
        quivel::SystemText::Current().Get("BossRush_0026", {std::to_string(finish.CurrentLife)});
    _bossRushMaxLifeLabel->text = "/" + std::to_string(finish.MaxLife);
}

// Uses the same pictures as the battle's result.
void BossRushTotalResult::SetScenery(const BattleResultUIController& result) {
    // Copies just the picture. Size, place and colour of the part stay as they are in this layout.
    auto const dress = [](engine::Sprite& part, const engine::Sprite& as) {
        part.atlas = as.atlas;
        part.spriteName = as.spriteName;
    };
    background_->color = result.Sky[0]->color;
    dress(*_bossrushFinishTitle, *result.ResultTitle);
    for (auto& part : clouds_) dress(*part, *result.Clouds[0]);
    for (auto& part : ground_) dress(*part, *result.GroundParts[0]);
}

// ---- one place for each battle: the ability that the player chose after it, or an empty frame
void BossRushTotalResult::InitializeCard(const quivel::BossRushBattleData& run) {
    // With 5 battles and 3 chosen skills, this makes 3 cards followed by 2 empty frames. Skills
    // beyond MaxBattleCount get no place.
    for (int i = 0; i < run.MaxBattleCount; ++i)
        if (i < int(run.PlayerSkillList.size()))
            AddAbilityCardObj(run, std::size_t(i));
        else
            engine::AddChild(_bossRushCardGrid->gameObject(), *_bossRushEmptyFrameOriginal).SetActive(true);
    // Must come after the loop, since the grid can only arrange children that it already has.
    _bossRushCardGrid->Reposition();
}
void BossRushTotalResult::AddAbilityCardObj(const quivel::BossRushBattleData& run, std::size_t index) {
    auto const& skill = run.PlayerSkillList[index];
    auto& slot = engine::AddChild(_bossRushCardGrid->gameObject(), *_bossRushCardOriginal);
    slot.SetActive(true);
    if (auto* const name = slot.GetComponentInChildren<engine::Label>(true))
        quivel::ShowAbilityName(*name, skill.Name, skill.IsFoil);
    auto const* const card = CardOf(skill);
    if (!card) return;  // the name is enough
    auto& face = quivel::CardListTemplate::Make(slot);
    face.Show(*card);
    face.DressAsAbility();
    // Raises the face's depth, so that it is drawn above the slot that holds it.
    face.AddDepth(CARD_DEPTH);
    face.gameObject().SetLocalScale(Vec3(CARD_SCALE));
}

engine::Routine BossRushTotalResult::Show(engine::Ref<BattleResultUIController> result,
                                          quivel::QuestFinishDetail finish) {
    // The routine outlives the call that starts it. That is why finish is taken by value: the
    // record stays valid across the waits.
    auto const run = result->Battle().SetUp().BossRush;
    bool const isWin = result->IsWin;
    auto& object =
        engine::MakeTemplate("Prefab/UI/BattleResult/BossRushTotalResultUI", &result->MainPanel->gameObject());
    object.SetLayer(result->gameObject().layer, true);
    Ref<BossRushTotalResult> const self = object.NeedComponent<BossRushTotalResult>();
    self->SetTexts(*run, finish, isWin);
    self->SetScenery(*result);
    // The panel becomes active before its cards are loaded. It stays transparent until then, and
    // the touch area is off so that an early tap can't skip the result.
    self->_bossRushCardRoot->alpha = 0;
    self->_bossRushTouchCollider->gameObject().SetActive(false);
    object.SetActive(true);

    std::vector<std::string> files;
    // Skills without a known card add no files. AddAbilityCardObj shows just their names.
    for (auto const& skill : run->PlayerSkillList)
        if (auto const* const card = CardOf(skill)) quivel::CardListTemplate::AddFiles(*card, files);
    // Starts as true if there is nothing to load, because then no callback would come and the wait
    // below would not end.
    auto const isThere = std::make_shared<bool>(files.empty());
    // The group is a member of the panel, so it lives on after the loading. The callback owns a
    // share of the flag and needs neither the panel nor this routine.
    if (!files.empty()) self->files_.Load(std::move(files), [isThere] { *isThere = true; });
    auto const loaded = engine::Until([isThere] { return *isThere; });
    co_await loaded;
    // The cards are built after the wait, when their files are there, and before the slide, which
    // moves the grid as a whole.
    self->InitializeCard(*run);

    auto& sound = ShownBattle::Sound();
    // y is the offset of the starting point. Each part ends at its place in the layout: the title
    // comes from 500 above, the cards from 500 below.
    auto const slide = [](engine::Component& part, float y) {
        auto& moved = part.gameObject();
        tween::MoveFrom(moved, {.vector = moved.LocalPosition() + Vec3(0, y, 0),
                                .time = 0.5f,
                                .ease = engine::Ease::OutExpo,
                                .isLocal = true});
    };
    sound.PlaySe(SeType::SYS_BOSS_RUSH_RESULT_APPEAR);
    FadePart(*self->_bossRushCardRoot, 1, 0.3f);
    slide(*self->_bossrushFinishTitle, 500);
    slide(*self->_bossRushWinCountObj, -100);
    slide(*self->_bossRushCardGrid, -500);
    // Lets the slides finish. The effect below takes the position of the win count, which has to
    // be at rest by then.
    co_await Seconds(0.5f);
    if (isWin) {
        sound.PlaySe(SeType::SYS_BOSS_RUSH_RESULT_CLEAR);
        ShownBattle::Effects().Start(quivel::EffectType::CMN_RESULT_RANKUP_1,
                                     self->_bossRushWinCountObj->gameObject().Position());
    }
    // The tap is noted in a shared flag, which the routine polls. The handler is set before the
    // collider is switched on, so the first possible tap counts.
    auto const isTapped = std::make_shared<bool>(false);
    self->_bossRushTouchCollider->onClick.Set([isTapped] { *isTapped = true; });
    self->_bossRushTouchCollider->gameObject().SetActive(true);
    auto const tapped = engine::Until([isTapped] { return *isTapped; });
    co_await tapped;

    ShownBattle::Effects().FadeStop(quivel::EffectType::CMN_RESULT_RANKUP_1);
    sound.PlaySe(SeType::SYS_BOSS_RUSH_RESULT_MOVE);
    FadePart(*self->_bossRushCardRoot, 0, 0.4f);
    // Matches the duration of the fade, so the panel is invisible when it is destroyed.
    co_await Seconds(0.4f);
    object.Destroy();
}
}  // namespace battle
