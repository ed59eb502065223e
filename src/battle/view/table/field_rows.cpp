/*
 * Reads the stages from JSON on first demand and keeps the rows from then on, so that callers may
 * hold pointers to them. Each entry is laid over the one it is like and then turned into a row;
 * its steps are split into verb, names, numbers and easing. Steps with an unknown verb are dropped
 * here, because the code that runs them looks verbs up without a check. A lookup by id falls back
 * to the simple stage, and to a bare row if even that is absent.
 */
#include "field_rows.h"

#include <algorithm>
#include <charconv>
#include <map>
#include <sstream>

#include "engine/assets/asset.h"
#include "engine/assets/resources.h"
#include "engine/core/log.h"
#include "engine/data/json.h"
#include "field.h"

namespace battle {
using engine::Json;
using Strings = std::vector<std::string>;

static Strings WordsOf(const std::string& text) {
    std::istringstream in(text);
    Strings words;
    for (std::string word; in >> word;) words.push_back(word);
    return words;
}
static bool ReadNumber(const std::string& word, float& value) {
    auto const [end, error] = std::from_chars(word.data(), word.data() + word.size(), value);
    return error == std::errc() && end == word.data() + word.size();
}
static bool ReadEasing(std::string_view word, engine::Ease& easing) {
    using enum engine::Ease;
    static constexpr std::pair<std::string_view, engine::Ease> names[] = {
        {"Linear", Linear},   {"InSine", InSine},       {"InOutSine", InOutSine},   {"InQuad", InQuad},
        {"OutQuad", OutQuad}, {"InOutQuad", InOutQuad}, {"InOutQuart", InOutQuart}, {"InExpo", InExpo},
        {"OutExpo", OutExpo}, {"InOutExpo", InOutExpo}};
    for (auto& [name, value] : names)
        if (name == word) return easing = value, true;
    return false;
}

static FieldStep ReadStep(std::string text) {
    FieldStep step;
    if (auto const colon = text.find(": "); colon != std::string::npos) {
        // Two words before the colon set Below, any other count sets Draw: "below 4: play dust"
        // gives Below 4, "2: play dust" gives Draw 2. Zero means no condition.
        auto const condition = WordsOf(text.substr(0, colon));
        float number = 0;
        if (!condition.empty()) ReadNumber(condition.back(), number);
        (condition.size() == 2 ? step.Below : step.Draw) = int(number);
        text.erase(0, colon + 2);
    }
    // Names and numbers go to separate lists, so their positions are counted apart and the easing
    // takes up none. "fly 2 InOutQuad 0 -871 -736 -139" gives the numbers 2, 0, -871, -736, -139
    // and no words.
    for (auto& word : WordsOf(text)) {
        float number;
        if (step.Verb.empty())
            step.Verb = word;
        else if (ReadNumber(word, number))
            step.Numbers.push_back(number);
        else if (!ReadEasing(word, step.Easing))
            step.Words.push_back(word);
    }
    return step;
}
FieldSteps ReadFieldSteps(std::string_view text) {
    FieldSteps steps;
    std::istringstream in{std::string(text)};
    for (std::string part; std::getline(in, part, ';');) {
        auto step = ReadStep(part);
        if (IsFieldVerb(step.Verb))
            steps.push_back(std::move(step));
        else if (!step.Verb.empty())
            engine::LogWarning("no stage can " + part);
    }
    return steps;
}

static std::string TextOf(const Json& row, std::string_view key) {
    auto* found = row.Find(key);
    return found ? found->ToText() : "";
}
static FieldSteps StepsOf(const Json& row, std::string_view key) {
    // The added semicolon keeps the last step of a line apart from the first of the next.
    std::string all;
    if (auto* found = row.Find(key))
        for (auto& line : found->Items()) all += line.ToText() + ";";
    return ReadFieldSteps(all);
}

// "key" or "key=path"
static std::vector<FieldRow::Part> PartsOf(const std::string& text, const std::string& prefix) {
    std::vector<FieldRow::Part> parts;
    for (auto& word : WordsOf(text)) {
        // With the prefix "md_", "gate" gets the path md_gate, while "gate=Left/Door" keeps its
        // path without the prefix.
        auto const equals = word.find('=');
        if (equals == std::string::npos)
            parts.push_back({word, prefix + word});
        else
            parts.push_back({word.substr(0, equals), word.substr(equals + 1)});
    }
    return parts;
}

static FieldRow ReadRow(const Json& source) {
    FieldRow row;
    row.FieldId = source.Get("id", 0);
    // The default is the row's own id, even if it is like another: 1004 like 4 uses the effects of
    // 1004 unless one of the two sets "effects".
    row.FieldEffectId = source.Get("effects", row.FieldId);
    // A row like stage 4 also borrows its scenery unless "scenery" says otherwise; 0 there turns
    // this off.
    row.Scenery = source.Get("scenery", source.Get("like", 0));
    row.Name = TextOf(source, "name"), row.Model = TextOf(source, "model"), row.Particles = TextOf(source, "particles");
    row.HasOwnMusic = TextOf(source, "music") == "own";
    row.Objects = PartsOf(TextOf(source, "parts"), TextOf(source, "prefix"));
    for (auto& part : row.Objects)
        if (part.Key == "@") part = {row.Particles, row.Particles};  // the particles' own name
    row.ParticleSystems = PartsOf(TextOf(source, "systems"), "");
    row.Whims = WordsOf(TextOf(source, "whims"));
    row.Picture = TextOf(source, "picture"), row.Shows = WordsOf(TextOf(source, "shows"));
    auto const set = TextOf(source, "set");
    row.Set = quivel::ToStrType("CMN_FIELD_SET_" + (set.empty() ? std::to_string(row.FieldEffectId) : set));
    if (auto* taps = source.Find("taps"))
        for (std::size_t area = 0; area < std::size(row.Taps) && area < taps->Size(); ++area)
            for (auto& tap : WordsOf((*taps)[area].ToText()))
                row.Taps[area].push_back(quivel::ToStrType("CMN_FIELD_TAP_" + tap));
    row.Build = StepsOf(source, "build"), row.Opening = StepsOf(source, "opening");
    row.Gimic = StepsOf(source, "gimic"), row.Shake = StepsOf(source, "shake");
    return row;
}

static std::vector<FieldRow> ReadRows() {
    auto const* file = engine::LoadResource<engine::TextAsset>("Json/BattleStages");
    auto const json = file ? Json::TryParse(file->text) : std::nullopt;
    std::vector<FieldRow> rows;
    if (!json) return rows;
    std::map<int, Json> known;
    for (auto& own : json->Items()) {
        // Known rows are already merged, so a chain of likes adds up. An id that wasn't read yet,
        // or none, starts from an empty row.
        Json row = known[own.Get("like", 0)];  // that row must stand before this one
        for (auto& [key, value] : own.Members()) row.Set(key, value);
        rows.push_back(ReadRow(row));
        known[rows.back().FieldId] = std::move(row);
    }
    return rows;
}

const std::vector<FieldRow>& FieldRows() {
    static std::vector<FieldRow> rows;
    // An empty result is read again on the next call; once filled, the list doesn't change, which
    // keeps references to its rows valid.
    if (rows.empty()) rows = ReadRows();
    return rows;
}
const FieldRow& FieldRowOf(int fieldId) {
    auto const& rows = FieldRows();
    auto const find = [&](int id) { return std::ranges::find(rows, id, &FieldRow::FieldId); };
    if (auto const row = find(fieldId); row != rows.end()) return *row;
    engine::LogWarning("there is no stage " + std::to_string(fieldId) + ": the simple one stands in");
    if (auto const row = find(BackGroundBase::SIMPLE_STAGE_ID); row != rows.end()) return *row;
    // Even without readable rows there is this one, with an id but no model, parts or steps, so
    // the caller gets a valid reference.
    static const FieldRow plain = [] {
        FieldRow row;
        row.FieldId = row.FieldEffectId = BackGroundBase::SIMPLE_STAGE_ID;
        return row;
    }();
    return plain;
}
}  // namespace battle
