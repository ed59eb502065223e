// What the AI knows from its tables: cards, styles, and the settings for the next battle. The main thread fills it;
// after that it is only read. A battle keeps the tables that it uses, even if others are loaded meanwhile.
// (ai_data_library.cpp; rows of the tables: ai_data_rows.cpp)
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
    // Only for the rows of decks. True: the row adds to the card's row for all decks, including its bonuses. False: only
    // the basic tags are added.
    bool UseCommon = false;
    std::string CardName;
    int CardNum = 0;
    std::string BattleBonus, PlayBonus, Priority;
    std::vector<AIPlayTagAsset> TagList;
};
using AIPlayTagList = std::vector<const AIPlayTag*>;

// The tags of a card and the set of their types.
struct AISharedTags {
    AIPlayTagList Tags;
    AIPlayTagTypes Types;
    void Add(const AIPlayTag&);  // ignores types that cards don't keep
};
// Which of its data's tags a card keeps.
enum class AITagView : std::uint8_t { All, WithoutLastwords, CountdownAmulet, EnemyHand, Count };

struct AICardData {
    explicit AICardData(const AICardDataAsset&);
    // Takes the bonuses of the other row, and its priority if this row has none. Adds its tags.
    void MergeCardData(const AICardData&);
    void MergeTagFromAnotherData(const AICardData&);  // the added tags come first
    const AISharedTags& TagsFor(AITagView) const;     // prepared once the table is complete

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
    const std::vector<std::unique_ptr<AICardData>>& CardDic() const { return cards_; }  // in the order of registration

private:
    std::vector<std::unique_ptr<AICardData>> cards_;
    std::unordered_map<int, AICardData*> byId_;
};
using AIDeck = std::shared_ptr<const AIDeckData>;

struct AIDeckAcccessor {
    AIDeck curDic, commonDic, allyCommonDic;  // curDic: the AI's own deck; may be null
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
    // Of the rules with the same key, only those with the highest priority stay. Returns false if it isn't added.
    bool MixInPolicy(const AIStyleKey&, std::shared_ptr<const AIPolicyData>);
    void MixInStyle(const AIStyleData&);
    AIPolicies ConvertToPolicyList() const;
};

struct AIEmoteDataAsset {  // one thing that the AI's leader can say
    int ID = 0, Category = 0, FaceID = 0, MotionID = 0;
    std::string VoiceID, TextID;  // TextID: the text itself
};
using AIEmoteSet = std::vector<AIEmoteDataAsset>;  // in the order of its table

struct AISetUpData {
    int classID = 0;
    AI_LOGIC_LV logicLv = AI_LOGIC_LV::STRONG;
    std::string deckName, styleName, emoteName;  // file names, beginning with "ai/"
    bool doesUseEmote = false, useInnerEmote = false;
    int enemyAiID = -1;
    std::optional<std::vector<int>> specialAbilityList;
    // For the next battle.
    unsigned randomSeed = 1;  // the AI's own, because the battle's generators are part of the rules
    int playerCharaId = 0, subClassID = NoClass, playerSubClassID = NoClass;
};

// The tables for cards:
// - basic: general tags, part of each card's row in the other tables
// - common: for the opponent's cards
// - ally common: for the AI's cards that its deck's table doesn't have
// - one for each deck of the AI
// The basic table must be loaded first and those of decks last, because rows are merged when they are registered.
class AIDataLibrary {
public:
    void Clear();  // battles keep the tables that they use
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
    std::shared_ptr<const quivel::CsvTable> basicTable;  // where the basic data are from, if their owner remembers it

private:
    std::shared_ptr<AIDeckData> _basicDic = std::make_shared<AIDeckData>(), _commonDic = std::make_shared<AIDeckData>(),
                                _allyCommonDic = std::make_shared<AIDeckData>();
    std::map<std::string, AIDeck> _deckDic;
    AIStyleData _commonStyle;
    std::map<std::string, std::shared_ptr<const AIStyleData>> _deckStyleDic;
    std::map<std::string, std::shared_ptr<const AIEmoteSet>> emoteDic;
};

// ---- rows of the tables (ai_data_rows.cpp)
std::vector<AICardDataAsset> ReadCardDataRows(const quivel::CsvTable&);
std::vector<AIPolicyDataAsset> ReadPolicyRows(const quivel::CsvTable&);
AIEmoteSet ReadEmoteRows(const quivel::CsvTable&, const std::function<std::string(std::string_view key)>& textOf);
// Fills a library from the tables in "ai/". `read` returns the text of a table, or nullopt if the table doesn't exist.
void LoadAIData(AIDataLibrary&, const std::function<std::optional<std::string>(const std::string& name)>& read);
}  // namespace battle::ai
