/*
 * Puts together the contents of a battle: a setup with its seed filled in and the parsed cards of
 * the current card master. The other fields keep their defaults, among them the phases of a single
 * battle, which a caller may replace.
 */
#include "battle/view/manager/battle_contents.h"

#include "battle/flow/master_cards.h"
#include "engine/core/log.h"
#include "engine/core/random.h"
#include "masterdata/master.h"

namespace battle {
// Parsed cards are cached between battles as long as the card master is the same.
static std::shared_ptr<const ICardSource> GameCards() {
    // Once its master is gone this locks to null, which can't equal the master checked above, so
    // the cards are parsed again.
    static std::weak_ptr<const quivel::CardMaster> lastMaster;
    static std::shared_ptr<const ICardSource> last;
    auto const master = quivel::CardMaster::GetInstanceForBattle();
    if (!master) throw std::runtime_error("a battle without a card master");
    if (last && lastMaster.lock() == master) return last;
    lastMaster = master;
    auto const& tables = *quivel::Master::Current();
    return last = std::make_shared<MasterCards>(
               master, tables.WhenPlayEffectKeywordMaster,
               [](int cardId, std::string_view column, std::string_view text) {
                   engine::LogWarning("card " + std::to_string(cardId) + ", " + std::string(column) + ": " +
                                      std::string(text));
               },
               CardPools{tables.GleamingGemListMaster, tables.RadiantCrystalListMaster});
}
BattleContents StandardBattleContents(BattleSetup setup) {
    // A seed that is already set is kept.
    if (!setup.Seed) setup.Seed = engine::RandomRange(0, 2147483647);
    return {.SetUp = std::move(setup), .Cards = GameCards()};
}
}  // namespace battle
