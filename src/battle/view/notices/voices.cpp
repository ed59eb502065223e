/*
 * Reads the voice texts of a card's master data and picks the line for a card that is played,
 * attacks, is destroyed or uses a skill. CardVoiceInfoCache builds the lists of a card when its id
 * is first asked for. VoiceDictionaries splits the texts into normal and evolved forms, and
 * VoiceDictionary splits a form into names and waiting times. What a line is for isn't stored: it
 * is read from marks inside its name at each request, so the marks below must match the names in
 * the data. An empty Voice means that no line was found, and several pickers then try their next
 * choice.
 */
#include "battle/view/notices/voices.h"

#include <algorithm>
#include <optional>

#include "battle/rule_types.h"
#include "engine/core/random.h"
#include "framework/data/numbers.h"
#include "masterdata/cards/card_master.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
namespace {
// All marks begin with a bar. That keeps "_al" from being found in "_sal", so the lines of the two
// mechanics don't mix.
constexpr std::string_view ALLY_COMVO_VOICE_CHECK = "_8_", ENEMY_COMVO_VOICE_CHECK = "_7_",
                           DESTROY_COMVO_VOICE_CHECK = "_4_", ENHANCE_VOICE_CHECK = "_enh",
                           EARTH_RITE_VOICE_CHECK = "_ear", SUMMON_TOKEN_VOICE = "_11",
                           TROUPE_FLARE_VOICE_CHECK = "_tf", AERO_LANCE_VOICE_CHECK = "_al",
                           SUPER_AERO_LANCE_VOICE_CHECK = "_sal";
// How the names of a mechanic's lines end, by the last digit of their index. k: short lines for players who skip
// effects. d: another card has put this one into play.
constexpr std::string_view variants[] = {"s", "s", "ks", "l", "kl", "ds", "dks", "dl", "dkl", "p"};
// Index of "p" in variants, the one ending that GetMechanicVoice leaves in the name.
constexpr int PLAY = 9;

bool Marked(std::string_view name, std::string_view mark) { return name.find(mark) != name.npos; }
// Without a bar, rfind gives npos, and npos + 1 wraps to 0, so the whole name is returned.
std::string_view AfterLastBar(std::string_view name) { return name.substr(name.rfind('_') + 1); }
// A line that is about another card. Its name ends with that card's id. "_4_" alone doesn't prove it.
bool IsConvVoice(std::string_view name) {
    if (!Marked(name, DESTROY_COMVO_VOICE_CHECK))
        return Marked(name, ALLY_COMVO_VOICE_CHECK) || Marked(name, ENEMY_COMVO_VOICE_CHECK);
    // "100011010_4_100021010" ends with nine characters that are a number, so it is about another
    // card. "100011010_4_1" isn't, and counts as a normal line if it has no other mark.
    auto const last = AfterLastBar(name);
    return std::ranges::count(name, '_') >= 2 && last.size() == 9 && ParseInt32(last);
}
// A normal line is one without a special mark. A new kind of mark must be added here too, or
// GetNormalVoice could return its lines in ordinary situations.
bool IsNormalVoice(std::string_view name) {
    return !IsConvVoice(name) && !name.ends_with(SUMMON_TOKEN_VOICE) &&
           std::ranges::none_of(
               std::initializer_list<std::string_view>{ENHANCE_VOICE_CHECK, TROUPE_FLARE_VOICE_CHECK,
                                                       AERO_LANCE_VOICE_CHECK, SUPER_AERO_LANCE_VOICE_CHECK,
                                                       EARTH_RITE_VOICE_CHECK},
               [&](std::string_view mark) { return Marked(name, mark); });
}
// Tests the lines in the order of the data and stops at the first that fits. GetEnhanceVoice
// counts inside its test and relies on this order. Without a match the result has an empty Voice.
VoiceAndWaitTime FirstVoice(const std::vector<VoiceAndWaitTime>& voices, auto&& fits) {
    auto const at = std::ranges::find_if(voices, [&](auto& line) { return fits(std::string_view(line.Voice)); });
    return at == voices.end() ? VoiceAndWaitTime() : *at;
}
// The search goes on behind the inserted text, so it ends even if "to" contains "from". "from"
// must not be empty, because an empty text is found at every place.
std::string Replaced(std::string text, std::string_view from, std::string_view to) {
    for (std::size_t at = 0; (at = text.find(from, at)) != text.npos; at += to.size())
        text.replace(at, from.size(), to);
    return text;
}
// Gives at least one piece: an empty text yields one empty piece, so callers may use the first
// without a check. The pieces are views into the text, which must outlive them.
std::vector<std::string_view> Pieces(std::string_view text, std::string_view by) {
    std::vector<std::string_view> pieces;
    for (std::size_t at; (at = text.find(by)) != text.npos; text.remove_prefix(at + by.size()))
        pieces.push_back(text.substr(0, at));
    pieces.push_back(text);
    return pieces;
}
}  // namespace

