// What is said in a film, as text below it: for players who have asked for that.
#pragma once
#include <string>
#include <vector>

#include "engine/ui/widget.h"

namespace quivel {
class MovieSubtitles : public engine::Component {
public:
    struct SubtitlesData {
        std::string Text;
        int StartPositionTime = 0, EndPositionTime = 0;  // milliseconds into the film
    };
    static void Install();  // films find them here from now on
    void Fields(engine::Binder&) override;
    void PlaySubtitles(const std::string& subtitlesCSV);  // after a title, a text and its two times a row
    static std::vector<SubtitlesData> ParseSubtitlesData(const std::string& subtitlesCSV);  // throws
    void Finish() { gameObject().Destroy(); }
    void Update() override;

private:
    engine::Ref<engine::Label> _labelMovieSubtitles;
    std::vector<SubtitlesData> lines_;
    std::size_t now_ = 0;
    bool isPlaying_ = false;
};
}  // namespace quivel
