// Decodes a sound while it plays.
#pragma once
#include <memory>
#include <string>

namespace engine {
class SoundStream {
public:
    explicit SoundStream(std::shared_ptr<const std::string> oggVorbis);  // a sound that can't be decoded is silent
    ~SoundStream();
    void Seek(double seconds);
    // Adds this many stereo frames at this rate to `to`. The volume changes evenly from volumeFrom to volumeTo.
    void AddTo(float* to, int frames, int rate, float volumeFrom, float volumeTo);

private:
    struct Decoder;
    std::unique_ptr<Decoder> decoder_;
};
}  // namespace engine