// ---- one list of lines
VoiceDictionary::VoiceDictionary(std::string_view voice) {
    // Pieces would return one empty piece here, and the list would get a line without a name.
    if (voice.empty()) return;
    for (auto const entry : Pieces(voice, ",")) {
        // "a_1{0.5},a_2" gives a_1 with a wait of 0.5 and a_2 with 0. A wait that can't be read is
        // 0 as well.
        auto const brace = entry.find('{');
        std::string const name(entry.substr(0, brace));
        float wait = 0;
        if (brace != entry.npos)
            wait = quivel::ParseFloat(Replaced(std::string(entry.substr(brace + 1)), "}", "")).value_or(0);
        _parsedVoice.push_back({name, wait});
        if (!IsConvVoice(name)) continue;
        bool const isEnemy = Marked(name, DESTROY_COMVO_VOICE_CHECK) || Marked(name, ENEMY_COMVO_VOICE_CHECK);
        // The ids are collected beside the lines, so that a picker can compare them with the cards
        // in play without reading the names again.
        if (auto const id = ParseInt32(AfterLastBar(name))) (isEnemy ? EnemyComvoList : AllyComvoList).push_back(*id);
    }
}
VoiceAndWaitTime VoiceDictionary::GetNormalVoice() const { return FirstVoice(_parsedVoice, IsNormalVoice); }
VoiceAndWaitTime VoiceDictionary::GetComboVoice(int cardId, bool isAlly) const {
    std::string const wanted = std::to_string(cardId);
    for (int const id : isAlly ? AllyComvoList : EnemyComvoList) {
        std::string const text = std::to_string(id);
        if (!Marked(text, wanted)) continue;
        // The id lists don't tell which line an id came from, so the line is found again by the id
        // and the mark of its side.
        return FirstVoice(_parsedVoice, [&](std::string_view name) {
            return Marked(name, text) && Marked(name, isAlly ? ALLY_COMVO_VOICE_CHECK : ENEMY_COMVO_VOICE_CHECK);
        });
    }
    return {};
}
// index counts the enhance lines from 0. The && lets it go down on marked lines alone: with index
// 1, the first "_enh" line lowers it to 0 and the second one is returned.
VoiceAndWaitTime VoiceDictionary::GetEnhanceVoice(int index) const {
    return FirstVoice(_parsedVoice,
                      [&](std::string_view name) { return Marked(name, ENHANCE_VOICE_CHECK) && index-- == 0; });
}
// The last digit of skillVoiceIndex chooses the variant; the tens stand for the mechanic, which
// the caller has already turned into the mark. The index must not be negative, as it leads to a
// place in variants.
VoiceAndWaitTime VoiceDictionary::GetMechanicVoice(std::string_view mark, int skillVoiceIndex) const {
    std::vector<VoiceAndWaitTime> lines = _parsedVoice;
    std::erase_if(lines, [&](auto& line) { return !Marked(line.Voice, mark); });
    // A single line serves for all variants, whatever its ending.
    if (lines.size() < 2) return lines.empty() ? VoiceAndWaitTime() : lines[0];
    int const variant = skillVoiceIndex % 10;
    std::string const wanted = std::string(mark) + std::string(variants[variant]);
    auto line = FirstVoice(lines, [&](std::string_view name) { return Marked(name, wanted); });
    // With "_tf" and index 3, "_tfl" is wanted, and "a_tfl_1" becomes "a_tf_1". If no line was
    // found, the empty name stays empty.
    if (variant != PLAY) line.Voice = Replaced(line.Voice, wanted, mark);  // these variants share one sound
    return line;
}
VoiceAndWaitTime VoiceDictionary::GetEarthRiteVoice() const {
    return FirstVoice(_parsedVoice, [](std::string_view name) { return Marked(name, EARTH_RITE_VOICE_CHECK); });
}
VoiceAndWaitTime VoiceDictionary::GetSummonTokenVoice() const {
    return FirstVoice(_parsedVoice, [](std::string_view name) { return name.ends_with(SUMMON_TOKEN_VOICE); });
}
bool VoiceDictionary::Has(std::string_view mark) const {
    return std::ranges::any_of(_parsedVoice, [&](auto& line) { return Marked(line.Voice, mark); });
}
std::vector<std::string> VoiceDictionary::GetAllVoiceList() const {
    std::vector<std::string> names;
    for (auto const& line : _parsedVoice) names.push_back(line.Voice);
    return names;
}

