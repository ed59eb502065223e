#include "net/requests/replay/replay_tasks.h"

#include <algorithm>

#include "battle/online/receive/receive_data.h"
#include "engine/core/log.h"
#include "game/player/data_mgr.h"
#include "masterdata/cards/card_master.h"

namespace quivel {
using engine::Json;
constexpr int NoSubClass = 10;

// ---- the list
static std::optional<std::string> TextIn(const Json& from, std::string_view key) {
    auto const* text = from.Find(key);
    return text && !text->IsNull() ? std::optional(text->ToText()) : std::nullopt;
}
ReplayInfoItem::ReplayInfoItem(const Json& told)
    : BattleParameter(quivel::BattleParameter::JsonToBattleParameter(told)),
      BattleId(told["battle_id"].ToLong()),
      OpponentName(told["opponent_name"].ToText()),
      OpponentCountryCode(told.Get("opponent_country_code", "")),
      OpponentEmblemId(told["opponent_emblem_id"].ToText()),
      OpponentDegreeId(told["opponent_degree_id"].ToText()),
      ClassId(told["class_id"].ToInt()),
      SubClassId(told.Get("sub_class_id", NoSubClass)),
      OpponentClassId(told["opponent_class_id"].ToInt()),
      OpponentSubClassId(told.Get("opponent_sub_class_id", NoSubClass)),
      IsWin(told["is_win"].ToText() == "1"),
      BattleStartTime(TimeUtil::ParseServerTime(told["battle_start_time"].ToText())),
      BattleFormat(ParseApiFormat(told["deck_format"].ToInt())),
      OpponentRotationId(TextIn(told, "opponent_rotation_id")),
      RotationId(TextIn(told, "rotation_id")) {}
void ReadReplayInfo(const Json& data) {
    ReplayInfo info;
    for (auto const& item : data["replay_list"].Items()) try {
            info.Items.emplace_back(item);
        } catch (const std::exception& fault) {
            engine::LogError(std::string("a replay of the list can't be read: ") + fault.what());
        }
    if (auto const* closed = data.Find("feature_maintenance_list")) {
        using Define = NetworkDefine;
        std::vector<int> codes;
        for (auto const& code : closed->Items()) codes.push_back(code.ToInt());
        Data::UpdateMaintenance(
            {Define::REPLAY_ALL, Define::NEWREPLAY_ALL, Define::NEWREPLAY_EXCLUDE_ROTATION, Define::NEWREPLAY_RECORD},
            codes);
    }
    Data::ReplayInfo.Set(std::move(info));
}

// ---- a recorded battle. It may come from a file that anyone could have written: check everything.
static std::vector<int> ReadDeck(const Json& cards) {
    constexpr std::size_t MostCards = 200;
    if (cards.Size() > MostCards) throw engine::JsonError("no deck has so many cards");
    std::vector<std::pair<int, int>> numbered;
    for (auto const& card : cards.Items()) numbered.emplace_back(card["idx"].ToInt(), card["cardId"].ToInt());
    std::ranges::stable_sort(numbered, {}, &std::pair<int, int>::first);
    std::vector<int> deck;
    for (auto const& [number, id] : numbered) deck.push_back(id);
    return deck;
}
// Replaces a leader that this device doesn't know with the first one of the class.
static int KnownCharaId(int charaId, int classId) {
    if (DataMgr::GetCharaPrmByCharaId(charaId)) return charaId;
    auto const* usual = DataMgr::Holdings().GetCharaPrmByClassId(classId, false);
    return usual ? usual->chara_id : 1;
}
static battle::SideSetup ReadSide(const Json& told, const std::string& number) {
    auto const value = [&](const char* key, auto none) { return told.Get(key + number, none); };
    battle::SideSetup side{.Clan = value("classId", 0),
                           .CharaId = value("charaId", 0),
                           .SubClassId = value("subclassId", NoSubClass),
                           .ChaosId = value("chaosId", -1),
                           .RotationId = value("rotationId", ""),
                           .SleeveId = value("sleeveId", std::int64_t()),
                           .Name = value("name", ""),
                           .CountryCode = value("countryCode", ""),
                           .EmblemId = value("emblemId", std::int64_t()),
                           .DegreeId = value("degreeId", 0),
                           .Rank = value("rank", 0),
                           .IsOfficialUser = value("isOfficial", false)};
    side.Clan = std::clamp(side.Clan, 1, ClassCount);
    side.CharaId = KnownCharaId(side.CharaId, side.Clan);
    if (auto const* deck = told.Find("deck" + number)) side.Deck = ReadDeck(*deck);
    return side;
}
ReplayDetailInfo::ReplayDetailInfo(const Json& told)
    : battle_id(told["battleId"].ToLong()),
      seed(told["seed"].ToInt()),
      field_id(told["fieldId"].ToInt()),
      first_turn(told["firstTurn"].ToInt()),
      is_win(told.Get("is_win", 0) == 1),
      viewer_id(told["vid1"].ToInt()),
      opponent_viewer_id(told["vid2"].ToInt()),
      Player(ReadSide(told, "1")),
      Opponent(ReadSide(told, "2")),
      IdxChangeSeed(told.Get("idxChangeSeed", -1)),
      OppoIdxChangeSeed(told.Get("oppoIdxChangeSeed", -1)),
      IsChaosSkinOverride(told.Get("isChaosSkinOverride", 0) == 1) {
    if (auto const* format = told.Find("deck_format")) deck_format = ParseApiFormat(format->ToInt());
    if (auto const* messages = told.Find("playlist")) {
        play_list.Set("uri", "Watch");
        play_list.Set("playlist", *messages);
    }
    if (auto const* turns = told.Find("turn_start_index_list"))
        for (auto const& turn : turns->Items()) TurnStartIndexList.push_back(turn.ToInt());
    constexpr int mostCards = 200;
    if (Opponent.Deck.empty())
        Opponent.Deck.assign(std::size_t(std::clamp(told.Get("oppoDeckCount", 0), 0, mostCards)),
                             battle::DUMMY_CARD_ID);
    CardMaster::SetBattleCardMasterId(told.Get("card_master_id", 1));
}
void ReadReplayDetail(const Json& data, const int&, const std::int64_t&) {
    Data::ReplayBattleInfo.Set(data.Has("playlist") ? ReplayDetailInfo(data) : ReplayDetailInfo());
}
battle::BattleSetup ReplayDetailInfo::SetUp() const {
    using enum battle::BattleType;
    bool const isKept = _battleType == ColosseumHof || _battleType == Sealed || _battleType == ColosseumWindFall;
    battle::BattleSetup setup{.Kind = isKept        ? _battleType
                                      : is_two_pick ? RoomTwoPick
                                                    : RoomBattle,
                              .Player = Player,
                              .Enemy = Opponent,
                              .Seed = seed,
                              .StageId = field_id,
                              .IsPlayerFirst = first_turn == viewer_id};
    setup.Mode.IsWatchBattle = setup.Mode.IsReplayBattle = true;
    return setup;
}
}  // namespace quivel
