// The texts of the master data: names of cards, sleeves, titles and so on, by key, in the player's language.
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
// Words and their explanations; looked up whatever the case of their letters.
class KeywordDic {
public:
    bool Add(std::string_view word, std::string_view explanation);  // false: the word is there
    const std::string_view* Find(std::string_view word) const;
    const TextMap& Words() const { return words_; }  // in their order

private:
    TextMap words_, folded_;
};

class MasterTexts {
public:
    // A text object by its path; none if it is missing.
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
    static const std::array<std::string_view, 14>& SystemTextPaths();  // those that join the system texts

    MasterTexts() = default;
    MasterTexts(const MasterTexts&) = delete;
    MasterTexts& operator=(const MasterTexts&) = delete;

    void LoadTexts(const Load&);
    static void LoadLocalizeJsonAndParse(TextMap& dic, const Load&, std::string_view path, bool isTrimKey);

    // The text, or the key itself where there is none.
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
    std::string GetMasterRankingSeasonText(int season) const;  // the number where it has no name
    std::vector<std::string_view> GetAllTribeNameList() const;
    const TextMap& Dic(Table table) const { return texts_[int(table)]; }

    KeywordDic BattleKeyWordDic;                                   // a keyword as card texts show it: its explanation
    TextMap BattleKeyWordTitleDic;                                 // the key of a keyword: the keyword
    TextMap BattleKeywordReplaceDic, CardFilterKeywordReplaceDic;  // a word: what stands for it
    std::map<int, std::string> MasterRankingSeasonTextDic;
    quivel::CardSetNameMgr CardSetNameMgr;

    // A skill's description with the values of its keywords filled in, by the battle's rules for such texts.
    std::string_view GetConvertedSkillDesc(std::string_view key) const;
    static void SetSkillDescConverter(std::function<std::string(std::string_view)>);

    // Those that card parameters read; empty ones until somebody's tables are loaded.
    static const MasterTexts& Current();
    static void SetCurrent(std::shared_ptr<const MasterTexts>);

private:
    void LoadKeywords(const Load&);
    void LoadCardSetNames(const Load&);
    std::array<TextMap, int(Table::Count)> texts_;
    mutable std::mutex convertedLock_;  // the computer opponent reads card texts from its own thread
    struct Hash {
        using is_transparent = void;
        std::size_t operator()(std::string_view key) const { return std::hash<std::string_view>()(key); }
    };
    // By keys of their own: those of a card master may go before these texts.
    mutable std::unordered_map<std::string, std::string, Hash, std::equal_to<>> converted_;
};
}  // namespace quivel
