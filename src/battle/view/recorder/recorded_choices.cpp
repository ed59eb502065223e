// Records choices: what the player opens, selects and cancels. Each start and cancel is a group, because replays show
// it as a step. The opponent's choices aren't recorded.
#include "battle/flow/action_processor.h"
#include "battle/rule_types.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/recorder/record_names.h"
#include "battle/view/recorder/replay_recorder.h"

namespace battle {
using Recorder = NetworkBattleReplayOperationRecorder;

// Takes the side and the index from the acting card, not from the card that is selected. The
// returned reference lets each handler fill in its own fields.
Recorder::Record& Recorder::AddChoice(Type type, Card& acting, bool isEvolve) {
    auto& record = Add(type, acting.IsPlayer());
    record.CardIndex = acting.Index;
    record.IsEvolve = isEvolve;
    return record;
}
void Recorder::FollowChoices(OperateMgr& operate) {
    using enum ReplayOperationType;
    // The handler for multiple selection needs this too, so it holds a copy, which outlives this
    // function.
    auto const startSelect = [this](Card& card, bool isEvolve, const CardList& selectable) {
        auto& record = AddChoice(StartSelect, card, isEvolve);
        record.CardInfo = SkillDescriptionObject(card);
        record.CardNameList = NamesOf(selectable);
        RecordCurrentOperationJsonData();
    };
    operate.OnStartSelect.On(startSelect);
    operate.OnStartMultipleSelect.On([this, startSelect](Card& card, bool isEvolve, const CardList& selectable) {
        // A selection that follows an open Select continues it, so its targets go into that
        // record. Otherwise this is the first selection and gets a StartSelect record.
        if (open_.empty() || open_.back().Operation != Select) return startSelect(card, isEvolve, selectable);
        open_.back().CardNameList = NamesOf(selectable);  // the next targets that can be selected
        RecordCurrentOperationJsonData();
    });
    // The group isn't recorded here, so the Select record stays open and OnStartMultipleSelect can
    // still add the next targets to it.
    operate.OnSelect.On([this](Card& selected, bool isEvolve, Card& acting) {
        auto& record = AddChoice(Select, acting, isEvolve);
        record.SelectCard = GetName(selected);
        record.CardInfo = SkillDescriptionObject(acting);
    });
    operate.OnCompleteSelect.On([this](Card& selected, bool isEvolve, Card& acting) {
        auto& record = AddChoice(CompSelect, acting, isEvolve);
        record.CardNameList = {GetName(selected)};
        // This is the address of the record, not a copy, so the record mustn't move while group_
        // refers to it.
        group_.latestCompSelectData = &record;
    });
    operate.OnStartChoice.On([this](Card& card, bool isEvolve, const CardList& forms) {
        auto& record = AddChoice(StartChoice, card, isEvolve);
        // Each offered form is stored with its card id and its skill description only, in the
        // order offered.
        for (auto& form : forms) {
            auto& info = record.CardInfoList.emplace_back(CardInfo{.Id = form.CardId()});
            RecordSkillDescriptionValueListText(form, info, false);
        }
        RecordCurrentOperationJsonData();
    });
    operate.OnCompleteChoice.On([this](Card&, bool isEvolve, const CardList&, Card& acting,
                                       const std::vector<int>& chosen, bool hasSelectionSkill) {
        auto& record = AddChoice(CompChoice, acting, isEvolve);
        record.IsTransformSelect = hasSelectionSkill;
        record.TargetIndexList = chosen;
    });
    // Both cancel events need the same record apart from its type. The inner handler copies the
    // type, because it runs long after this call has returned.
    auto const cancels = [this](auto& event, Type type) {
        event.On([this, type](Card& card, bool isEvolve) {
            AddChoice(type, card, isEvolve);
            RecordCurrentOperationJsonData();
        });
    };
    cancels(operate.OnCancelSelect, CancelSelect);
    cancels(operate.OnCancelChoice, CancelChoice);
}
void Recorder::FollowFusionChoices(OperateMgr& operate) {
    using enum ReplayOperationType;
    operate.OnStartFusion.On([this](Card& card, const CardList& selectable) {
        // A fusion is never an evolution, hence false.
        auto& record = AddChoice(StartFusion, card, false);
        record.CardInfo = SkillDescriptionObject(card);
        record.TargetIndexList = IndexesOf(selectable);
        RecordCurrentOperationJsonData();
    });
    // This event gives an index instead of a card, so AddChoice can't be used and the side is set
    // to the player directly.
    operate.OnSelectFusion.Add([this](int index, bool isActive) {
        auto& record = Add(SelectFusion, true);
        record.CardIndex = index;
        record.IsActive = isActive;
        RecordCurrentOperationJsonData();
    });
    operate.OnCancelFusion.On([this](Card& card) {
        AddChoice(CancelFusion, card, false);
        RecordCurrentOperationJsonData();
    });
}
}  // namespace battle