// ---- all lists of a card
VoiceDictionaries::VoiceDictionaries(const quivel::CardParameter& card) {
    // "//" separates the normal form from the evolved one. With nullptr for evolved, whatever
    // follows it is ignored.
    auto const read = [](std::string_view text, VoiceDictionary& normal, VoiceDictionary* evolved) {
        auto const forms = Pieces(text, "//");
        normal = VoiceDictionary(forms[0]);
        if (evolved && forms.size() > 1) *evolved = VoiceDictionary(forms[1]);
    };
    read(card.PlayVoice, playVoices, nullptr);
    read(card.EvoVoice, evoVoices, nullptr);
    read(card.AtkVoice, atkVoices, &evoAtkVoices);
    read(card.DestroyVoice, destroyVoices, &evoDestroyVoices);
    auto const forms = Pieces(card.SkillVoice, "//");
    // Here a comma separates skills, not lines of one list. Each entry becomes its own dictionary,
    // even an empty one, so that the place in the list stays the index for GetSkillVoice.
    auto const readList = [](std::string_view text, std::vector<VoiceDictionary>& list) {
        if (text.empty()) return;
        for (auto const entry : Pieces(text, ",")) list.emplace_back(entry);
    };
    // For "//b,c" the normal list gets the single entry "none", and the evolved list gets b and c.
    readList(forms.size() > 1 && forms[0].empty() ? "none" : forms[0], skillVoices);
    if (forms.size() > 1) readList(forms[1], evoSkillVoices);
    // Must come last, because it searches the lists filled above.
    VoiceId = GetVoiceId();
}
std::string VoiceDictionaries::GetVoiceId() const {
    std::vector<const VoiceDictionary*> all{&playVoices,   &evoVoices,     &atkVoices,
                                            &evoAtkVoices, &destroyVoices, &evoDestroyVoices};
    for (auto const* list : {&skillVoices, &evoSkillVoices})
        for (auto const& voices : *list) all.push_back(&voices);
    // The first name other than "none" decides, and its part before the first bar is the id:
    // "123_2" gives "123". A list with nothing but "none" is passed over.
    for (auto const* voices : all) {
        auto const names = voices->GetAllVoiceList();
        if (names.empty() || names[0].empty()) continue;
        auto const at = std::ranges::find_if(names, [](auto& name) { return name != "none"; });
        if (at != names.end()) return at->substr(0, at->find('_'));
    }
    return {};
}
// Names the play lines with one entry per sound. Of the mechanic lines, "a_tfp" is kept, "a_tfl"
// becomes "a_tf" as in GetMechanicVoice, and "a_tfs" or "a_tfkl" is left out because it would lead
// to that same sound.
std::vector<std::string> VoiceDictionaries::GetNormalPlayVoices() const {
    std::vector<std::string> kept;
    for (auto const& name : playVoices.GetAllVoiceList()) {
        std::string_view const marks[] = {TROUPE_FLARE_VOICE_CHECK, AERO_LANCE_VOICE_CHECK,
                                          SUPER_AERO_LANCE_VOICE_CHECK};
        // Returns the mark that is directly followed by this variant letter, or an empty view.
        auto const with = [&](char variant) {
            auto const at = std::ranges::find_if(
                marks, [&](std::string_view mark) { return Marked(name, std::string(mark) + variant); });
            return at == std::end(marks) ? std::string_view() : *at;
        };
        if (std::ranges::none_of(marks, [&](std::string_view mark) { return Marked(name, mark); }) ||
            !with('p').empty())
            kept.push_back(name);
        else if (auto const mark = with('l'); !mark.empty())
            kept.push_back(Replaced(name, std::string(mark) + 'l', mark));
    }
    return kept;
}

