/*
 * Reads actions from JSON and replays them on a battle. CreateOperationCommands matches each
 * action to a row of the table and keeps only the names of its cards; the cards themselves are
 * looked up when Operation runs the command. Commands must therefore run in their order, on a
 * battle that has reached the same state. They call the single steps of OperateMgr, which don't
 * test legality, and queue the effects in VfxMgr. A card that can't be found ends the command with
 * a log entry and the result false.
 */
#include "battle/view/operate/operation_commands.h"

#include "battle/flow/action_processor.h"
#include "battle/moves/card_actions.h"
#include "battle/rule_types.h"
#include "battle/skill/text/skill_text.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/operate/operate_mgr.h"
#include "engine/core/log.h"
#include "framework/util/system_text.h"
#include "game/ui/ui_host.h"

namespace battle {
// The first letter names the side and the rest is the index: "p12" is card 12 of the player, and
// any other first letter means the opponent. An empty name, or one without a number after the
// letter, throws.
CardInfo::CardInfo(std::string_view cardName, int cardId, int cost)
    : Name(cardName), IsPlayer(cardName.starts_with('p')), CardId(cardId), Cost(cost) {
    auto const number = cardName.empty() ? std::nullopt : ParseInt32(cardName.substr(1));
    if (!number) throw std::runtime_error("no card is called \"" + Name + "\"");
    Index = *number;
}
CardInfo::CardInfo(const BattleCardBase& card) : CardInfo(GetName(card), card.CardId(), card.Cost()) {}

// ---- what each kind does
namespace {
// A type of its own, so that Operation catches failed searches and lets other errors through.
struct MissingCard : std::runtime_error {
    using std::runtime_error::runtime_error;
};
// Both sides can have a card with the same index, so the side is compared too. The search goes on
// after a match to notice duplicates, and it throws rather than return nothing.
Ptr<BattleCardBase> Find(const CardList& where, const CardInfo& info, std::string_view place) {
    BattleCardBase* found = nullptr;
    for (auto& card : where)
        if (card.Index == info.Index && card.IsPlayer() == info.IsPlayer) {
            if (found) throw MissingCard("there are two cards " + info.Name);
            found = &card;
        }
    if (!found) throw MissingCard(std::string(place) + "に " + info.Name + " が見つかりませんでした");
    return *found;
}

class Run {  // of one command
public:
    // Keeps references to the battle and the command, so it must not outlive them; Operation uses
    // it within one call.
    Run(ShownBattle& battle, const OperationCommand& command)
        : battle_(battle), command_(command), self_(battle.GetBattle().GetBattlePlayer(command.Card.IsPlayer)) {}

    // The card and all its targets are found before the first step, so a missing one throws while
    // the battle is still unchanged. The card is set to the queue for either side, with isRecovery
    // because the choices are already known.
    void Play() {
        auto& card = InHand();
        auto const choice = Selected(card, false);
        bool const hasTargets = !choice.Cards.Empty() || !choice.Forms.empty();
        Sequence all = battle_.OperateMgr->InitSetCard(
            card, IsPlayer(), {.isSelect = hasTargets, .isRecovery = true, .registerDirectlyToVfxManager = true});
        all.Add(battle_.OperateMgr->PlayCard(card, IsPlayer(), choice.Cards, choice.Forms));
        Show(std::move(all));
    }
    void Attack() {
        auto& attacker = *Find(self_.InPlayCards(), command_.Card, "場");
        // The leader can be attacked as well, so the target is sought in the list that includes
        // the class card, while the attacker must be in play.
        auto& target = *Find(battle_.GetBattle().GetBattlePlayer(command_.Target.IsPlayer).ClassAndInPlayCardList,
                             command_.Target, "場");
        Show(battle_.OperateMgr->Attack(attacker, target, IsPlayer()));
    }
    void Evolve() {
        auto& card = *Find(self_.InPlayCards(), command_.Card, "場");
        auto const choice = Selected(card, true);
        Show(battle_.OperateMgr->EvolutionCard(card, IsPlayer(), choice.Cards, choice.Forms));
    }
    void Fuse() {
        auto& card = InHand();
        CardList ingredients;
        // Each target is an ingredient here; forms play no part in a fusion.
        for (auto const& target : command_.SkillTargets) ingredients.Add(*FindTarget(target));
        Show(battle_.OperateMgr->FusionCard(card, IsPlayer(), ingredients));
    }
    void EndTurn() {  // of whoever has it now
        // The command names no side. If it isn't the player's turn, the opponent's is ended.
        Show(battle_.OperateMgr->TurnEndOperation(battle_.GetBattle().BattlePlayer->IsSelfTurn));
    }

private:
    struct Choice {
        CardList Cards;
        std::vector<int> Forms;
    };
    bool IsPlayer() const { return command_.Card.IsPlayer; }
    // The rules have already changed at this point; only the display waits for its place in the
    // queue.
    void Show(Vfx vfx) { battle_.VfxMgr->RegisterSequentialVfx(std::move(vfx)); }
    BattleCardBase& InHand() { return *Find(self_.HandCardList, command_.Card, "手札"); }
    // A target may lie in the hand or elsewhere and not just in play, so all cards of its side are
    // searched.
    Ptr<BattleCardBase> FindTarget(const CardInfo& target) const {
        return Find(battle_.GetBattle().GetBattlePlayer(target.IsPlayer).AllCards(), target, "場");
    }
    // The skills that have asked for targets: a card that is played as another one asks with the other's.
    std::vector<SkillBase*> AskingSkills(BattleCardBase& card, bool isEvolution) const {
        auto skills = GetSelectTypeSkill(card, {.isEvolve = isEvolution});
        // The other form is considered only when a card is played and its own skills ask for
        // nothing.
        auto* transform = skills.empty() && !isEvolution ? card.GetAccelerateOrCrystallizeTransformSkill() : nullptr;
        return transform ? GetSelectTypeSkill(battle_.CreateTransformCard(card, transform->TransformId(), IsPlayer()))
                         : skills;
    }
    // Splits the flat list of targets: the first entries are forms, as many as the choice skills
    // ask for, and the others are cards. With one choice skill that takes two, "p1", "p2", "p5"
    // become the forms 1 and 2 and the card p5. If no skill asks, the list is ignored.
    Choice Selected(BattleCardBase& card, bool isEvolution) const {
        Choice choice;
        if (command_.SkillTargets.empty()) return choice;
        auto const skills = AskingSkills(card, isEvolution);
        int forms = 0;
        for (auto* skill : skills)
            if (skill->IsChoiceType()) forms += std::max(1, skill->GetSkillSelectCount());
        if (skills.empty()) return choice;
        for (auto const& target : command_.SkillTargets)
            if (forms-- > 0)
                choice.Forms.push_back(target.Index);
            else
                choice.Cards.Add(*FindTarget(target));
        return choice;
    }

