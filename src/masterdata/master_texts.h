// Texts of the master data in the player's language, by key: names of cards, sleeves, titles and so on.
#pragma once
#include <array>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "framework/util/text_map.h"
#include "masterdata/cards/card_sets.h"

namespace quivel {
// Words and their explanations. Lookups ignore case.
class KeywordDic {
public:
    bool Add(std::string_view word, std::string_view explanation);  // returns false if the word exists
    const std::string_view* Find(std::string_view word) const;
    const TextMap& Words() const { return words_; }  // in the order in which they were added

private:
    TextMap words_, folded_;
};

class MasterTexts {
public:
    // Returns the text file with this path, or none if it is missing.
    using Load = std::function<std::optional<std::string>(std::string_view path)>;

    // clang-format off
    enum class Table {
        Tutorial, CardName, TribeName, SkillDesc, Flavour, Sleeve, SleeveSeries, SleeveCategory, SleeveProduct,
        LeaderSkinProduct, LeaderSkinSeries, BuildDeckProduct, BuildDeckSeries, ClassChara, Emblem, EmblemCategory, Degree,
        DegreeCategory, DegreeAchievement, EmoteWord, Item, Arena, CardVoice, Practice, StorySectionTitle, MyPageBG, Count
    };
    // clang-format on
    struct Row {
        Table table;
        std::string_view path;
        bool isTrimKey;
    };
    static const std::array<Row, int(Table::Count)>& Tables();
    static const std::array<std::string_view, 14>& SystemTextPaths();  // these are added to the system texts

    MasterTexts() = default;
    MasterTexts(const MasterTexts&) = delete;
    MasterTexts& operator=(const MasterTexts&) = delete;

    void LoadTexts(const Load&);
    static void LoadLocalizeJsonAndParse(TextMap& dic, const Load&, std::string_view path, bool isTrimKey);

    // Returns the text, or the key if there is none.
    std::string_view GetText(std::string_view key, Table table) const { return texts_[int(table)].Get(key, key); }
    std::string_view GetTutorialText(std::string_view key) const { return GetText(key, Table::Tutorial); }
    std::string_view GetCardNameText(std::string_view key) const { return GetText(key, Table::CardName); }
    std::string_view GetTribeNameText(std::string_view key) const { return GetText(key, Table::TribeName); }
    std::string_view GetSkillDescText(std::string_view key) const { return GetText(key, Table::SkillDesc); }
    std::string_view GetFlavourText(std::string_view key) const { return GetText(key, Table::Flavour); }
    std::string_view GetSleeveText(std::string_view key) const { return GetText(key, Table::Sleeve); }
    std::string_view GetSleeveSeriesText(std::string_view key) const { return GetText(key, Table::SleeveSeries); }
    std::string_view GetSleeveCategoryText(std::string_view key) const { return GetText(key, Table::SleeveCategory); }
    std::string_view GetSleeveProductText(std::string_view key) const { return GetText(key, Table::SleeveProduct); }
    std::string_view GetLeaderSkinProductText(std::string_view key) const {
        return GetText(key, Table::LeaderSkinProduct);
    }
    std::string_view GetLeaderSkinSeriesText(std::string_view key) const {
        return GetText(key, Table::LeaderSkinSeries);
    }
    std::string_view GetBuildDeckProductText(std::string_view key) const {
        return GetText(key, Table::BuildDeckProduct);
    }
    std::string_view GetBuildDeckSeriesText(std::string_view key) const { return GetText(key, Table::BuildDeckSeries); }
    std::string_view GetClassCharaText(std::string_view key) const { return GetText(key, Table::ClassChara); }
    std::string_view GetEmblemText(std::string_view key) const { return GetText(key, Table::Emblem); }
    std::string_view GetEmblemCategoryText(std::string_view key) const { return GetText(key, Table::EmblemCategory); }
    std::string_view GetDegreeText(std::string_view key) const { return GetText(key, Table::Degree); }
    std::string_view GetDegreeCategoryText(std::string_view key) const { return GetText(key, Table::DegreeCategory); }
    std::string_view GetDegreeAchievementText(std::string_view key) const {
        return GetText(key, Table::DegreeAchievement);
    }
    std::string_view GetEmoteWordText(std::string_view key) const { return GetText(key, Table::EmoteWord); }
    std::string_view GetItemText(std::string_view key) const { return GetText(key, Table::Item); }
    std::string_view GetArenaText(std::string_view key) const { return GetText(key, Table::Arena); }
    std::string_view GetCardVoiceText(std::string_view key) const { return GetText(key, Table::CardVoice); }
    std::string_view GetPracticeText(std::string_view key) const { return GetText(key, Table::Practice); }
    std::string_view GetStorySectionTitleText(std::string_view key) const {
        return GetText(key, Table::StorySectionTitle);
    }
    std::string_view GetMyPageBGText(std::string_view key) const { return GetText(key, Table::MyPageBG); }
    std::string GetMasterRankingSeasonText(int season) const;  // the season's number if it has no name
    std::vector<std::string_view> GetAllTribeNameList() const;
    const TextMap& Dic(Table table) const { return texts_[int(table)]; }

    KeywordDic BattleKeyWordDic;                                   // explanations, by keyword as card texts show it
    TextMap BattleKeyWordTitleDic;                                 // keywords, by text key
    TextMap BattleKeywordReplaceDic, CardFilterKeywordReplaceDic;  // replacements, by word
    std::map<int, std::string> MasterRankingSeasonTextDic;
    quivel::CardSetNameMgr CardSetNameMgr;

    // Returns a skill's description with the values of its keywords. The battle's code for card texts converts it.
    std::string_view GetConvertedSkillDesc(std::string_view key) const;
    static void SetSkillDescConverter(std::function<std::string(std::string_view)>);

    // The texts that card parameters use. Empty until a master has loaded its tables.
    static const MasterTexts& Current();
    static void SetCurrent(std::shared_ptr<const MasterTexts>);

private:
    void LoadKeywords(const Load&);
    void LoadCardSetNames(const Load&);
    std::array<TextMap, int(Table::Count)> texts_;
    mutable std::mutex convertedLock_;  // the computer opponent reads card texts on its own thread
    struct Hash {
        using is_transparent = void;
        std::size_t operator()(std::string_view key) const { return std::hash<std::string_view>()(key); }
    };
    // The keys are copies, because a card master and its keys may be destroyed before these texts.
    mutable std::unordered_map<std::string, std::string, Hash, std::equal_to<>> converted_;
};
}  // namespace quivel
