// The voice lines of a card, played one after another. The evolved side has a list of its own.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "battle/view/notices/voices.h"
#include "engine/core/ref.h"

namespace quivel {
struct CardParameter;

struct CardVoiceData {
    explicit CardVoiceData(const CardParameter&);
    const std::vector<std::string>& Lines(bool isEvolved) const {
        return isEvolved ? _voiceListAfterEvo : _voiceListBeforeEvo;
    }
    std::vector<std::string> Sheets;  // files with these lines: the card's own, and those of its cheaper forms

private:
    void AddVoiceList(std::vector<std::string>& to, std::vector<battle::VoiceDictionary>,
                      const std::vector<std::string>* known);
    std::vector<std::string> _voiceListBeforeEvo, _voiceListAfterEvo;
    // In "a|b", the first line is for the card, and the second for its evolved side.
    std::vector<battle::VoiceDictionary> _splitVoiceList;
};

class CardVoiceManager {  // keeps only the files of the last played card
public:
    CardVoiceManager() = default;
    CardVoiceManager(const CardVoiceManager&) {}  // a copy of a screen starts without a card
    ~CardVoiceManager() { UnloadAll(); }
    void SequentiallyPlay(const CardParameter&, bool isPlayEvoVoice);
    void Stop();
    void UnloadAll();

private:
    static constexpr float FadeTime = 0.5f;
    void Play();
    int _cardId = 0;
    bool _isPlayEvoVoice = false;
    std::size_t _playIndex = 0;
    std::vector<std::string> _playVoiceList, _loadedVoiceIdList;
    std::shared_ptr<int> shows_ = std::make_shared<int>(0);  // changes with the card, so that late files play nothing
};
}  // namespace quivel
