/*
 * Shows the line of text that fits the film's current position, and destroys its own object when
 * there is nothing left to show. Install registers a maker that builds the object on the System
 * layer and wraps it for the film code. PlaySubtitles then fills the lines, and Update moves
 * through them.
 */
#include "movie_subtitles.h"

#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "framework/data/csv.h"
#include "framework/data/numbers.h"
#include "framework/media/movie_manager.h"
#include "framework/toolbox.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/ui/ui_host.h"

namespace quivel {
void MovieSubtitles::Install() {
    struct Shown : IMovieSubtitles {
        // Checked before use because Finish destroys the object, while this wrapper can outlive
        // it.
        engine::Ref<MovieSubtitles> subtitles;
        void PlaySubtitles(const std::string& csv) override {
            if (subtitles) subtitles->PlaySubtitles(csv);
        }
        void Finish() override {
            if (subtitles) subtitles->Finish();
        }
    };
    IMovieSubtitles::SetMaker([] {
        auto shown = std::make_unique<Shown>();
        if (auto* ui = UiHost::Find()) {
            auto& layer = ui->GetLayer(UiHost::Layer::System);
            auto& object = engine::MakeTemplate("UI/MovieSubtitles", &layer);
            object.SetLayer(layer.layer, true);
            object.SetActive(true);
            shown->subtitles = object.GetComponent<MovieSubtitles>();
        }
        return shown;
    });
}
void MovieSubtitles::Fields(engine::Binder& b) { b("_labelMovieSubtitles", _labelMovieSubtitles); }

std::vector<MovieSubtitles::SubtitlesData> MovieSubtitles::ParseSubtitlesData(const std::string& subtitlesCSV) {
    std::vector<SubtitlesData> lines;
    CsvTable const rows(subtitlesCSV, true);
    for (CsvRow const row : rows) {
        if (row.size() < 3) throw CsvError("a subtitle without its times");
        lines.push_back({std::string(row[0]), ToNumber(row[1]), ToNumber(row[2])});
    }
    return lines;
}

// The try block covers the whole body, so an invalid table is logged and ends the subtitles
// instead of passing an exception to the film.
void MovieSubtitles::PlaySubtitles(const std::string& subtitlesCSV) try {
    if (!PlayerPrefsWrapper::GetBool(PlayerPrefsWrapper::MOVIE_SUBTITLES)) return Finish();
    lines_ = ParseSubtitlesData(subtitlesCSV);
    isPlaying_ = true;
} catch (const std::exception& fault) {
    engine::LogError(std::string("subtitles of a film: ") + fault.what());
    Finish();
}

void MovieSubtitles::Update() {
    if (!isPlaying_) return;
    int const position = Toolbox::MovieManager ? Toolbox::MovieManager->GetSeekPosition() : 0;
    auto const isPast = [&](int time) { return position > time; };
    // The index moves forward only, so rows must be in order of time. At position 3500 a line from
    // 1000 to 3000 is skipped, and one from 4000 to 6000 becomes current but stays blank until
    // 4001.
    while (now_ < lines_.size() && isPast(lines_[now_].StartPositionTime) && isPast(lines_[now_].EndPositionTime))
        ++now_;
    if (now_ == lines_.size()) return Finish();
    _labelMovieSubtitles->text = isPast(lines_[now_].StartPositionTime) ? lines_[now_].Text : "";
}
}  // namespace quivel
