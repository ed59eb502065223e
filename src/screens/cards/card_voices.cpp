/*
 * Gathers the voice lines of a card for its two sides and plays one per request, moving on when
 * the same card and side are asked for again. CardVoiceData turns the card's voices and skill
 * options into two filtered lists and the names of the files needed. CardVoiceManager keeps one
 * list with an index. For another card it unloads files no longer needed, requests the missing
 * ones and plays once all have reported back. The base list must be built before the evolved one,
 * which is compared with it and reuses the split voices saved on the way.
 */
#include "screens/cards/card_voices.h"

#include <algorithm>
#include <cstdlib>

#include "game/game_mgr.h"
#include "game/sound/sound_mgr.h"
#include "masterdata/cards/card_master.h"
#include "masterdata/master.h"

namespace quivel {
using Texts = std::vector<std::string>;
// Added only when the sound manager is called. The lists and Sheets hold names without it, so they
// can be compared directly.
static const std::string VOICE_DATA_PREFIX = "vo_";

static bool Holds(const Texts& lines, const std::string& line) { return std::ranges::find(lines, line) != lines.end(); }
static void AddAll(Texts& to, const Texts& more) { to.insert(to.end(), more.begin(), more.end()); }
// Moves at to just behind the marker, so a repeated call finds the next one, or to npos if there
// is none. Without a closing character the rest of the text is returned.
static std::string Between(std::string_view text, std::string_view from, char to, std::size_t& at) {
    at = text.find(from, at);
    if (at == text.npos) return {};
    at += from.size();
    return std::string(text.substr(at, text.find(to, at) - at));
}

// The pointer known selects the mode. When null, "a|b" adds "a" and its voice is saved; otherwise
// the saved voices are read again first, "a|b" adds "b", and plain lines found in known are left
// out. A line with two bars adds nothing in either mode.
void CardVoiceData::AddVoiceList(Texts& to, std::vector<battle::VoiceDictionary> voices, const Texts* known) {
    if (known) voices.insert(voices.begin(), _splitVoiceList.begin(), _splitVoiceList.end());
    for (auto const& voice : voices) {
        bool hasChoice = false;
        for (auto const& line : voice.GetAllVoiceList()) {
            if (line.find("none") != line.npos || Holds(to, line)) continue;
            auto const bar = line.find('|');
            if (bar == line.npos) {
                if (!known || !Holds(*known, line)) to.push_back(line);
                continue;
            }
            hasChoice = true;
            if (line.find('|', bar + 1) == line.npos) to.push_back(known ? line.substr(bar + 1) : line.substr(0, bar));
        }
        if (hasChoice && !known) _splitVoiceList.push_back(voice);
    }
}

CardVoiceData::CardVoiceData(const CardParameter& card) {
    battle::VoiceDictionaries const voices(card);
    if (auto const sheet = voices.GetVoiceId(); !sheet.empty()) Sheets.push_back(sheet);
    Texts base = voices.GetNormalPlayVoices();
    AddAll(base, voices.atkVoices.GetAllVoiceList());
    AddAll(base, voices.destroyVoices.GetAllVoiceList());
    AddVoiceList(base, voices.skillVoices, nullptr);

    // Adds the lines of effects that the card gives to others, and those of its cheaper forms, whose ids begin with 80.
    std::string_view const option = card.SkillOption;
    std::size_t at = 0;
    auto const given = Between(option, "(voice:", ')', at);
    bool const isForEvolved = option.find("is_evolve=true") != option.npos;
    if (Texts const own = base; !given.empty() && !isForEvolved)
        AddVoiceList(base, {battle::VoiceDictionary(given)}, &own);
    auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    // The search for the voice has moved at, so this one starts again from 0. Without a master the
    // loop doesn't run at all.
    for (at = 0; master;) {
        auto const id = Between(option, "card_id=80", ',', at);
        if (at == option.npos) break;
        // The marker swallows the leading 80, so it is put back: "card_id=80123," gives "123" and
        // then 80123. An unknown id is skipped, and the loop still advances because at is already
        // behind its marker.
        auto const* form = master->GetCardParameterFromId(std::atoi(("80" + id).c_str()));
        if (!form) continue;
        battle::VoiceDictionaries const its(*form);
        AddAll(base, its.playVoices.GetAllVoiceList());
        if (auto const sheet = its.GetVoiceId(); !sheet.empty() && !Holds(Sheets, sheet)) Sheets.push_back(sheet);
    }

    Texts evolved = voices.evoVoices.GetAllVoiceList();
    AddAll(evolved, voices.evoAtkVoices.GetAllVoiceList());
    AddAll(evolved, voices.evoDestroyVoices.GetAllVoiceList());
    AddVoiceList(evolved, voices.evoSkillVoices, &base);
    if (Texts const own = evolved; !given.empty() && isForEvolved)
        AddVoiceList(evolved, {battle::VoiceDictionary(given)}, &own);

    Texts const* ignored = Master::Current() ? &Master::Current()->CardDetailVoiceIgnoreList : nullptr;
    // Lines added by AddAll haven't been checked for "none" yet, and a split such as "|b" leaves
    // an empty first half. The lists are moved out, so this must come after the evolved lines were
    // compared with base.
    auto const heard = [&](Texts& lines) {
        std::erase_if(lines, [&](const std::string& line) {
            return line.empty() || line.find("none") != line.npos || (ignored && Holds(*ignored, line));
        });
        return std::move(lines);
    };
    _voiceListBeforeEvo = heard(base);
    _voiceListAfterEvo = heard(evolved);
}

void CardVoiceManager::SequentiallyPlay(const CardParameter& card, bool isPlayEvoVoice) {
    if (card.CardId == _cardId) {
        if (isPlayEvoVoice == _isPlayEvoVoice) {
            // Three lines play as 0, 1, 2, 0. The test for an empty list avoids a division by
            // zero.
            _playIndex = _playVoiceList.empty() ? 0 : (_playIndex + 1) % _playVoiceList.size();
        } else {
            // Lines returns a reference into this temporary object, so the list must be copied
            // within the same statement.
            _playVoiceList = CardVoiceData(card).Lines(isPlayEvoVoice);
            _playIndex = 0;
        }
        _isPlayEvoVoice = isPlayEvoVoice;
        Stop();
        return Play();
    }
    CardVoiceData const data(card);
    _cardId = card.CardId;
    _isPlayEvoVoice = isPlayEvoVoice;
    _playVoiceList = data.Lines(isPlayEvoVoice);
    _playIndex = 0;
    Stop();
    auto& sound = GameMgr::GetIns()->GetSoundMgr();
    // Files that both cards use stay loaded. This needs the old list, which is replaced only after
    // the loads are requested.
    for (auto const& sheet : _loadedVoiceIdList)
        if (!Holds(data.Sheets, sheet)) sound.UnloadVoice(VOICE_DATA_PREFIX + sheet);
    int const show = ++*shows_;
    // Starts at 1 for this method itself, so a load that finishes at once can't start the voice
    // early. With two new files it rises to 3, and two loads and the final call bring it to 0.
    // With none, the final call plays immediately.
    auto const open = std::make_shared<int>(1);
    // The weak pointer is checked before this is used: once the manager is gone, lock gives null.
    // A different number means that another card was shown or everything was unloaded.
    auto const loaded = [this, show, shows = std::weak_ptr<int>(shows_), open] {
        if (auto const now = shows.lock(); --*open == 0 && now && *now == show) Play();
    };
    for (auto const& sheet : data.Sheets) {
        if (Holds(_loadedVoiceIdList, sheet)) continue;
        ++*open;
        sound.LoadVoice(VOICE_DATA_PREFIX + sheet, loaded);
    }
    _loadedVoiceIdList = data.Sheets;
    loaded();
}
void CardVoiceManager::Play() {
    if (_playIndex < _playVoiceList.size())
        GameMgr::GetIns()->GetSoundMgr().PlayVoiceScenario(VOICE_DATA_PREFIX + _playVoiceList[_playIndex], FadeTime);
}
void CardVoiceManager::Stop() {
    if (auto* game = GameMgr::GetIns()) game->GetSoundMgr().StopVoiceAll(FadeTime);
}
void CardVoiceManager::UnloadAll() {
    // Makes loads that are still under way end without playing.
    ++*shows_;
    if (auto* game = GameMgr::GetIns(); game && !_loadedVoiceIdList.empty())
        for (auto const& sheet : _loadedVoiceIdList) game->GetSoundMgr().UnloadVoice(VOICE_DATA_PREFIX + sheet);
    _loadedVoiceIdList.clear();
}
}  // namespace quivel
