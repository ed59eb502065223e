#include "battle/view/manager/last_battle.h"

#include "engine/data/json.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/decks/last_deck.h"
#include "game/formats/format_behavior.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/player/player_state.h"
#include "net/requests/story/selected_story.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;
using Type = DataMgr::BattleType;

static DataMgr& LastData() { return GameMgr::GetIns()->GetDataMgr(); }
static bool IsTrialDeck() { return LastData().IsLastSelectDeckAttributeType(DeckAttributeType::TrialDeck); }
static void SaveDeck() {
    auto const& data = LastData();
    LastDeck::SaveLastSelectDeck(data.GetSelectDeckId(), data.GetSelectDefDeck(), IsTrialDeck(),
                                 PlayerState::Current().CurrentFormat);
}
static void SaveCardList(std::string_view cards, std::string_view sleeve) {
    Prefs::SetValue(Prefs::LAST_BATTLE_DECK_CARD_LIST, cards);
    Prefs::SetValue(Prefs::LAST_BATTLE_DECK_SLEEVE_ID, sleeve);
}
// Home shows only a deck that the player can always play with.
static bool IsShownAtHome() {
    auto const& data = LastData();
    if (data.IsLastSelectDeckAttributeType(DeckAttributeType::BuildDeck) || GameMgr::GetIns()->IsPuzzleQuest)
        return false;
    auto const& rules = FormatBehaviorManager::GetDefaultBehaviour(data.GetSelectDeckFormat());
    auto const& deck = data.GetCurrentDeckData();
    return !deck ||
           !DeckData::ContainsNonPossessionCard(*deck, [&](int id) { return rules.GetPossessionCardNum(id, true); });
}

void BattleSceneChangeUtility::SaveLastBattleInfoWithoutMyPageDisplay() {
    SaveDeck();
    Prefs::SetValue(Prefs::LAST_BATTLE_LEADER_ID, LastData().GetPlayerCharaId());
    Prefs::SetValue(Prefs::LAST_BATTLE_DECK_ID, LastData().GetSelectDeckId());
}
void BattleSceneChangeUtility::OnChangeSceneBattle() {
    auto& data = LastData();
    auto const type = data.m_BattleType;
    auto const format = data.GetSelectDeckFormat();
    if (data.IsTwoPickBattleType() || type == Type::Sealed || type == Type::ColosseumWindFall) return;
    if (GameMgr::GetIns()->IsWatchBattle) return;
    if (DataMgr::IsSingleBattleType(type))
        Prefs::SetValue(Prefs::LAST_BATTLE_DECK_FORMAT_FOR_SINGLE_RECOVER, int(format));
    if (type == Type::RoomBattle && PlayerState::Current().CurrentFormat == Format::None) return;
    bool const isArena = type == Type::ColosseumNormal || type == Type::ColosseumHof || type == Type::Competition;
    bool const isOwnFormat =
        format == Format::PreRotation || format == Format::Crossover || format == Format::MyRotation;
    if (isOwnFormat && !isArena) return SaveLastBattleInfoWithoutMyPageDisplay();
    if (type == Type::Story && Data::SelectedStoryInfo && Data::SelectedStoryInfo->IsFixedDeck)
        return data.SetSelectDeckId(-1);
    if (isArena) {
        engine::Json::Array cards;
        if (auto const& deck = data.GetCurrentDeckData())
            for (int const id : *deck) cards.push_back(engine::Json(id));
        SaveCardList(engine::Json(std::move(cards)).Dump(), std::to_string(data.GetPlayerSleeveId()));
        Prefs::SetBool(Prefs::LAST_BATTLE_IS_DEFDECK, false);
        Prefs::SetBool(Prefs::LAST_BATTLE_IS_TRIALDECK, false);
        return;
    }
    if (!data.IsQuestBattleType()) SaveDeck();
    Prefs::SetBool(Prefs::LAST_BATTLE_IS_DEFDECK, data.GetSelectDefDeck());
    Prefs::SetBool(Prefs::LAST_BATTLE_IS_TRIALDECK, IsTrialDeck());
    Prefs::SetValue(Prefs::LAST_BATTLE_DECK_ID, data.GetSelectDeckId());
    Prefs::SetValue(Prefs::LAST_BATTLE_LEADER_ID, data.GetPlayerCharaId());
    if (IsShownAtHome()) {
        Prefs::SetValue(Prefs::LAST_BATTLE_DECK_FORMAT_FOR_MYPAGE, int(format));
        Prefs::SetValue(Prefs::LAST_BATTLE_DECK_ID_FOR_MYPAGE, data.GetSelectDeckId());
        Prefs::SetBool(Prefs::LAST_BATTLE_IS_DEFAULT_DECK_FOR_MYPAGE, data.GetSelectDefDeck());
    }
    SaveCardList("", "");
    if (type == Type::Story || data.IsQuestBattleType())
        Prefs::SetValue(Prefs::LAST_SELECT_IS_BUILD_DECK,
                        int(data.IsLastSelectDeckAttributeType(DeckAttributeType::BuildDeck)));
}
}  // namespace quivel
