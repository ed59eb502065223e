// The game's master tables: one object, loaded at start and only extended later. Code that runs while a new one
// replaces it must hold the shared pointer.
#pragma once
#include <array>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/event.h"
#include "framework/data/ordered_map.h"
#include "masterdata/ai_tables.h"
#include "masterdata/class_character.h"
#include "masterdata/cosmetics.h"
#include "masterdata/items.h"
#include "masterdata/master_texts.h"
#include "masterdata/single_player.h"
#include "masterdata/tutorial_rows.h"

namespace quivel {
// What the master needs from the assets.
struct IMasterAssets {
    virtual ~IMasterAssets() = default;
    // Calls back when the bundles are loaded or have failed, possibly before it returns.
    virtual void LoadAssetGroup(const std::vector<std::string>& bundles, std::function<void()> loaded) = 0;
    virtual void RemoveAssetGroup(const std::vector<std::string>& bundles) = 0;
    // path: for example "Master/rank/rank_data"; returns none if it is missing
    virtual std::optional<std::string> LoadText(std::string_view path) = 0;
    virtual bool IsKnown(std::string_view bundle) = 0;  // true if the manifest lists it
};

// The mask over the dark side of a card pack.
struct GachaMaskDark {
    std::array<float, 4> UvRect{};  // x, y, width, height
    std::array<float, 4> Color{};   // red, green, blue, alpha
};

class Master : public MasterTexts, public std::enable_shared_from_this<Master> {
public:
    explicit Master(std::shared_ptr<IMasterAssets> assets = nullptr) : assets_(std::move(assets)) {}
    static const std::shared_ptr<Master>& Current();  // never null
    static void SetCurrent(std::shared_ptr<Master>);

    // Loads all tables, and the opponent's tables if a battle against the computer will be resumed. Then
    // isMasterDataLoaded is true, possibly before this returns, or OnFailed names what couldn't be read.
    void Refresh(std::optional<AICsvLoadingInfo> = {});
    bool isMasterDataLoaded = false;
    std::vector<std::string> Paths;  // bundles that are loaded at start
    engine::Event<void(std::string_view what)> OnFailed;
    engine::Event<void()> OnTablesRead;    // raised before emotes and the opponent's tables are read
    engine::Event<void()> OnAIDataLoaded;  // raised before the load's callback

    std::vector<ClassCharacterMasterData> ClassCharacterList;
    OrderedMap<int, int> PackRarityEffectOverrideDic;  // by card id
    OrderedMap<int, GachaMaskDark> GachaMaskDarkDic;   // by pack id
    OrderedMap<int, SleeveSeries> SleeveSeriesIdDic;
    OrderedMap<int, SleeveCategory> SleeveCategoryIdDic;
    OrderedMap<int, LeaderSkinSeries> LeaderSkinSeriesIdDic;
    OrderedMap<int, BuildDeckSeries> BuildDeckSeriesIdDic;
    OrderedMap<int, EmblemCategory> EmblemCategoryIdDic;
    OrderedMap<int, DegreeCategory> DegreeCategoryIdDic;
    OrderedMap<int, std::vector<BuildDeckCard>> BuildDeckCardListDic;
    OrderedMap<std::string, std::vector<HighRankEffectInfo>> HighRankEffect;  // by "class_" and the skin's id
    std::vector<Rank> RankList;
    quivel::SleeveMgr SleeveMgr;
    quivel::EmblemMgr EmblemMgr;
    quivel::DegreeMgr DegreeMgr;
    std::vector<Country> CountryList;
    std::vector<Item> ItemList;
    std::vector<GiftTransition> GiftTransitionList;
    std::vector<BattleInformation> RotationBattleInfo, UnlimitedBattleInfo, ChaosBattleInfo, FusionBattleInfo;
    OrderedMap<int, std::string> ClassInfomationOrder;  // class numbers separated by '|', by chaos id
    std::vector<std::string> WhenPlayEffectKeywordMaster;
    std::vector<PuzzleQuestData> PuzzleQuestDataList;
    std::vector<PuzzleBattleMasterData> PuzzleBattleMasterList;
    OrderedMap<int, std::vector<TutorialData>> TutorialDictionary;
    std::vector<TutorialAreaSelect> TutorialAreaSelectList;
    std::vector<std::string> CardDetailVoiceIgnoreList;
    OrderedMap<int, std::vector<int>> RelationCardSortDic;
    CardFilterKeyWordMaster CardFilterKeyWord;
    OrderedMap<int, std::vector<int>> GleamingGemListMaster, RadiantCrystalListMaster;  // card ids by class
    OrderedMap<std::string, MyPageCustomBGMasterData> MyPageCustomBGMaster;
    std::vector<const MyPageCustomBGMasterData*> MyPageCustomBGMasterList() const;

