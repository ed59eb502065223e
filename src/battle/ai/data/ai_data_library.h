// What the opponent knows, as read from its tables: cards, styles, and the set-up of the next battle. Filled on the
// main thread, then only read. A battle keeps what it uses, whatever is loaded meanwhile. (ai_data_library.cpp; the
// tables' rows: ai_data_rows.cpp)
#pragma once
#include <functional>
#include <map>
#include <optional>
#include <unordered_map>

#include "battle/ai/data/ai_policies.h"

namespace quivel {
class CsvTable;
}
namespace battle::ai {
struct AICardDataAsset {
    int CardID = 0;
    bool UseCommon = false;
    std::string CardName;
    int CardNum = 0;
    std::string BattleBonus, PlayBonus, Priority;
    std::vector<AIPlayTagAsset> TagList;
};
using AIPlayTagList = std::vector<const AIPlayTag*>;

// A card's tags as its container keeps them: the list, and the set of their types.
struct AISharedTags {
    AIPlayTagList Tags;
    AIPlayTagTypes Types;
    void Add(const AIPlayTag&);  // nothing for a type that cards don't keep
};
// In which way a card keeps the tags of its data.
enum class AITagView : std::uint8_t { All, WithoutLastwords, CountdownAmulet, EnemyHand, Count };

struct AICardData {
    explicit AICardData(const AICardDataAsset&);
    void MergeCardData(const AICardData&);
    void MergeTagFromAnotherData(const AICardData&);
    const AISharedTags& TagsFor(AITagView) const;  // worked out once the table is complete

    int CardID, CardNum;
    std::string BattleBonus, PlayBonus, Priority;
    std::shared_ptr<const AIPolishConvertedExpression> BattleBonusExpr, PlayBonusExpr, PriorityExpr;
    AIPlayTagList TagList;
    std::array<AISharedTags, std::size_t(AITagView::Count)> Views;
    void UpdateViews();
};

class AIDeckData {
public:
    bool RegisterCardData(const AICardDataAsset&, const AICardData* mergeData = nullptr,
                          bool isMergeDefaultParameter = false);
    const AICardData* SearchCardData(int cardId) const;
    const std::vector<std::unique_ptr<AICardData>>& CardDic() const { return cards_; }  // as registered

private:
    std::vector<std::unique_ptr<AICardData>> cards_;
    std::unordered_map<int, AICardData*> byId_;
};
using AIDeck = std::shared_ptr<const AIDeckData>;

struct AIDeckAcccessor {
    AIDeck curDic, commonDic, allyCommonDic;  // the deck may be none
    const AICardData* SearchCardData(int cardId, bool isAlly) const;
};

struct AIStyleKey {
    AICategory category;
    AIPolicyType policy;
    bool operator==(const AIStyleKey&) const = default;
};
struct AIStyleData {
    std::vector<AICategory> categoryFilter;  // empty: no filter
    std::vector<std::pair<AIStyleKey, AIPolicies>> policyDic;
    void CreateFromAsset(const std::vector<AIPolicyDataAsset>&);
    bool MixInPolicy(const AIStyleKey&, std::shared_ptr<const AIPolicyData>);
    void MixInStyle(const AIStyleData&);
    AIPolicies ConvertToPolicyList() const;
};

struct AIEmoteDataAsset {  // one thing the opponent's leader can say
    int ID = 0, Category = 0, FaceID = 0, MotionID = 0;
    std::string VoiceID, TextID;  // TextID: the text itself
};
using AIEmoteSet = std::vector<AIEmoteDataAsset>;  // in the order of its table

struct AISetUpData {
    int classID = 0;
    AI_LOGIC_LV logicLv = AI_LOGIC_LV::STRONG;
    std::string deckName, styleName, emoteName;  // "ai/" and the file's name
    bool doesUseEmote = false, useInnerEmote = false;
    int enemyAiID = -1;
    std::optional<std::vector<int>> specialAbilityList;
    // Of the battle that begins.
    unsigned randomSeed = 1;  // of its own chance: the battle's generators are part of the rules
    int playerCharaId = 0, subClassID = 10, playerSubClassID = 10;  // 10: none
};

class AIDataLibrary {
public:
    void Clear();  // what battles hold stays alive
    void RegisterBasicData(const AICardDataAsset&);
    bool RegisterCommonData(const AICardDataAsset&);
    bool RegisterAllyCommonData(const AICardDataAsset&);
    void RegisterDeckToDeckDic(const std::string& deckName, const std::vector<AICardDataAsset>&);
    void RegisterCommonStyle(const std::vector<AIPolicyDataAsset>&);
    bool RegisterDeckStyle(const std::string& styleName, const std::vector<AIPolicyDataAsset>&);
    bool RegisterEmoteSet(const std::string& name, AIEmoteSet);
    AIDeck SearchDeckData(const std::string& name) const;
    std::shared_ptr<const AIStyleData> SearchDeckStyle(const std::string& name) const;
    std::shared_ptr<const AIEmoteSet> SearchEmoteSet(const std::string& name) const;
    AIDeck GetCommonDic() const { return _commonDic; }
    AIDeck GetAllyCommonDic() const { return _allyCommonDic; }
    AIStyleData CreateStyle(int enemyClassID, const AIStyleData* deckStyle) const;
    std::vector<int> GetAIDeckCardList(const std::string& deckName) const;

    std::optional<AISetUpData> setupInfoBuf;

private:
    std::shared_ptr<AIDeckData> _basicDic = std::make_shared<AIDeckData>(), _commonDic = std::make_shared<AIDeckData>(),
                                _allyCommonDic = std::make_shared<AIDeckData>();
    std::map<std::string, AIDeck> _deckDic;
    AIStyleData _commonStyle;
    std::map<std::string, std::shared_ptr<const AIStyleData>> _deckStyleDic;
    std::map<std::string, std::shared_ptr<const AIEmoteSet>> emoteDic;
};

// ---- the tables' rows (ai_data_rows.cpp)
std::vector<AICardDataAsset> ReadCardDataRows(const quivel::CsvTable&);
std::vector<AIPolicyDataAsset> ReadPolicyRows(const quivel::CsvTable&);
AIEmoteSet ReadEmoteRows(const quivel::CsvTable&, const std::function<std::string(std::string_view key)>& textOf);
// Fills a library from the tables below "ai/"; `read` gives a table's text, none if there is no such table.
void LoadAIData(AIDataLibrary&, const std::function<std::optional<std::string>(const std::string& name)>& read);
}  // namespace battle::ai
