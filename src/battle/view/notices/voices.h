// What a card says, and when: its lines by occasion, as the card master writes them.
//     "flute_1{0.5},flute_2_8_100211010//flute_3"
// Lines are parted by commas, "//" leads to those of the evolved card, a wait in seconds stands in braces. Marks in a
// line's name tell the moment that it is for. Bodies: voices.cpp.
#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "battle/model/vfx_creators.h"

namespace quivel {
struct CardParameter;
}

namespace battle {
class BattleCardBase;

struct VoiceAndWaitTime {
    std::string Voice;  // empty: nothing is said
    float WaitTime = 0;
};

class VoiceDictionary {  // one list of lines
public:
    explicit VoiceDictionary(std::string_view voice = {});
    VoiceAndWaitTime GetNormalVoice() const;
    VoiceAndWaitTime GetComboVoice(int cardId, bool isAlly) const;  // beside a certain card, or against one
    VoiceAndWaitTime GetEnhanceVoice(int index) const;
    // "_tf", "_al", "_sal": mechanics with lines of their own. Their variants are numbered: see skillVoiceIndex.
    VoiceAndWaitTime GetMechanicVoice(std::string_view mark, int skillVoiceIndex) const;
    VoiceAndWaitTime GetEarthRiteVoice() const;
    VoiceAndWaitTime GetSummonTokenVoice() const;
    bool Has(std::string_view mark) const;
    std::vector<std::string> GetAllVoiceList() const;
    std::vector<int> EnemyComvoList, AllyComvoList;  // the cards that combination lines name

private:
    std::vector<VoiceAndWaitTime> _parsedVoice;
};

struct VoiceDictionaries {  // of one card
    VoiceDictionaries() = default;
    explicit VoiceDictionaries(const quivel::CardParameter&);
    std::string GetVoiceId() const;                        // of the file with its lines; empty: it has none
    std::vector<std::string> GetNormalPlayVoices() const;  // one of each kind, to listen to
    std::string VoiceId;
    VoiceDictionary playVoices, evoVoices, atkVoices, evoAtkVoices, destroyVoices, evoDestroyVoices;
    std::vector<VoiceDictionary> skillVoices, evoSkillVoices;  // in the order of its skills
};

class ReadOnlyVoiceInfo : public IReadOnlyVoiceInfo {
public:
    explicit ReadOnlyVoiceInfo(VoiceDictionaries voices) : _voiceDictionaries(std::move(voices)) {}
    // skillVoiceIndex: 1 to 9 of the mechanic "_tf", 11 to 19 of "_al", 21 to 29 of "_sal"; 0: an ordinary play.
    VoiceAndWaitTime GetPlayVoice(const BattleCardBase&, int skillVoiceIndex = 0) const;
    // Cards with a power of later turns have lines of their own once it is in force. 0: an ordinary play.
    static int GetPowerVoiceIndex(const BattleCardBase&, bool isPlayed, bool isShort);
    VoiceAndWaitTime GetSummonTokenVoice() const { return _voiceDictionaries.playVoices.GetSummonTokenVoice(); }
    VoiceAndWaitTime GetEvolutionVoice() const { return _voiceDictionaries.evoVoices.GetNormalVoice(); }
    VoiceAndWaitTime GetAttackVoice(bool isEvolution) const;
    VoiceAndWaitTime GetDestroyVoice(bool isEvolution, bool isExecutedWhiteRitual, int destroyCardId) const;
    std::string GetSkillVoice(bool isEvolution, int skillIndex) const override;
    const std::string& VoiceId() const { return _voiceDictionaries.VoiceId; }

private:
    VoiceDictionaries _voiceDictionaries;
};

class CardVoiceInfoCache {  // of a battle: the lines of a card are read once
public:
    const ReadOnlyVoiceInfo& GetCardVoiceInfoForBattle(int cardId);

private:
    std::map<int, ReadOnlyVoiceInfo> _voiceInfoDic;
};
}  // namespace battle