    // Tables of the computer opponent. The maps use "ai/" and the table's name as key. The lists are filled by the
    // first load.
    AITable AIStyleCommonDataList;
    std::vector<AITable> AIBasicDataList, AICommonDataList, AIAllyCommonDataList;
    OrderedMap<std::string, AITable> AIDeckDic, AIStyleDic, AIEmoteDic;
    PracticeAISettingDataSet PracticeAISettingList;
    StoryAISettingDataSet StoryAISettingList, QuestAISettingList;
    RankMatchAISettingDataSet RankMatchAISettingList;
    std::vector<std::string> AICommonFileNameList, AIAllyCommonFileNameList;
    quivel::AIFileNameList AIDeckFileNameList, AIStyleFileNameList, AIEmoteFileNameList;

    // These return the first usable skin with this id, the first character with this id, or none.
    const ClassCharacterMasterData* GetCharaPrmBySkinId(int skinId) const;
    ClassCharacterMasterData* GetCharaPrmBySkinId(int skinId);
    const ClassCharacterMasterData* GetCharaPrmByCharaId(int charaId) const;

    // Returns the classes whose information a crossover battle shows, or none if the pair has no entry.
    std::optional<std::vector<int>> GetCrossOverClassInfoListOrNull(int mainClass, int subClass) const;
    const std::vector<int>* GetGleamingGemList(int classId) const { return GleamingGemListMaster.Find(classId); }
    const std::vector<int>* GetRadiantCrystalList(int classId) const { return RadiantCrystalListMaster.Find(classId); }

    // The lines for the information tab of the battle log.
    enum class BattleInfoKind { SinglePlayer, Sealed, TwoPickChaos, TwoPickCube, Other };
    const std::vector<BattleInformation>& GetBattleInfo(BattleInfoKind, Format, bool isPlayer) const;

    // Loads the opponent's missing tables, then calls back. A table that doesn't exist is logged and left out.
    void LoadAICsv(AICsvLoadingInfo info, std::function<void()> callBack) {
        LoadAICsvList({info}, std::move(callBack));
    }
    void LoadAICsvList(std::vector<AICsvLoadingInfo>, std::function<void()> callBack);
    void LoadAICommonCsv(std::function<void()> callBack) { LoadAICsvList({}, std::move(callBack)); }

    // Emotes by the leader's skin id, or by the id of a special set, which contains "_".
    using Emotes = OrderedMap<int, Emotion>;
    const Emotes* GetEmotes(std::string_view emotionId) const { return emotionDic_.Find(std::string(emotionId)); }
    std::size_t EmoteCount() const { return emotionDic_.size(); }
    // Returns the bundle of an emote set, and adds its table to emotionCsvLoadPath. After loading the bundle, pass that
    // list to DynamicLoadEmoteData.
    static std::string GetEmotionTypePath(std::string_view emotionId, std::vector<std::string>& emotionCsvLoadPath);
    void DynamicLoadEmoteData(const std::vector<std::string>& loadPathList, const std::vector<std::string>& keyList);

    // Returns the bundle of a table, for example "master_rank_data.pakrel" for "rank/rank_data".
    static std::string BundleOf(std::string_view table);
    // All tables that are read at start, texts included.
    static std::vector<std::string_view> StartUpTables();

private:
    friend struct MasterTables;
    void LoadCardData(std::optional<AICsvLoadingInfo>);
    void LoadEmoteData();
    void ReadHighRankEffects();
    AITable ReadAITable(std::string_view name);
    std::optional<std::string> LoadTable(std::string_view table);

    std::shared_ptr<IMasterAssets> assets_;
    TextMap countryTexts_;
    OrderedMap<std::string, std::string> crossOverClassInfomationOrder_;
    OrderedMap<std::string, Emotes> emotionDic_;
};
}  // namespace quivel
