/*
 * Loads the localized text files into tables by key and answers lookups from them. LoadTexts fills
 * one table per Table value, then handles the files that need more work: ranking seasons,
 * keywords, replacements and card set names. Some texts go into the shared SystemText dictionary
 * instead of this object. A file that is missing or can't be parsed is logged, and loading goes on
 * with the next. SetCurrent then makes one object the source of the texts that card parameters
 * show. Only the cache of converted skill descriptions has a lock, so loading must be finished
 * before other threads read the object.
 */
#include "masterdata/master_texts.h"

#include <unicode/unistr.h>

#include "engine/core/log.h"
#include "framework/data/numbers.h"
#include "framework/util/system_text.h"
#include "masterdata/cards/card_parameter.h"

namespace quivel {
namespace {
using Table = MasterTexts::Table;
// GetText uses the enum's value as index, so the rows must follow the order of the enum.
constexpr std::array<MasterTexts::Row, int(Table::Count)> tables{{
    {Table::Tutorial, "text/tutorialtext", false},
    {Table::CardName, "text/cardnametext", false},
    {Table::TribeName, "text/tribenametext", false},
    {Table::SkillDesc, "text/skilldesctext", false},
    {Table::Flavour, "text/flavourtext", false},
    {Table::Sleeve, "text/sleevenametext", false},
    {Table::SleeveSeries, "text/sleeveseriestext", false},
    {Table::SleeveCategory, "text/sleevecategorytext", false},
    {Table::SleeveProduct, "text/sleeveproducttext", false},
    {Table::LeaderSkinProduct, "text/leaderskinproducttext", false},
    {Table::LeaderSkinSeries, "text/leaderskinseriestext", false},
    {Table::BuildDeckProduct, "text/builddeckproducttext", false},
    {Table::BuildDeckSeries, "text/builddeckseriestext", false},
    {Table::ClassChara, "text/classcharanametext", false},
    {Table::Emblem, "text/emblemtext", true},
    {Table::EmblemCategory, "text/emblemcategorytext", false},
    {Table::Degree, "text/degreetext", true},
    {Table::DegreeCategory, "text/degreecategorytext", false},
    {Table::DegreeAchievement, "text/degreeachievementtext", false},
    {Table::EmoteWord, "text/emotetext", false},
    {Table::Item, "text/itemtext", false},
    {Table::Arena, "text/arenatext", false},
    {Table::CardVoice, "text/cardvoicetext", false},
    {Table::Practice, "text/practicetext", false},
    {Table::StorySectionTitle, "text/storysectiontitletext", false},
    {Table::MyPageBG, "text/mypagebgtext", false},
}};
// Stops the build if a row is misplaced or left out. With one row too few, the last element is
// zero-initialized and says Tutorial where MyPageBG is expected.
static_assert([] {
    for (int i = 0; i < int(Table::Count); ++i)
        if (tables[i].table != Table(i)) return false;
    return true;
}());

// The arena texts are also in the list above, so that file is loaded twice: into its own table and
// into the system texts.
constexpr std::array<std::string_view, 14> systemTextPaths{"text/battlelogtext",      "text/battlekeywordcategory",
                                                           "text/battleinfotext",     "text/fusioninfotext",
                                                           "text/arenatext",          "text/firsttipstext",
                                                           "text/chaostext",          "text/puzzletext",
                                                           "text/questtext",          "text/bingotext",
                                                           "text/popularityvotetext", "text/storyroottext",
                                                           "text/bossrushtext",       "text/treasureboxcptext"};

// Case folding goes further than lowercasing: "Straße" and "STRASSE" both become "strasse". The
// result is only for comparing, not for display.
std::string Fold(std::string_view word) {
    std::string folded;
    icu::UnicodeString::fromUTF8(icu::StringPiece(word.data(), static_cast<int>(word.size())))
        .foldCase()
        .toUTF8String(folded);
    return folded;
}

// The lines are "word,replacement"; their keys are unused.
void LoadReplacements(TextMap& dic, const MasterTexts::Load& load, std::string_view path) {
    // The pairs are inside the values, so the file is first parsed into a temporary map.
    TextMap lines;
    MasterTexts::LoadLocalizeJsonAndParse(lines, load, path, false);
    dic.Reserve(lines.size());
    for (auto& [key, line] : lines) {
        if (line.empty()) continue;
        auto const comma = line.find(',');
        if (comma == line.npos) {
            engine::LogWarning(std::string(path) + ": " + std::string(key) + " skipped: no comma in it");
            continue;
        }
        // Only the text up to a second comma counts: "red,blue,green" replaces "red" with "blue".
        // Without a second comma, find returns npos and substr keeps the whole rest.
        auto const rest = line.substr(comma + 1);
        dic.Add(line.substr(0, comma), rest.substr(0, rest.find(',')));
    }
}

// The static inside the function is created at first use, so it doesn't depend on the order in
// which global objects are initialized. It stays empty until SetSkillDescConverter is called.
std::function<std::string(std::string_view)>& Converter() {
    static std::function<std::string(std::string_view)> converter;
    return converter;
}
// Starts with an empty object, so Current() has something to refer to before any master is loaded.
std::shared_ptr<const MasterTexts>& CurrentTexts() {
    static std::shared_ptr<const MasterTexts> texts = std::make_shared<MasterTexts>();
    return texts;
}
}  // namespace

// The folded form is added first and decides: after "Fire", the word "FIRE" is refused and words_
// stays unchanged.
bool KeywordDic::Add(std::string_view word, std::string_view explanation) {
    return folded_.Add(Fold(word), word) && words_.Add(word, explanation);
}
// Tries the exact spelling first, then goes through the folded form to the stored spelling: "FIRE"
// leads to "fire", then to "Fire" and its explanation. The result points into this dictionary and
// must not outlive it.
const std::string_view* KeywordDic::Find(std::string_view word) const {
    auto* entry = words_.Find(word);
    if (!entry)
        if (auto* folded = folded_.Find(Fold(word))) entry = words_.Find(folded->text);
    return entry ? &entry->text : nullptr;
}

const std::array<MasterTexts::Row, int(Table::Count)>& MasterTexts::Tables() { return tables; }
const std::array<std::string_view, 14>& MasterTexts::SystemTextPaths() { return systemTextPaths; }

// Failures are only logged, so a caller can't tell them from an empty file. The region is read
// from the current system texts at each call and must be set before loading.
void MasterTexts::LoadLocalizeJsonAndParse(TextMap& dic, const Load& load, std::string_view path, bool isTrimKey) {
    auto const text = load("Master/" + std::string(path));
    if (!text) return engine::LogWarning("Master/" + std::string(path) + " is missing");
    try {
        LocalizeJson::Parse(dic, SystemText::Current().RegionCode, *text, isTrimKey);
    } catch (const LocalizeJson::Error& error) {
        engine::LogError("Master/" + std::string(path) + ": " + error.what());
    }
}

void MasterTexts::LoadTexts(const Load& load) {
    for (auto& row : tables) LoadLocalizeJsonAndParse(texts_[int(row.table)], load, row.path, row.isTrimKey);

    TextMap seasons;
    LoadLocalizeJsonAndParse(seasons, load, "text/masterrankingseasontext", true);
    for (auto& [key, name] : seasons) {
        // If two keys give the same number, emplace keeps the first name.
        if (auto season = ParseInt(key))
            MasterRankingSeasonTextDic.emplace(*season, name);
        else
            engine::LogWarning("ranking season " + std::string(key) + " skipped: not a number");
    }
    LoadKeywords(load);
    LoadReplacements(BattleKeywordReplaceDic, load, "text/battlekeywordreplace");
    LoadReplacements(CardFilterKeywordReplaceDic, load, "text/cardfilterkeywordreplace");
    LoadCardSetNames(load);
    // These texts go into the shared dictionary and so don't disappear with this object.
    for (auto path : systemTextPaths) LoadLocalizeJsonAndParse(SystemText::Current().TextDictionary, load, path, false);
}

// Titles and explanations are in one file, and their keys differ only in the prefix. The whole
// file is parsed first, so that a title can find its explanation further down.
void MasterTexts::LoadKeywords(const Load& load) {
    constexpr std::string_view title = "Battle_keyword_Title_", explained = "Battle_keyword_";
    TextMap texts;
    LoadLocalizeJsonAndParse(texts, load, "text/battlekeyword", false);
    for (auto& [key, word] : texts) {
        auto const at = key.find(title);
        // This relies on the map keeping the order of the file: a title that came after the first
        // other key wouldn't be read.
        if (at == key.npos) break;  // all titles come first
        std::string explanationKey(key);
        // For example, "Battle_keyword_Title_12" becomes "Battle_keyword_12".
        explanationKey.replace(at, title.size(), explained);
        auto* const explanation = texts.Find(explanationKey);
        if (!explanation) {
            engine::LogWarning("keyword " + std::string(key) + " skipped: it has no explanation");
            continue;
        }
        // The title is stored only if the word was new, so a word that repeats, even in different
        // case, gets no second title key.
        if (BattleKeyWordDic.Add(word, explanation->text)) BattleKeyWordTitleDic.Add(key, word);
    }
}

// Builds each card set from its "_long" key and looks up the matching "_short" key: "7_long" and
// "7_short" give one set with the id "7".
void MasterTexts::LoadCardSetNames(const Load& load) {
    constexpr std::string_view isLong = "_long", isShort = "_short";
    TextMap texts;
    LoadLocalizeJsonAndParse(texts, load, "text/cardsetnametext", true);
    for (auto& [key, text] : texts) {
        if (key.ends_with(isLong)) {
            std::string const id(key.substr(0, key.size() - isLong.size()));
            auto* const shortName = texts.Find(id + std::string(isShort));
            if (!shortName) engine::LogWarning("card set " + id + " has no short name");
            // Without a short name, the long one serves for both.
            CardSetNameMgr.Add({id, std::string(text), std::string(shortName ? shortName->text : text)});
        } else if (!key.ends_with(isShort)) {
            // Keys with neither suffix are ordinary texts. A "_short" key is ignored here because
            // its "_long" partner picks it up.
            SystemText::Current().TextDictionary.Add(key, text);
        }
    }
    CardSetNameMgr.Setup();
}

std::string MasterTexts::GetMasterRankingSeasonText(int season) const {
    auto const name = MasterRankingSeasonTextDic.find(season);
    return name == MasterRankingSeasonTextDic.end() ? std::to_string(season) : name->second;
}

// The names are views into this object's table, so the caller must keep these texts alive while
// using them.
std::vector<std::string_view> MasterTexts::GetAllTribeNameList() const {
    std::vector<std::string_view> names;
    for (auto& entry : Dic(Table::TribeName)) names.push_back(entry.text);
    return names;
}

// The converter is shared by all MasterTexts objects. Descriptions that were already converted
// stay in their object's cache, so set it before the first one is requested.
void MasterTexts::SetSkillDescConverter(std::function<std::string(std::string_view)> converter) {
    Converter() = std::move(converter);
}
std::string_view MasterTexts::GetConvertedSkillDesc(std::string_view key) const {
    auto const text = GetSkillDescText(key);
    // The plain text isn't cached, so a converter that is set later still takes effect for this
    // key.
    if (!Converter()) return text;
    // Held during the conversion too, so two threads don't convert the same text twice. The mutex
    // isn't recursive: the converter must not call this method on the same object.
    std::lock_guard const lock(convertedLock_);
    if (auto const known = converted_.find(key); known != converted_.end()) return known->second;
    // The returned view stays valid when more texts are added, because an unordered_map doesn't
    // move its elements when it grows, and no entry is erased.
    return converted_.emplace(key, Converter()(text)).first->second;
}

const MasterTexts& MasterTexts::Current() { return *CurrentTexts(); }
// Null puts empty texts in place. Replacing the texts may destroy the old object, and views
// obtained from it are valid only while someone still holds its shared pointer.
void MasterTexts::SetCurrent(std::shared_ptr<const MasterTexts> texts) {
    CurrentTexts() = texts ? std::move(texts) : std::make_shared<MasterTexts>();
    // The function looks up Current() at each call instead of capturing the texts, so card
    // parameters follow every later replacement.
    SetCardTexts([](CardText kind, std::string_view key) {
        auto const& all = Current();
        switch (kind) {
            case CardText::Name:
                return all.GetCardNameText(key);
            case CardText::Tribe:
                return all.GetTribeNameText(key);
            case CardText::Skill:
                return all.GetSkillDescText(key);
            case CardText::ConvertedSkill:
                return all.GetConvertedSkillDesc(key);
            case CardText::Flavour:
                return all.GetFlavourText(key);
            case CardText::Voice:
                return all.GetCardVoiceText(key);
        }
        // Reached only for a value outside the enum; it answers with the key, as the getters do
        // for a missing text.
        return key;
    });
}

// Returns the card's name as it is read, with katakana turned into hiragana: "[rub<カゼ>]風[/rub]の"
// first becomes "カゼの", then "かぜの".
std::string CardParameter::CardHiragana() const {
    // Names may contain "[rub<" reading ">]" text "[/rub]". The reading replaces the text.
    std::string reading;
    // isPlain is false from the opening mark to "[/rub]", and isReading is true only between
    // "[rub<" and ">]". A character is kept if either is true, which drops just the text under the
    // reading.
    bool isPlain = true, isReading = false;
    for (auto name = CardName(); !name.empty();) {
        if (name.starts_with("[rub<"))
            isPlain = false, isReading = true, name.remove_prefix(5);
        else if (name.starts_with("[/rub]"))
            isPlain = true, name.remove_prefix(6);
        else if (name.starts_with(">]"))
            isReading = false, name.remove_prefix(2);
        else {
            // Copies single bytes of UTF-8. The marks are pure ASCII and can't match inside a
            // longer character, so the bytes of a character are kept or dropped together.
            if (isPlain || isReading) reading += name[0];
            name.remove_prefix(1);
        }
    }
    // In UTF-16 each kana is one unit, so it can be compared and replaced in place.
    auto text = icu::UnicodeString::fromUTF8(reading);
    for (int i = 0; i < text.length(); ++i)
        if (text[i] >= 0x30A1 && text[i] <= 0x30F4)
            text.setCharAt(i, static_cast<char16_t>(text[i] - 0x60));  // turns katakana into hiragana
    // toUTF8String appends to its argument, so the old reading must be removed first.
    reading.clear();
    return text.toUTF8String(reading);
}
}  // namespace quivel