// ---- which line is spoken now
// Picks a random line without using the battle's random generator.
static std::optional<int> AnyOf(const std::vector<int>& ids, auto&& isThere) {
    std::vector<int> found;
    std::ranges::copy_if(ids, std::back_inserter(found), isThere);
    if (found.empty()) return {};
    return found[std::size_t(engine::RandomRange(0, int(found.size())))];
}
// Returns 0 if no mechanic is active. Otherwise the last digit is 1 or 2 for a played card and 5
// or 6 for one put into play, the higher one being short. The tens name the mechanic: a short
// Super Aero Lance line for a card put into play is 20 + 6 = 26, and 6 is "dks" in variants.
int ReadOnlyVoiceInfo::GetPowerVoiceIndex(const BattleCardBase& card, bool isPlayed, bool isShort) {
    if (card.IsCantActivateFanfare()) return 0;
    int const turn = card.Self().Turn, line = (isPlayed ? 1 : 5) + isShort;
    if (card.HasTroupeFlare() && turn >= card.TroupeFlareCount()) return line;
    if (card.HasSuperAeroLance() && turn >= card.SuperAeroLanceCount()) return 20 + line;
    return card.HasAeroLance() && turn >= card.AeroLanceCount() ? 10 + line : 0;
}
// Tries the most special reason first: an active mechanic, an enhanced cost, a partner in play, an
// opposing card in play, and then the normal line.
VoiceAndWaitTime ReadOnlyVoiceInfo::GetPlayVoice(const BattleCardBase& card, int skillVoiceIndex) const {
    auto const& lines = _voiceDictionaries.playVoices;
    struct Mechanic {
        int first;
        std::string_view mark;
    };
    // Each mechanic owns the nine numbers after its first: 26 lies between 20 and 30 and means
    // Super Aero Lance. 0 belongs to none of them.
    for (auto const& [first, mark] :
         {Mechanic{0, TROUPE_FLARE_VOICE_CHECK}, {20, SUPER_AERO_LANCE_VOICE_CHECK}, {10, AERO_LANCE_VOICE_CHECK}})
        if (skillVoiceIndex > first && skillVoiceIndex < first + 10 && lines.Has(mark))
            return lines.GetMechanicVoice(mark, skillVoiceIndex);
    if (card.ExecutedFixedUseCostIndex != -1 && lines.Has(ENHANCE_VOICE_CHECK))
        return lines.GetEnhanceVoice(card.ExecutedFixedUseCostIndex);
    for (bool isAlly : {true, false}) {
        auto const row = (isAlly ? card.Self() : card.Opponent()).InPlayCards();
        auto const id = AnyOf(isAlly ? lines.AllyComvoList : lines.EnemyComvoList, [&](int wanted) {
            // The card itself doesn't count as its own partner, but another copy of it does.
            for (auto& other : row)
                if (&other != &card && other.BaseCardId() == wanted) return true;
            return false;
        });
        if (auto line = id ? lines.GetComboVoice(*id, isAlly) : VoiceAndWaitTime(); !line.Voice.empty()) return line;
    }
    return lines.GetNormalVoice();
}
// An evolved card without an attack line of its own uses the normal one.
VoiceAndWaitTime ReadOnlyVoiceInfo::GetAttackVoice(bool isEvolution) const {
    auto evolved = isEvolution ? _voiceDictionaries.evoAtkVoices.GetNormalVoice() : VoiceAndWaitTime();
    return evolved.Voice.empty() ? _voiceDictionaries.atkVoices.GetNormalVoice() : evolved;
}
VoiceAndWaitTime ReadOnlyVoiceInfo::GetDestroyVoice(bool isEvolution, bool isExecutedWhiteRitual,
                                                    int destroyCardId) const {
    auto const &normal = _voiceDictionaries.destroyVoices, &evolved = _voiceDictionaries.evoDestroyVoices;
    std::vector<VoiceAndWaitTime> lines;  // the first one that isn't empty is used
    if (std::ranges::find(normal.EnemyComvoList, destroyCardId) != normal.EnemyComvoList.end())
        lines.push_back(normal.GetComboVoice(destroyCardId, false));
    // For an evolved card, the earth rite line of the normal form comes before the plain evolved
    // line, because both forms are tried here first.
    for (auto const* form : {&evolved, &normal})
        if (isExecutedWhiteRitual && (isEvolution || form == &normal)) lines.push_back(form->GetEarthRiteVoice());
    if (isEvolution) lines.push_back(evolved.GetNormalVoice());
    lines.push_back(normal.GetNormalVoice());
    auto const at = std::ranges::find_if(lines, [](auto& line) { return !line.Voice.empty(); });
    return at == lines.end() ? VoiceAndWaitTime() : *at;
}
std::string ReadOnlyVoiceInfo::GetSkillVoice(bool isEvolution, int skillIndex) const {
    auto const& list = isEvolution ? _voiceDictionaries.evoSkillVoices : _voiceDictionaries.skillVoices;
    // The cast turns a negative index into a huge number, so one comparison refuses both ends.
    // Unlike attacks, an evolved card doesn't fall back to the normal list.
    return unsigned(skillIndex) < list.size() ? list[std::size_t(skillIndex)].GetNormalVoice().Voice : "";
}

// A card's texts are parsed on the first request and kept. If no parameters are found, empty lists
// are stored, and later requests for that id get them too.
const ReadOnlyVoiceInfo& CardVoiceInfoCache::GetCardVoiceInfoForBattle(int cardId) {
    if (auto const known = _voiceInfoDic.find(cardId); known != _voiceInfoDic.end()) return known->second;
    auto const master = quivel::CardMaster::GetInstanceForBattle();
    auto const* card = master ? master->GetCardParameterFromId(cardId) : nullptr;
    return _voiceInfoDic.emplace(cardId, ReadOnlyVoiceInfo(card ? VoiceDictionaries(*card) : VoiceDictionaries()))
        .first->second;
}
}  // namespace battle
