// Voice lines of cards, as the card tables list them:
//   "flute_1{0.5},flute_2_8_100211010//flute_3"
// Commas separate lines, and "//" starts the lines of the evolved card. A number in braces is a delay in seconds. Parts
// of a line's name say when it is used.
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
    std::string Voice;  // empty: silence
    float WaitTime = 0;
};

class VoiceDictionary {  // one list of lines
public:
    explicit VoiceDictionary(std::string_view voice = {});
    VoiceAndWaitTime GetNormalVoice() const;
    VoiceAndWaitTime GetComboVoice(int cardId, bool isAlly) const;  // spoken beside a certain card, or against it
    VoiceAndWaitTime GetEnhanceVoice(int index) const;
    // Lines for the mechanics "_tf", "_al" and "_sal". The index selects the variant (see GetPlayVoice).
    VoiceAndWaitTime GetMechanicVoice(std::string_view mark, int skillVoiceIndex) const;
    VoiceAndWaitTime GetEarthRiteVoice() const;
    VoiceAndWaitTime GetSummonTokenVoice() const;
    bool Has(std::string_view mark) const;
    std::vector<std::string> GetAllVoiceList() const;
    std::vector<int> EnemyComvoList, AllyComvoList;  // the cards that combination lines are about

private:
    std::vector<VoiceAndWaitTime> _parsedVoice;
};

struct VoiceDictionaries {  // all lines of one card
    VoiceDictionaries() = default;
    explicit VoiceDictionaries(const quivel::CardParameter&);
    std::string GetVoiceId() const;  // id of the file with the lines; empty: no file
    // one line of each kind, for listening to in the card details
    std::vector<std::string> GetNormalPlayVoices() const;
    std::string VoiceId;
    VoiceDictionary playVoices, evoVoices, atkVoices, evoAtkVoices, destroyVoices, evoDestroyVoices;
    std::vector<VoiceDictionary> skillVoices, evoSkillVoices;  // in the order of the skills
};

class ReadOnlyVoiceInfo : public IReadOnlyVoiceInfo {
public:
    explicit ReadOnlyVoiceInfo(VoiceDictionaries voices) : _voiceDictionaries(std::move(voices)) {}
    // skillVoiceIndex: 0 is an ordinary play, 1 to 9 the mechanic "_tf", 11 to 19 "_al", 21 to 29 "_sal".
    VoiceAndWaitTime GetPlayVoice(const BattleCardBase&, int skillVoiceIndex = 0) const;
    // The index of the line for a power that is only active from a certain turn on. 0: an ordinary play.
    // isPlayed: false if another card has put it into play. isShort: the player skips effects.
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

class CardVoiceInfoCache {  // reads the lines of each card once per battle
public:
    const ReadOnlyVoiceInfo& GetCardVoiceInfoForBattle(int cardId);

private:
    std::map<int, ReadOnlyVoiceInfo> _voiceInfoDic;
};
}  // namespace battle