    ShownBattle& battle_;
    const OperationCommand& command_;
    BattlePlayerBase& self_;
};
}  // namespace

struct OperationCommand::Row {
    std::string_view ope, name;
    void (Run::*run)();  // none: it only tells something
};
// Commands keep pointers to these rows, which stay valid because the table is static. A row
// without a function is accepted and does nothing.
static constexpr OperationCommand::Row rows[] = {
    {"play", "PlayOperationCommand", &Run::Play},          {"attack", "AttackOperationCommand", &Run::Attack},
    {"evolve", "EvolveOperationCommand", &Run::Evolve},    {"turn_end", "TurnEndOperationCommand", &Run::EndTurn},
    {"comp_fusion", "FusionOperationCommand", &Run::Fuse}, {"change_ai", "ChangeAIOperationCommand", nullptr},
};

// Gives texts such as "Operation evolve p3" for the log. Kind must be set, which holds for each
// command that CreateOperationCommands returns.
std::string OperationCommand::ToString() const {
    std::string text = "Operation " + std::string(Kind->ope);
    if (!Card.Name.empty()) text += " " + Card.Name;
    return Target.Name.empty() ? text : text + " to " + Target.Name;
}
// Returns true also for a command that has nothing to run. Only MissingCard leads to false; other
// exceptions reach the caller.
bool OperationCommand::Operation(ShownBattle& battle) const {
    if (!Kind->run) return true;
    std::string problem;
    try {
        Run run(battle, *this);
        (run.*Kind->run)();
        return true;
    } catch (const MissingCard& fault) { problem = fault.what(); }
    engine::LogError(ToString() + ": " + problem);
    auto* ui = quivel::UiHost::Find();
    // With a dialog already open only the log tells of the failure, so a row of failing commands
    // doesn't pile up dialogs.
    if (ui && !ui->Dialogs().isOpenDialog()) {
        auto const text = [](std::string_view key) { return std::string(quivel::SystemText::Current().Get(key)); };
        ui->OpenDialog({.title = text("Common_0021"), .text = text("Battle_RecoveryFailed")});
    }
    return false;
}

// ---- reading
static void ReadTargets(const engine::Json& action, std::vector<CardInfo>& targets) {
    // Collects the names of this action first and then those of its reactions, however deeply
    // nested. The order matters, because Selected takes the forms from the front.
    if (auto const* names = action.Find("skill_target"))
        for (auto const& name : names->Items()) targets.emplace_back(name.ToText());
    auto const* reaction = action.Find("reaction");
    if (!reaction) return;
    if (reaction->IsObject()) return ReadTargets(*reaction, targets);
    for (auto const& one : reaction->Items()) ReadTargets(one, targets);
}
// Keeps the order and repeated cards. A card without an id becomes 0, and a player without a deck
// gives an empty list.
std::vector<int> AutoTestBattleMgr::CreateDeckIds(const engine::Json& player) {
    std::vector<int> ids;
    if (auto const* deck = player.Find("deck"))
        for (auto const& card : deck->Items()) ids.push_back(card.Get("id", 0));
    return ids;
}
std::vector<OperationCommand> AutoTestBattleMgr::CreateOperationCommands(const engine::Json& actions) {
    std::vector<OperationCommand> commands;
    for (auto const& action : actions.Items()) {
        auto const ope = action["ope"].ToText();
        OperationCommand command;
        for (auto const& row : rows)
            if (row.ope == ope) command.Kind = &row;
        if (!command.Kind) {
            // An unknown action is skipped, and the ones after it are still read.
            engine::LogError("Auto test \"" + ope + "\" is not supported.");
            continue;
        }
        // An action without an index, such as the end of a turn, keeps an empty card. A missing
        // cost is stored as -1, which can't be confused with a card that costs 0.
        if (action.Has("index"))
            command.Card = CardInfo(action["index"].ToText(), action.Get("id", 0), action.Get("cost", -1));
        if (action.Has("target")) command.Target = CardInfo(action["target"].ToText());
        ReadTargets(action, command.SkillTargets);
        commands.push_back(std::move(command));
    }
    return commands;
}
}  // namespace battle
