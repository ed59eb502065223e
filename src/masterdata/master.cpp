/*
 * Loads the master tables in asynchronous stages and answers lookups in them. Refresh requests the
 * bundles of the start-up tables; its callback runs LoadCardData, which reads texts, rows and
 * colours, then the AI tables if they are asked for, and at last the emotes. LoadEmoteData
 * releases the start-up bundles and sets isMasterDataLoaded, so the data isn't complete before
 * that. A Master has to be owned by a shared_ptr, because the callbacks take weak or shared
 * pointers to it. SetCurrent makes one instance the current one for the whole program.
 */
#include "masterdata/master.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/core/log.h"
#include "masterdata/master_tables.h"
#include "masterdata/player_records.h"

namespace quivel {
namespace {
// clang-format off
constexpr std::string_view extraTables[] = {
    // texts in special formats, then other tables with code of their own
    "text/masterrankingseasontext", "text/battlekeyword", "text/battlekeywordreplace", "text/cardfilterkeywordreplace",
    "text/cardsetnametext", "text/countrytext", "etc/color_code", "ai/ai_style_common", "chara/high_rank_effect"};
// clang-format on
constexpr std::string_view aiBasic = "ai_basic";

// Never null: it starts with an empty Master, and SetCurrent puts an empty one in place of a null
// pointer, so readers of Current needn't check.
std::shared_ptr<Master>& CurrentMaster() {
    static auto master = std::make_shared<Master>();
    return master;
}

struct TableFailed : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// Calls `read` for each line, and logs lines that it can't read. Returns false if the table has lines, but all are bad.
template <class Read>
bool ReadRows(std::string text, std::string_view name, Read read) {
    auto const table = CsvTable::Tolerant(std::move(text), true, name);
    std::size_t good = 0;
    for (std::size_t i = 0; i < table.size(); ++i) {
        try {
            CsvColumns columns(table[i], name);
            read(columns);
            ++good;
        } catch (const std::exception& error) {
            engine::LogWarning(std::string(name) + ": row " + std::to_string(i + 1) + " skipped: " + error.what());
        }
    }
    // An empty table counts as read, so a required table may have no rows. Five rows that are all
    // bad give false, while one good row among them is enough for true.
    return good > 0 || table.empty();
}

// Removes lines without a priority and all lines that share one. Sorts the rest.
void FilterBattleInfo(std::vector<BattleInformation>& lines) {
    // Counting comes first, since erasing along the way would keep the last of several lines with
    // one priority. Priorities 3, 1, 3, -1, 2 leave 1, 2. The sort needn't be stable, because the
    // remaining priorities are unique.
    std::map<int, int> counts;
    for (auto& line : lines) ++counts[line.Priority];
    std::erase_if(lines, [&](auto& line) { return line.Priority == -1 || counts[line.Priority] > 1; });
    std::sort(lines.begin(), lines.end(), [](auto& a, auto& b) { return a.Priority < b.Priority; });
}
}  // namespace

const std::shared_ptr<Master>& Master::Current() { return CurrentMaster(); }
void Master::SetCurrent(std::shared_ptr<Master> master) {
    CurrentMaster() = master ? std::move(master) : std::make_shared<Master>();
    MasterTexts::SetCurrent(CurrentMaster());
}

std::string Master::BundleOf(std::string_view table) {
    // The table text/countrytext gives master_countrytext.pakrel. Without a slash, rfind returns
    // npos, and adding 1 wraps it to 0, which keeps the whole name.
    auto name = "master_" + std::string(table.substr(table.rfind('/') + 1)) + ".pakrel";
    for (char& c : name)
        if (c >= 'A' && c <= 'Z') c = static_cast<char>(c - 'A' + 'a');
    return name;
}

std::vector<std::string_view> Master::StartUpTables() {
    std::vector<std::string_view> tables;
    for (auto& row : MasterTexts::Tables()) tables.push_back(row.path);
    // A system text path can already be among the text tables, and its bundle would then be listed
    // twice.
    for (auto path : SystemTextPaths())
        if (std::find(tables.begin(), tables.end(), path) == tables.end()) tables.push_back(path);
    for (auto path : extraTables) tables.push_back(path);
    for (auto& row : MasterTables::All()) tables.push_back(row.path);
    return tables;
}

std::optional<std::string> Master::LoadTable(std::string_view table) {
    return assets_ ? assets_->LoadText("Master/" + std::string(table)) : std::nullopt;
}

void Master::Refresh(std::optional<AICsvLoadingInfo> aiLoadInfo) {
    for (auto table : StartUpTables()) Paths.push_back(BundleOf(table));
    if (!assets_) return OnFailed("Master");
    // A weak pointer lets the Master be dropped while the bundles load; the callback then does
    // nothing.
    assets_->LoadAssetGroup(Paths, [weak = weak_from_this(), aiLoadInfo] {
        auto const self = weak.lock();
        if (!self) return;
        try {
            self->LoadCardData(aiLoadInfo);
        } catch (const std::exception& error) {
            // isMasterDataLoaded will never be set, so report the failure.
            engine::LogError(std::string("the master tables can't be loaded: ") + error.what());
            self->assets_->RemoveAssetGroup(self->Paths);
            self->OnFailed(error.what());
        }
    });
}

void Master::LoadCardData(std::optional<AICsvLoadingInfo> aiLoadInfo) {
    auto const load = [this](std::string_view path) { return assets_->LoadText(path); };
    LoadTexts(load);  // first, because rows look up their names
    LoadLocalizeJsonAndParse(countryTexts_, load, "text/countrytext", false);

    for (auto& row : MasterTables::All()) {
        auto text = LoadTable(row.path);
        bool const isThere = text.has_value();
        bool const isRead =
            isThere && ReadRows(std::move(*text), row.path, [&](CsvColumns& columns) { row.read(*this, columns); });
        // An optional table that is missing or has no readable row is passed over. For a required
        // one, the exception ends the load and is reported in Refresh.
        if (!isRead && row.isRequired)
            throw TableFailed(std::string(row.path) + (isThere ? ": no row can be read" : " is missing"));
    }
    // These steps work on complete lists, so they come after the loop over the tables.
    for (auto* lines : {&UnlimitedBattleInfo, &RotationBattleInfo, &ChaosBattleInfo}) FilterBattleInfo(*lines);
    // A skin that is unknown or not usable gives null here and is skipped.
    for (int skinId : PlayerRecords::Current().AcquiredSkinList)
        if (auto* skin = GetCharaPrmBySkinId(skinId)) skin->Acquired(), skin->UnsetNew();
    for (auto& quest : PuzzleQuestDataList) quest.InitializeBattleMasterData(PuzzleBattleMasterList);
    if (auto const text = LoadTable("etc/color_code"))
        ColorCode::BuildData(*text);
    else
        throw TableFailed("etc/color_code is missing");
    AIStyleCommonDataList = ReadAITable("ai_style_common");
    ReadHighRankEffects();
    OnTablesRead();

    // Emotes must come last, since LoadEmoteData marks the Master as loaded and releases the
    // bundles that the steps above read from.
    if (aiLoadInfo)
        LoadAICsv(*aiLoadInfo, [this] { LoadEmoteData(); });
    else
        LoadEmoteData();
}

// Expects an object that maps a name to an array of effects. Errors in the JSON are logged and not
// thrown, so a broken file doesn't stop the load, unlike a missing colour table.
void Master::ReadHighRankEffects() {
    auto const text = LoadTable("chara/high_rank_effect");
    if (!text) return;
    try {
        auto const object = nlohmann::ordered_json::parse(*text);
        for (auto& [name, effects] : object.items()) {
            auto& list = HighRankEffect[name];
            for (auto& effect : effects) {
                auto& info = list.emplace_back();
                info.Prefab = effect.at("effect");
                info.Delay = effect.at("delay");
                info.Layer = effect.at("layer");
                info.TargetBoneName = effect.at("bone");
            }
        }
    } catch (const nlohmann::json::exception& error) {
        engine::LogError(std::string("chara/high_rank_effect: ") + error.what());
    }
}

std::vector<const MyPageCustomBGMasterData*> Master::MyPageCustomBGMasterList() const {
    std::vector<const MyPageCustomBGMasterData*> list;
    for (auto& [id, row] : MyPageCustomBGMaster) list.push_back(&row);
    return list;
}

// Unusable skins are treated as unknown here. GetCharaPrmByCharaId doesn't look at is_usable and
// returns the first skin of the character.
const ClassCharacterMasterData* Master::GetCharaPrmBySkinId(int skinId) const {
    for (auto& skin : ClassCharacterList)
        if (skin.skin_id == skinId && skin.is_usable) return &skin;
    return nullptr;
}
ClassCharacterMasterData* Master::GetCharaPrmBySkinId(int skinId) {
    // The call to as_const selects the const overload; without it this method would call itself
    // without end. Removing const is allowed, because this Master isn't const.
    return const_cast<ClassCharacterMasterData*>(std::as_const(*this).GetCharaPrmBySkinId(skinId));
}
const ClassCharacterMasterData* Master::GetCharaPrmByCharaId(int charaId) const {
    for (auto& skin : ClassCharacterList)
        if (skin.chara_id == charaId) return &skin;
    return nullptr;
}

// The key 1|2 with the value 3|4 gives the ids 3 and 4. None means that the pair is unknown, while
// a piece that isn't a number becomes 0.
std::optional<std::vector<int>> Master::GetCrossOverClassInfoListOrNull(int mainClass, int subClass) const {
    auto* const classes =
        crossOverClassInfomationOrder_.Find(std::to_string(mainClass) + "|" + std::to_string(subClass));
    if (!classes) return {};
    std::vector<int> ids;
    ForEachPiece(*classes, "|", [&](std::string_view id) { ids.push_back(ParseInt(id).value_or(0)); });
    return ids;
}

// The kind decides first, then the format. In single player, Rotation gives the rotation list to
// the player but the unlimited list to the other side. Sealed ignores the format. The two-pick
// kinds matter just for the TwoPick format, so TwoPickChaos with Rotation still gives the rotation
// list.
const std::vector<BattleInformation>& Master::GetBattleInfo(BattleInfoKind kind, Format format, bool isPlayer) const {
    bool const isRotation = format == Format::Rotation || format == Format::Crossover;
    switch (kind) {
        case BattleInfoKind::SinglePlayer:
            return isRotation && isPlayer ? RotationBattleInfo : UnlimitedBattleInfo;
        case BattleInfoKind::Sealed:
            return RotationBattleInfo;
        default:
            break;
    }
    if (isRotation) return RotationBattleInfo;
    if (format != Format::TwoPick) return UnlimitedBattleInfo;
    if (kind == BattleInfoKind::TwoPickChaos) return ChaosBattleInfo;
    return kind == BattleInfoKind::TwoPickCube ? UnlimitedBattleInfo : RotationBattleInfo;
}

AITable Master::ReadAITable(std::string_view name) {
    auto const path = "ai/" + std::string(name);
    auto text = LoadTable(path);
    if (text) return std::make_shared<CsvTable>(CsvTable::Tolerant(std::move(*text), true, path));
    // An empty table stands in for a missing one, so the lists and dictionaries get no null
    // pointer, and LoadAICsvList doesn't request that name again.
    engine::LogError(path + " is missing");
    return std::make_shared<CsvTable>();
}

void Master::LoadAICsvList(std::vector<AICsvLoadingInfo> infoList, std::function<void()> callBack) {
    struct Wanted {
        OrderedMap<std::string, AITable>& dic;
        std::string name;
    };
    std::vector<Wanted> wanted;
    std::vector<std::string> bundles{BundleOf(aiBasic)};
    auto const want = [&](OrderedMap<std::string, AITable>& dic, std::string_view name) {
        // Tables from earlier calls are skipped. Two infos of one call can still ask for the same
        // name, so the callback checks again before it adds a table.
        if (name.empty() || dic.Has("ai/" + std::string(name))) return;
        wanted.push_back({dic, std::string(name)});
        bundles.push_back(BundleOf(name));
    };
    bool const isFirst = AIBasicDataList.empty();
    if (isFirst)
        for (auto* list : {&AICommonFileNameList, &AIAllyCommonFileNameList})
            for (auto& name : *list) bundles.push_back(BundleOf(name));
    for (auto& info : infoList) {
        // A negative deck id asks for no deck, but the emotes and the style are still wanted.
        if (info.DeckId >= 0) {
            auto const name = AIDeckFileNameList.GetFileName(info.DeckId);
            if (name.empty()) engine::LogError("the computer opponent has no deck " + std::to_string(info.DeckId));
            want(AIDeckDic, name);
        }
        want(AIEmoteDic, AIEmoteFileNameList.GetFileName(info.EmoteId));
        want(AIStyleDic, AIStyleFileNameList.GetFileName(info.StyleId));
    }
    if (!assets_) return OnFailed("Master");
    assets_->LoadAssetGroup(bundles,
                            [self = shared_from_this(), isFirst, wanted, bundles, callBack = std::move(callBack)] {
                                // Checked again, because another load may have filled the lists
                                // since the request, and a second pass would add the common tables
                                // twice.
                                if (isFirst && self->AIBasicDataList.empty()) {
                                    self->AIBasicDataList = {self->ReadAITable(aiBasic)};
                                    for (auto& name : self->AICommonFileNameList)
                                        self->AICommonDataList.push_back(self->ReadAITable(name));
                                    for (auto& name : self->AIAllyCommonFileNameList)
                                        self->AIAllyCommonDataList.push_back(self->ReadAITable(name));
                                }
                                for (auto& [dic, name] : wanted)
                                    if (!dic.Has("ai/" + name)) dic.Add("ai/" + name, self->ReadAITable(name));
                                self->OnAIDataLoaded();
                                self->assets_->RemoveAssetGroup(bundles);
                                if (callBack) callBack();
                            });
}

std::string Master::GetEmotionTypePath(std::string_view emotionId, std::vector<std::string>& emotionCsvLoadPath) {
    // The table name goes to the caller's list and the bundle name is returned: skin 12 gives
    // emote_chara_12 and master_emote_chara_12.pakrel.
    emotionCsvLoadPath.push_back("emote_chara_" + std::string(emotionId));
    return BundleOf(emotionCsvLoadPath.back());
}

void Master::LoadEmoteData() {
    std::vector<std::string> bundles, tables, keys;
    for (auto& skin : ClassCharacterList) {
        auto const key = std::to_string(skin.skin_id);
        std::vector<std::string> table;
        auto const bundle = GetEmotionTypePath(key, table);
        // Skins without a known bundle are left out of the three lists together, because
        // DynamicLoadEmoteData matches tables and keys by index.
        if (!assets_->IsKnown(bundle)) continue;
        bundles.push_back(bundle);
        tables.push_back(table[0]);
        keys.push_back(key);
    }
    assets_->LoadAssetGroup(bundles, [self = shared_from_this(), bundles, tables, keys] {
        self->DynamicLoadEmoteData(tables, keys);
        self->assets_->RemoveAssetGroup(bundles);
        self->assets_->RemoveAssetGroup(self->Paths);
        self->isMasterDataLoaded = true;
    });
}

void Master::DynamicLoadEmoteData(const std::vector<std::string>& loadPathList,
                                  const std::vector<std::string>& keyList) {
    for (std::size_t i = 0; i < loadPathList.size(); ++i) {
        if (emotionDic_.Has(keyList[i])) continue;
        auto const path = "chara/" + loadPathList[i];
        auto text = LoadTable(path);
        if (!text) continue;
        Emotes emotes;
        ReadRows(std::move(*text), path, [&](CsvColumns& columns) {
            Emotion emotion(columns, *this);
            int const id = emotion.emotion_id;
            emotes.Add(id, std::move(emotion));  // a repeated id is ignored
        });
        emotionDic_.Add(keyList[i], std::move(emotes));
    }
}
}  // namespace quivel
