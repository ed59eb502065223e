// The scripts of all lessons.
#include "battle/lessons/lesson.h"

namespace battle {
namespace {
// Names for the cards in the scripts.
constexpr int ENEMY_CLASS = 0, GOBLIN = 100011010, FIGHTER = 100011020, MERCENARY_DRIFTER = 100011030,
              GOLIATH = 100011040, ANGELIC_SWORD_MAIDEN = 100011050, FAIRY = 900111010, LIZARD_MAN = 101021020,
              GOBLIN_KING = 900031010, WELL_OF_DESTINY = 100012010, ELF_TRACKER = 100111070, DEMON_STORM = 100624010,
              DARK_GENERAL = 100611050, BEASTLY_VOW = 100713010, GREATER_PRIESTESS = 100721010,
              BLACKENED_SCRIPTURE = 100714020, HOLYFLAME_TIGER = 900711020, DESERT_RIDER = 101011020,
              BELLRINGER_ANGEL = 101021010, HELLS_UNLEASHER = 100521020, UNDYING_RESENTMENT = 100514010,
              EXECUTION = 101024030, DRAGON_ORACLE = 100414010, DRAGON_RIDER = 100411010, DRAGON_WARRIOR = 100421010,
              MINOTAUR = 101011010, NINJA_MASTER = 100211050, ROYAL_BANNER = 100222010, DARK_ELF_FENNE = 100111060,
              ELF_METALLURGIST = 100121020, SYLVAN_JUSTICE = 100114010, SHIELD_ANGEL = 101011030,
              BLACK_IRON_SOLDIER = 100811050, IRON_FISTFIGHTER = 100811040, BLACK_AND_WHITE_WING_NEKKS = 100821020,
              MAGIC_MISSILE = 100314020, WIND_BLAST = 100314040, CONJURE_GOLEM = 100314030,
              LIGHTNING_SHOOTER = 100321030, CLAY_GOLEM = 900311020, SPECTRE = 100511020, LICH = 900511040;

using enum ActionType;
using Turn = TutorialSingleTurnActions;
// The second adds bit 2 to bit 1, giving 3: the finger is shown and the reports begin. Reporting
// stays on, so a script needs it in one turn, and later turns use AtTurnEnd.
constexpr Then AtTurnEnd = Then::TurnEndFinger, ReportedTurnEnd = AtTurnEnd | Then::ReportTurnEnds;

TutorialAction Step(ActionType type, int card = TutorialAction::NoCard, Then then = Then::Nothing) {
    TutorialAction step{.actionType = type, .Then = then};
    step.Operation.Card.Index = card;
    // OperationOf makes moves from PLAY, ATTACK and EVOLVE only. EVOLVE_DRAG and EVOLVE thus end
    // in the same move, while OPEN_DETAIL, selections and waits stay UNKNOWN and yield none,
    // although they may name a card.
    step.Operation.Type = type == PLAY                            ? OperationType::PLAY
                          : type == ATTACK                        ? OperationType::ATTACK
                          : type == EVOLVE || type == EVOLVE_DRAG ? OperationType::EVOLVE
                                                                  : OperationType::UNKNOWN;
    return step;
}
TutorialAction Play(int card) { return Step(PLAY, card); }
TutorialAction PlayOn(int card, int target) {  // by the opponent
    auto step = Step(PLAY, card);
    // The side given here doesn't decide the search: OperationOf looks by base id, first among the
    // foes of the acting side. For the opponent's EXECUTION on FIGHTER, those are the player's
    // cards.
    step.Operation.Selected = {{true, target}};
    return step;
}
TutorialAction Attack(int card, int target, Then then = Then::Nothing) {
    auto step = Step(ATTACK, card, then);
    step.Operation.Target.Index = target;
    return step;
}
TutorialAction Select(int card) { return Step(SELECT_ENEMY, card); }
TutorialAction Wait(Then then = Then::Nothing) { return Step(WAIT, TutorialAction::NoCard, then); }
TutorialAction Explain(Popup when, Then then = Then::Nothing) {
    // Each popup takes the next row of the lesson's texts, so adding or removing one in a script
    // shifts the texts of those after it.
    return {.actionType = POPUP, .Popup = when, .Then = then};
}
// Shared steps, copied into each turn that uses them. They may be initialized at program start, so
// Lessons() must not first be called from another file's static initializer, which could run
// before them.
TutorialAction const Opening = Explain(Popup::TurnOpening), Delayed = Explain(Popup::Delayed),
                     Immediate = Explain(Popup::Immediate), AfterWin = Explain(Popup::AfterWin),
                     DuringEnemy = Explain(Popup::DuringEnemy),
                     OpeningWithMenu = Explain(Popup::TurnOpening, Then::ShowMenu);
// Final ends the explanations, yet an AfterWin step may follow, because that dialog opens after
// the result. The script relies on this attack to take the leader's last life.
TutorialAction Win(int card) { return Attack(card, ENEMY_CLASS, Then::Final); }

// Three steps: the card's panel, its Evolve button, and the confirmation.
struct EvolveByPanel {
    int card;
};
// Lets a braced list mix single steps and EvolveByPanel. Both constructors must stay implicit,
// since the elements of TurnOf's list are converted through them.
struct Steps : Turn {
    Steps(TutorialAction one) : Turn{one} {}
    Steps(EvolveByPanel all)
        : Turn{Step(OPEN_DETAIL, all.card), Step(EVOLVE_OPEN_DIALOGUE, all.card), Step(EVOLVE, all.card)} {}
};
Turn TurnOf(std::initializer_list<Steps> parts) {
    Turn turn;
    // Flattens the parts in order: Opening, EvolveByPanel{GOLIATH} and Delayed are three parts and
    // become five steps.
    for (auto const& part : parts) turn.insert(turn.end(), part.begin(), part.end());
    return turn;
}

CardIds DeckOf(CardIds first, int size = 30) {  // the remaining cards don't matter
    // Fills up behind the given cards, which keep their places: five cards and a size of 30 give
    // 25 GOBLINs at the end. A list longer than the size would be cut.
    first.resize(std::size_t(size), GOBLIN);
    return first;
}
CardIds DeckOfRuns(std::initializer_list<std::pair<int, int>> runs) {
    CardIds deck;
    for (auto const& [count, card] : runs) deck.insert(deck.end(), std::size_t(count), card);
    return deck;
}

constexpr SideState Life(int most) { return {.CurrentLife = most, .MaxLife = most}; }
// Starts a side at full life: Ready(20, 1, 9) is 20 of 20 life, one evolution point and 9 play
// points. All three are int, so a swap compiles.
constexpr SideState Ready(int life, int evolutionPoints, int playPoints) {
    return {.CurrentLife = life, .MaxLife = life, .EvolCount = evolutionPoints, .Pp = playPoints};
}

// clang-format off: one line per turn
// ---- the first battles
Lesson First() {
    // Five player turns face four of the opponent, because the player starts and wins in the
    // fifth. Turns depend on each other: the FAIRY attacked in the second turn was played in the
    // opponent's first. The attacks on ENEMY_CLASS, three by GOBLIN and two by MERCENARY_DRIFTER,
    // must use up the 9 life, so change them together.
    return {.TutorialNumber = 1,
            .PlayerCharaID = 500008,
            .EnemyCharaID = 500010,
            .EnemyClassID = 1,
            .BackgroundId = 1,
            .IsMidBattle = false,
            .DoesPlayerGoFirst = true,
            .Player = Life(20),
            .Enemy = Life(9),
            .PlayerDeck = DeckOf({GOBLIN, FIGHTER, MERCENARY_DRIFTER, ANGELIC_SWORD_MAIDEN, GOLIATH}),
            .EnemyDeck = DeckOf({FAIRY, FAIRY, LIZARD_MAN, GOBLIN_KING}),
            .PlayerHand = {},
            .EnemyHand = {},
            .PlayerActions = {TurnOf({Explain(Popup::TurnOpening, Then::ShowSkip | Then::LowerPoints), Play(GOBLIN),
                                      Explain(Popup::Delayed, ReportedTurnEnd)}),
                              TurnOf({Opening, Attack(GOBLIN, FAIRY), Explain(Popup::Delayed, Then::LowerPoints),
                                      Play(FIGHTER), Wait(AtTurnEnd)}),
                              TurnOf({Opening, Attack(GOBLIN, ENEMY_CLASS), Wait(), Attack(FIGHTER, FAIRY), Wait(),
                                      Play(MERCENARY_DRIFTER), Wait(AtTurnEnd)}),
                              TurnOf({Opening, Attack(FIGHTER, LIZARD_MAN), Wait(), Attack(GOBLIN, ENEMY_CLASS), Wait(),
                                      Attack(MERCENARY_DRIFTER, ENEMY_CLASS), Wait(AtTurnEnd)}),
                              TurnOf({Opening, Play(GOLIATH), Wait(), EvolveByPanel{GOLIATH}, Delayed,
                                      Attack(GOLIATH, GOBLIN_KING), Delayed, Attack(GOBLIN, ENEMY_CLASS), Wait(),
                                      Win(MERCENARY_DRIFTER)})},
            .EnemyActions = {{Play(FAIRY)}, {Play(FAIRY)}, {Play(LIZARD_MAN)}, {Play(GOBLIN_KING)}}};
}
Lesson Second() {
    // The opponent's first turn holds a NO_ACTION step, which keeps its place in the list.
    // GOBLIN_KING thus comes in the second turn and LIZARD_MAN in the third, in time for
    // SYLVAN_JUSTICE in the player's fourth.
    return {
        .TutorialNumber = 2,
        .PlayerCharaID = 500008,
        .EnemyCharaID = 500010,
        .EnemyClassID = 1,
        .BackgroundId = 1,
        .IsMidBattle = true,
        .DoesPlayerGoFirst = true,
        .Player = {.CurrentLife = 10, .MaxLife = 10, .EvolCount = 2, .EvolWaitTurnCount = 3, .Pp = 3},
        .Enemy = {.CurrentLife = 9, .MaxLife = 9, .EvolCount = 3, .EvolWaitTurnCount = 2, .Pp = 3},
        .PlayerDeck = DeckOf({FIGHTER, WELL_OF_DESTINY, ELF_TRACKER, SYLVAN_JUSTICE}),
        .EnemyDeck = DeckOf({GOBLIN_KING, LIZARD_MAN}),
        .PlayerHand = {},
        .EnemyHand = {},
        .PlayerActions = {TurnOf({Explain(Popup::TurnOpening, Then::ShowSkip), Play(FIGHTER), Wait(ReportedTurnEnd)}),
                          TurnOf({Opening, Attack(FIGHTER, ENEMY_CLASS), Delayed, Play(WELL_OF_DESTINY),
                                  Explain(Popup::Delayed, AtTurnEnd)}),
                          TurnOf({Opening, Play(ELF_TRACKER), Delayed, Attack(FIGHTER, GOBLIN_KING), Wait(AtTurnEnd)}),
                          TurnOf({Opening, Play(SYLVAN_JUSTICE), Select(LIZARD_MAN), Delayed, Immediate,
                                  Step(EVOLVE_DRAG, ELF_TRACKER), Wait(), Win(ELF_TRACKER)})},
        .EnemyActions = {{Step(NO_ACTION)}, {Play(GOBLIN_KING)}, {Play(LIZARD_MAN)}}};
}
Lesson Third() {
    // The number equals REGULAR_TUTORIALS_COUNT, which makes IsFree() true. The order of the runs
    // counts: the first five hold one card each, with ANGELIC_SWORD_MAIDEN and ELF_TRACKER, the
    // two cards to drag, in second and third place. All runs add up to 30 cards.
    return {.TutorialNumber = 3,
            .PlayerCharaID = 500008,
            .EnemyCharaID = 500010,
            .EnemyClassID = 1,
            .BackgroundId = 1,
            .IsMidBattle = false,
            .DoesPlayerGoFirst = false,
            .Player = Life(20),
            .Enemy = Life(10),
            .PlayerDeck = DeckOfRuns({{1, FIGHTER},
                                      {1, ANGELIC_SWORD_MAIDEN},
                                      {1, ELF_TRACKER},
                                      {1, 100111020},
                                      {1, GOLIATH},
                                      {2, FIGHTER},
                                      {3, MERCENARY_DRIFTER},
                                      {2, GOLIATH},
                                      {2, ANGELIC_SWORD_MAIDEN},
                                      {3, 100111010},
                                      {2, 100111020},
                                      {3, DARK_ELF_FENNE},
                                      {3, 100111030},
                                      {2, ELF_TRACKER},
                                      {3, SYLVAN_JUSTICE}}),
            .EnemyDeck = {},
            .PlayerHand = {},
            .EnemyHand = {},  // the AI brings its own hand
            .PlayerActions = {TurnOf({Explain(Popup::Exchange), Immediate, Step(MULLIGAN_DRAG, ANGELIC_SWORD_MAIDEN),
                                      Step(MULLIGAN_DRAG, ELF_TRACKER), Delayed, Step(MULLIGAN_SUBMIT),
                                      Explain(Popup::BeforeDraw), Explain(Popup::Immediate, Then::ShowSkip),
                                      Explain(Popup::Rewards)})},
            .EnemyActions = {}};
}

// ---- a short battle for each class
struct ClassBattle {  // what differs between them
    // Filled by position: {4, 1, 500002, 2, ...} is lesson 4 with player character 1, enemy
    // character 500002 and enemy class 2. A swap among these four would compile.
    int TutorialNumber, PlayerCharaID, EnemyCharaID, EnemyClassID;
    SideState Player, Enemy;
    bool DoesPlayerGoFirst = true;
};
Lesson OfClass(const ClassBattle& c, CardIds playerDeck, CardIds enemyDeck, CardIds playerHand, CardIds enemyHand,
               std::vector<Turn> player, std::vector<Turn> enemy) {
    // IsMidBattle must be true for these battles, or SetupInitialGameState would pass on just the
    // maximum life and drop the current life and the points.
    return {.TutorialNumber = c.TutorialNumber,
            .PlayerCharaID = c.PlayerCharaID,
            .EnemyCharaID = c.EnemyCharaID,
            .EnemyClassID = c.EnemyClassID,
            .BackgroundId = 0,
            .IsMidBattle = true,
            .DoesPlayerGoFirst = c.DoesPlayerGoFirst,
            .Player = c.Player,
            .Enemy = c.Enemy,
            .PlayerDeck = std::move(playerDeck),
            .EnemyDeck = std::move(enemyDeck),
            .PlayerHand = std::move(playerHand),
            .EnemyHand = std::move(enemyHand),
            .PlayerActions = std::move(player),
            .EnemyActions = std::move(enemy)};
}
Lesson Elf() {
    // FAIRY is in neither the deck nor the hand, so a card effect must have provided it before
    // each step that plays it. SHIELD_ANGEL is selected twice in the last turn and must survive
    // SYLVAN_JUSTICE to be there for ELF_METALLURGIST.
    return OfClass({4, 1, 500002, 2, Ready(20, 1, 9), Ready(5, 0, 9)},
                   DeckOf({DARK_ELF_FENNE, SYLVAN_JUSTICE, ELF_METALLURGIST}), DeckOf({MINOTAUR, SHIELD_ANGEL}), {}, {},
                   {TurnOf({OpeningWithMenu, Play(DARK_ELF_FENNE), Wait(AtTurnEnd)}),
                    TurnOf({Opening, Attack(DARK_ELF_FENNE, MINOTAUR), Delayed, Play(FAIRY), Wait(AtTurnEnd)}),
                    TurnOf({Opening, Play(SYLVAN_JUSTICE), Select(SHIELD_ANGEL), Wait(), Play(FAIRY), Delayed,
                            Play(ELF_METALLURGIST), Select(SHIELD_ANGEL), Delayed, EvolveByPanel{DARK_ELF_FENNE},
                            Wait(), Attack(DARK_ELF_FENNE, ENEMY_CLASS), Wait(), Win(FAIRY), AfterWin})},
                   {{Play(MINOTAUR)}, {Play(SHIELD_ANGEL)}});
}
Lesson Royal() {
    // The opponent aims EXECUTION at FIGHTER, which leaves NINJA_MASTER for the winning attack.
    // The player has 0 evolution points, and no step evolves.
    return OfClass({5, 2, 500010, 2, Ready(20, 0, 9), Ready(5, 0, 9)}, DeckOf({NINJA_MASTER, ROYAL_BANNER}),
                   DeckOf({EXECUTION}), {FIGHTER}, {},
                   {TurnOf({OpeningWithMenu, Play(NINJA_MASTER), Delayed, Play(FIGHTER), Wait(AtTurnEnd)}),
                    TurnOf({Opening, Play(ROYAL_BANNER), Delayed, Win(NINJA_MASTER), AfterWin})},
                   {{PlayOn(EXECUTION, FIGHTER), DuringEnemy}});
}
Lesson Witch() {
    // CLAY_GOLEM is in neither the deck nor the hand, so a card effect must bring it into play
    // before its panel can open.
    return OfClass(
        {6, 3, 500010, 3, Ready(20, 1, 9), Ready(5, 0, 9)}, DeckOf({WIND_BLAST, CONJURE_GOLEM, LIGHTNING_SHOOTER}),
        DeckOf({GOBLIN_KING}), {MAGIC_MISSILE}, {},
        {TurnOf({OpeningWithMenu, Play(MAGIC_MISSILE), Select(ENEMY_CLASS), Delayed, Play(CONJURE_GOLEM),
                 Explain(Popup::Delayed, AtTurnEnd)}),
         TurnOf({Opening, Play(WIND_BLAST), Select(GOBLIN_KING), Delayed, Play(LIGHTNING_SHOOTER), Select(GOBLIN_KING),
                 Delayed, EvolveByPanel{CLAY_GOLEM}, Wait(), Win(CLAY_GOLEM), AfterWin})},
        {{Play(GOBLIN_KING)}});
}
Lesson Dragon() {
    // The false in the first row lets the opponent start, so both sides have two turns, and
    // ANGELIC_SWORD_MAIDEN is already in play when the player's first turn attacks it. The script
    // evolves twice, matching the 2 evolution points.
    return OfClass(
        {7, 4, 500010, 4, Ready(20, 2, 5), Ready(5, 0, 5), false}, DeckOf({DRAGON_RIDER, DRAGON_WARRIOR}),
        DeckOf({MINOTAUR, LIZARD_MAN}), {DRAGON_ORACLE}, {ANGELIC_SWORD_MAIDEN},
        {TurnOf({OpeningWithMenu, Play(DRAGON_RIDER), Delayed, Play(DRAGON_ORACLE), Delayed,
                 EvolveByPanel{DRAGON_RIDER}, Wait(), Attack(DRAGON_RIDER, ANGELIC_SWORD_MAIDEN), Wait(AtTurnEnd)}),
         TurnOf({Opening, Play(DRAGON_WARRIOR), Wait(), EvolveByPanel{DRAGON_WARRIOR}, Select(LIZARD_MAN), Delayed,
                 Attack(DRAGON_WARRIOR, MINOTAUR), Delayed, Win(DRAGON_RIDER), AfterWin})},
        {{Play(ANGELIC_SWORD_MAIDEN)}, {Play(MINOTAUR), Play(LIZARD_MAN)}});
}
Lesson Necromancer() {
    // DuringEnemy stands between the opponent's two plays, so SHIELD_ANGEL comes after the dialog
    // is closed. LICH is in neither the deck nor the hand and must come into play through an
    // effect.
    return OfClass(
        {8, 5, 500010, 5, Ready(20, 0, 9), Ready(5, 0, 9)}, DeckOf({SPECTRE, UNDYING_RESENTMENT, FIGHTER}),
        DeckOf({ANGELIC_SWORD_MAIDEN, SHIELD_ANGEL}), {HELLS_UNLEASHER}, {EXECUTION},
        {TurnOf({OpeningWithMenu, Play(SPECTRE), Wait(), Play(HELLS_UNLEASHER), Wait(AtTurnEnd)}),
         TurnOf({Opening, Attack(SPECTRE, ANGELIC_SWORD_MAIDEN), Delayed, Attack(HELLS_UNLEASHER, ENEMY_CLASS),
                 Wait(AtTurnEnd)}),
         TurnOf({Opening, Play(UNDYING_RESENTMENT), Select(SHIELD_ANGEL), Delayed, Win(LICH), AfterWin})},
        {{Play(ANGELIC_SWORD_MAIDEN)}, {PlayOn(EXECUTION, HELLS_UNLEASHER), DuringEnemy, Play(SHIELD_ANGEL)}});
}
Lesson Vampire() {
    // The player starts at 12 of 20 life, which Ready can't express because it sets both to the
    // same value. DARK_GENERAL attacks in the turn it is played, so the order of the steps before
    // it matters.
    return OfClass({9, 6, 2, 2, {.CurrentLife = 12, .MaxLife = 20, .Pp = 9}, Ready(5, 0, 9)},
                   DeckOf({FIGHTER, DARK_GENERAL}), DeckOf({GOBLIN_KING}), {DEMON_STORM}, {},
                   {TurnOf({OpeningWithMenu, Play(FIGHTER), Explain(Popup::Delayed, AtTurnEnd)}),
                    TurnOf({Opening, Attack(FIGHTER, GOBLIN_KING), Delayed, Play(DEMON_STORM), Delayed,
                            Play(DARK_GENERAL), Delayed, Win(DARK_GENERAL), AfterWin})},
                   {{Play(GOBLIN_KING)}});
}
Lesson Bishop() {
    // The opponent's attack names HOLYFLAME_TIGER as its target, and OperationOf finds it because
    // it searches the foes of the side that acts.
    return OfClass({10, 7, 500010, 7, Ready(20, 1, 9), Ready(3, 0, 9)},
                   DeckOf({BEASTLY_VOW, GREATER_PRIESTESS, BLACKENED_SCRIPTURE}),
                   DeckOf({ANGELIC_SWORD_MAIDEN, BELLRINGER_ANGEL}), {}, {DESERT_RIDER},
                   {TurnOf({OpeningWithMenu, Play(BEASTLY_VOW), Explain(Popup::Delayed, AtTurnEnd)}),
                    TurnOf({Opening, Play(GREATER_PRIESTESS), Delayed, EvolveByPanel{HOLYFLAME_TIGER}, Wait(),
                            Attack(HOLYFLAME_TIGER, ANGELIC_SWORD_MAIDEN), Wait(AtTurnEnd)}),
                    TurnOf({Opening, Play(BLACKENED_SCRIPTURE), Select(BELLRINGER_ANGEL), Delayed,
                            Win(GREATER_PRIESTESS), AfterWin})},
                   {{Play(DESERT_RIDER), Play(ANGELIC_SWORD_MAIDEN)},
                    {Play(BELLRINGER_ANGEL), Attack(DESERT_RIDER, HOLYFLAME_TIGER)}});
}
Lesson Nemesis() {
    // Decks of 29 and one card in hand make 30 for each side. The two Immediate steps in a row
    // show two dialogs, one after the other.
    return OfClass(
        {11, 8, 500010, 8, Ready(20, 1, 8), Ready(4, 0, 8)}, DeckOf({IRON_FISTFIGHTER, BLACK_AND_WHITE_WING_NEKKS}, 29),
        DeckOf({LIZARD_MAN}, 29), {BLACK_IRON_SOLDIER}, {MINOTAUR},
        {TurnOf({OpeningWithMenu, Play(IRON_FISTFIGHTER), Wait(AtTurnEnd)}),
         TurnOf({Opening, Immediate, Immediate, Play(BLACK_IRON_SOLDIER), Delayed, Play(BLACK_AND_WHITE_WING_NEKKS),
                 Delayed, EvolveByPanel{BLACK_AND_WHITE_WING_NEKKS}, Select(LIZARD_MAN), Delayed,
                 Attack(BLACK_AND_WHITE_WING_NEKKS, MINOTAUR), Delayed, Win(IRON_FISTFIGHTER), AfterWin})},
        {{Play(MINOTAUR), Play(LIZARD_MAN)}});
}
}  // namespace

std::span<const Lesson> Lessons() {
    // Built on the first call and kept until the program ends, so the span and the references from
    // LessonOf stay valid. A lesson must be listed here to be found, but LessonOf doesn't depend
    // on its position.
    static Lesson const all[] = {First(),  Second(),      Third(),   Elf(),    Royal(),  Witch(),
                                 Dragon(), Necromancer(), Vampire(), Bishop(), Nemesis()};
    return all;
}
}  // namespace battle
