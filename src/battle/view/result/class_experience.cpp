// The part of the result that shows the level of the player's class and the gained experience.
#include "battle/view/manager/shown_battle.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "battle/view/result/count_up.h"
#include "game/effects/effect_mgr.h"
#include "game/game_mgr.h"
#include "game/player/player_holdings.h"
#include "game/player/side_leader.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_gauge.h"
#include "game/widgets/grouped_number.h"
#include "masterdata/player_records.h"

namespace battle {
using engine::Vec3, quivel::EffectType, quivel::GameMgr, quivel::PlayerRecords;

// Levels count from 1 and the list from 0, so level 1 reads entry 0. Levels outside the list and
// negative entries give 0, which the gauge treats as full.
int BattleResultUIController::NeedOf(int level) const {
    auto const& levels = PlayerRecords::Current().classCharaExpList;
    return level >= 1 && level <= int(levels.size()) ? std::max(0, levels[std::size_t(level) - 1].necessary_exp) : 0;
}
// Adds up the needs until the sum exceeds the total experience. With needs of 100, 200 and 0, a
// total of 99 is level 1, 100 is already level 2, and 300 is level 3. An empty list gives level 1.
// The 64-bit sum can't overflow on large tables.
int BattleResultUIController::GetClassLv(int experience) const {
    int const highest = std::max<int>(1, int(PlayerRecords::Current().classCharaExpList.size()));
    std::int64_t sum = 0;
    for (int level = 1; level < highest; ++level)
        if (experience < (sum += NeedOf(level))) return level;
    return highest;
}
// Experience within the current level: with the same needs, 150 is level 2, and 50 is left after
// level 1 is taken off.
int BattleResultUIController::GetClassExpNow(int experience) const {
    std::int64_t left = experience;
    for (int level = 1, end = GetClassLv(experience); level < end; ++level) left -= NeedOf(level);
    return int(left);
}
void BattleResultUIController::PrepareClassExp() {
    _selectedClassId = battle_->Leader(true).ClassId();
    _beforeClassExp = quivel::PlayerHoldings::Current().GetClassPrm(_selectedClassId).ClassCharaExp;
    // If the battle was reported before, its experience is already counted, so the start value comes from the server's
    // answer.
    auto const* const finish = ResultReporter->Data();
    // Needs the server's answer, which GetServerData has checked before calling. A new total of
    // 500 with 80 gained gives a start of 420.
    if (AddClassExp > 0 && finish->class_chara_level > 0)
        _beforeClassExp = finish->class_chara_experience - AddClassExp;
    // Draws the start without level-up effects. The level found becomes the one that later counts
    // are compared with.
    SetClassExp(0, false);
    _classLvPrev = _classLv;
}
// num is the whole amount counted so far, not a step, so skipped numbers do no harm. Several
// levels gained in one call play the effects once.
void BattleResultUIController::SetClassExp(int num, bool isLvUpCheck) {
    _classExp = _beforeClassExp + num;
    _classLv = GetClassLv(_classExp);
    int const need = NeedOf(_classLv), now = GetClassExpNow(_classExp);
    ClassLvLabel->text = std::to_string(_classLv);
    ClassExpNextLabel->text = quivel::GroupedNumber(std::max(0, need - now));
    // A need of 0 shows a full bar and avoids a division by zero. With 50 of 200 the bar stands at
    // 0.25 and the label shows 150.
    ClassGaugeBar->SetValue(need <= 0 ? 1 : std::min(1.0f, float(now) / float(need)));
    if (!isLvUpCheck || _classLv <= _classLvPrev) return;
    auto& game = *GameMgr::GetIns();
    game.GetSoundMgr().PlaySe(quivel::SeType::SYS_RESULT_LEVELUP);
    game.GetEffectMgr().Start(EffectType::CMN_RESULT_LVUP_1, ClassLvImg->gameObject().Position());
    game.GetEffectMgr().Start(EffectType::CMN_RESULT_GAUGE_1, ClassGaugeBar->GetTransformGaugeStartEdge().Position());
    _classLvPrev = _classLv;
}

void BattleResultUIController::SettingAddClassExpTextAnimation() {
    CountUp(gameObject(), ClassExpAddLabel, AddClassExp, [self = engine::Ref(*this)](int counted) {
        if (!self) return;
        self->SetClassExp(counted, true);
        // The last number stores the final values, so the holdings aren't changed while the count
        // is running.
        if (counted == self->AddClassExp) self->SetClassLvAndExp();
    });
}
// The server's values are stored, because later screens show them without another request.
void BattleResultUIController::SetClassLvAndExp() {
    // Without a reporter, an answer or a level in it, the values counted on the device are stored.
    if (auto const* finish = ResultReporter ? ResultReporter->Data() : nullptr;
        finish && finish->class_chara_level > 0) {
        _classLv = finish->class_chara_level;
        _classExp = finish->class_chara_experience;
    }
    auto& prm = quivel::PlayerHoldings::Current().GetClassPrm(_selectedClassId);
    prm.ClassCharaLv = _classLv;
    prm.ClassCharaExp = _classExp;
}
}  // namespace battle
