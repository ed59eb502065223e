// Subtitles of films, for players who have enabled them.
#pragma once
#include <string>
#include <vector>

#include "engine/ui/widget.h"

namespace quivel {
class MovieSubtitles : public engine::Component {
public:
    struct SubtitlesData {
        std::string Text;
        int StartPositionTime = 0, EndPositionTime = 0;  // milliseconds from the start of the film
    };
    static void Install();  // registers these subtitles for films
    void Fields(engine::Binder&) override;
    void PlaySubtitles(const std::string& subtitlesCSV);  // after the title row, each row has a text and its two times
    // throws if the table is invalid
    static std::vector<SubtitlesData> ParseSubtitlesData(const std::string& subtitlesCSV);
    void Finish() { gameObject().Destroy(); }
    void Update() override;

private:
    engine::Ref<engine::Label> _labelMovieSubtitles;
    std::vector<SubtitlesData> lines_;
    std::size_t now_ = 0;
    bool isPlaying_ = false;
};
}  // namespace quivel
