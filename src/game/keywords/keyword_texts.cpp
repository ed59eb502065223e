/*
 * Finds the marked words in card texts, looks up their explanations in the master texts and writes
 * the marks again in another colour. GetKeywords searches with patterns that don't depend on the
 * language. GetKeyWordIndexList instead searches for the tag of the current text language, and
 * GetKeyWordList and WithColour work on the ranges that it returns. An explanation that refers to
 * cards is replaced by a description built from those cards, and ConvertKeywordsInText takes the
 * marks out of their skill texts.
 */
#include "game/keywords/keyword_texts.h"

#include <algorithm>

#include "engine/text/pattern.h"
#include "framework/custom_preference.h"
#include "framework/data/numbers.h"
#include "framework/util/system_text.h"
#include "game/decks/class_chara_prm.h"
#include "game/global/texts.h"
#include "masterdata/master_texts.h"

namespace quivel::keywords {
using engine::Pattern;

static constexpr std::string_view KEY_WORD_COLOR = "[ffcd45]", KEY_WORD_PRESS_COLOR = "[00d2e4]";

// The short match ".*?" ends at the nearest closing tag, so two keywords in one text stay
// separate. The underline pattern accepts two colours but not KEY_WORD_PRESS_COLOR.
static const std::vector<Pattern>& MarkPatterns() {
    static const std::vector<Pattern> patterns{Pattern(R"(\[u\]\[(?:ffcd45|524522)\](?<KEYWORD>.*?)\[-\]\[/u\])"),
                                               Pattern(R"(\[b\](?<KEYWORD>.*?)\[/b\])")};
    return patterns;
}
static std::string SystemTextOf(std::string_view key, std::initializer_list<TextValue> values = {}) {
    return SystemText::Current().Get(key, values);
}
// Some words are explained under another title. A word without a replacement is its own title.
static std::string_view TitleFor(std::string_view word) {
    return MasterTexts::Current().BattleKeywordReplaceDic.Get(word, word);
}
static bool IsExplained(std::string_view word) { return MasterTexts::Current().BattleKeyWordDic.Find(word); }

std::vector<std::string> GetKeywords(std::string_view skillDescription) {
    std::vector<std::string> words;
    // The patterns run one after the other, so underlined words come before bold ones in the
    // result, wherever they stand in the text.
    for (auto const& pattern : MarkPatterns())
        for (auto const& match : pattern.FindAll(skillDescription))
            if (auto const word = match["KEYWORD"]; !std::ranges::count(words, word)) words.emplace_back(word);
    return words;
}
std::vector<std::string> GetKeywords(const CardParameter& card) {
    // Joining the texts first lets the duplicate check cover both forms: a keyword in each of them
    // is returned once.
    return GetKeywords(std::string(card.SkillDescription()) + std::string(card.EvoSkillDescription()));
}
bool HasKeyword(const CardParameter& card) {
    return std::ranges::any_of(GetKeywords(card), [](auto& word) { return IsExplained(TitleFor(word)); });
}

// ---- explanations
std::optional<Explanation> GetKeywordData(std::string_view word, CardMaster::CardMasterId masterId) {
    // The word is looked up as given, without TitleFor.
    auto const* const found = MasterTexts::Current().BattleKeyWordDic.Find(word);
    if (!found) return {};
    Explanation said{std::string(word), std::string(*found)};
    // Once the explanation contains a card id, its own wording is dropped and the cards'
    // descriptions take its place. Unknown ids are skipped. If no card is found, the result is an
    // Explanation with an empty text, not none.
    if (auto const ids = GetCardIdsInDesc(*found); !ids.empty()) {
        said.text.clear();
        auto const master = CardMaster::GetInstance(masterId);
        for (int const id : ids) {
            auto const* card = master ? master->GetCardParameterFromId(id) : nullptr;
            if (!card) continue;
            // The heading names the card that follows it, so the first card shown gets none. The
            // description before it already ends in a line break, which makes a blank line between
            // two cards.
            if (!said.text.empty())
                said.text += '\n' + SystemTextOf("Card_0198_BattleKeyWord_01", {card->CardName()}) + '\n';
            said.text += GetCardDescText(*card);
        }
    }
    constexpr std::string_view blanks = " \t\r\n";
    // A blank text is emptied by the first erase. Then find_last_not_of returns npos, npos + 1
    // wraps to 0, and erase(0) is still valid on the empty string.
    said.text.erase(0, std::min(said.text.find_first_not_of(blanks), said.text.size()));
    said.text.erase(said.text.find_last_not_of(blanks) + 1);
    return said;
}
std::vector<int> GetCardIdsInDesc(std::string_view desc) {
    static const Pattern card(R"(\[card\](?<KEYWORD>.*?)\[/card\])");
    std::vector<int> ids;
    // Ids keep the order of their first mention, and anything that isn't a number is skipped:
    // marks with 12, x and 12 give {12}.
    for (auto const& match : card.FindAll(desc))
        if (auto const id = ParseInt(match["KEYWORD"]); id && !std::ranges::count(ids, *id)) ids.push_back(*id);
    return ids;
}
std::string GetCardDescText(const CardParameter& card) {
    auto const clan = ClassCharaPrm::GetNameText(int(card.Clan));
    auto const type = CardBasePrm::GetCardTypeName(card.CharType);
    std::string text = card.IsTribeAll()
                           ? SystemTextOf("Card_0199_BattleKeyWord_02", {card.Cost, clan, type})
                           : SystemTextOf("Card_0200_BattleKeyWord_03", {card.Cost, clan, card.TribeName(), type});
    text += '\n';
    // An empty skill text adds nothing, not even a line break.
    auto const add = [&text](std::string_view skill) {
        if (!skill.empty()) text += ConvertKeywordsInText(skill) + '\n';
    };
    if (!CardBasePrm::IsFollowerCard(card.CharType)) {
        add(card.ConvertedSkillDescription());
        return text;
    }
    // A follower normally gets two blocks, first its basic values and skill, then the evolved
    // ones. An evolve choice card gets just the evolved block.
    if (!card.IsEvolveChoiceCard()) {
        text += SystemTextOf("Card_0201_BattleKeyWord_04", {card.Atk, card.Life}) + '\n';
        add(card.ConvertedSkillDescription());
    }
    text += SystemTextOf("Card_0202_BattleKeyWord_05") + '\n' +
            SystemTextOf("Card_0201_BattleKeyWord_04", {card.EvoAtk, card.EvoLife}) + '\n';
    add(card.ConvertedEvoSkillDescription());
    return text;
}
// Explained words lose their tags here, and those whose explanation refers to cards get a special
// wording. The cards are not described in turn, so two cards that mention each other can't cause
// endless recursion.
std::string ConvertKeywordsInText(std::string_view skillText) {
    std::string text(skillText);
    for (auto const& pattern : MarkPatterns())
        text = pattern.Replace(text, [](const Pattern::Match& match) {
            auto const word = match["KEYWORD"];
            auto const* said = MasterTexts::Current().BattleKeyWordDic.Find(word);
            // Returning the whole match leaves an unexplained word as it was. The final conversion
            // then removes its tags.
            if (!said) return std::string(match[0]);
            return GetCardIdsInDesc(*said).empty() ? std::string(word)
                                                   : SystemTextOf("Card_0203_BattleKeyWord_06", {word});
        });
    return Global::ConvertToWithoutBBCode(text);
}

// ---- marks in a text
bool IsKeyWordUnderLine() {
    auto const& language = CustomPreference::GetTextLanguage();
    return language == "Jpn" || language == "Kor" || language == "Cht" || language == "Chs";
}
static std::string WithoutMarks(std::string_view marked) {
    std::string word = Global::ConvertToWithoutBBCode(marked);
    // A line break inside the mark would make the lookup in the dictionary fail.
    std::erase(word, '\n');
    return word;
}
std::vector<Range> GetKeyWordIndexList(std::string_view text) {
    bool const isLine = IsKeyWordUnderLine();
    std::string_view const open = isLine ? "[u]" : "[b]", close = isLine ? "[/u]" : "[/b]";
    std::vector<Range> ranges;
    // Each round starts at a closing tag and looks back for its opening tag. In "a [b]Rush[/b]"
    // the closing tag is at 9 and the opening one at 2, so the range is {2, 13}, with the end just
    // after the tag. The variable "from" holds the end of the previous closing tag, so an opening
    // tag before it is not used twice.
    for (std::size_t end = text.find(close), from = 0; end != text.npos; from = end, end = text.find(close, end)) {
        std::size_t const start = text.substr(0, end).rfind(open);
        end += close.size();
        if (start == text.npos || start < from) continue;  // a closing mark without an opening one
        if (IsExplained(TitleFor(WithoutMarks(text.substr(start, end - start))))) ranges.push_back({start, end});
    }
    return ranges;
}
std::vector<std::string> GetKeyWordList(std::string_view text) {
    std::vector<std::string> words;
    for (auto const& range : GetKeyWordIndexList(text))
        words.push_back(WithoutMarks(text.substr(range.from, range.to - range.from)));
    return words;
}
// An underlined word has a colour in both states, a bold one only while it is pressed.
std::string Marked(std::string_view word, bool isPressed) {
    std::string const plain(word);
    if (IsKeyWordUnderLine())
        return "[u]" + std::string(isPressed ? KEY_WORD_PRESS_COLOR : KEY_WORD_COLOR) + plain + "[-][/u]";
    return isPressed ? "[b]" + std::string(KEY_WORD_PRESS_COLOR) + plain + "[-][/b]" : "[b]" + plain + "[/b]";
}
// Each mark is built again from the plain word, so colours are replaced and not nested. The search
// ignores colours, so the result can be passed in again to switch back.
std::string WithColour(std::string_view text, bool isPressed) {
    std::string all;
    std::size_t done = 0;
    for (auto const& range : GetKeyWordIndexList(text)) {
        all += text.substr(done, range.from - done);
        all += Marked(WithoutMarks(text.substr(range.from, range.to - range.from)), isPressed);
        done = range.to;
    }
    // Adds the rest after the last mark, or the whole text if there was none.
    return all += text.substr(done);
}
}  // namespace quivel::keywords
