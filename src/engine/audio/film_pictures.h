// Decodes the pictures of a film (VP8 or VP9 in an IVF file) one after the other.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace engine {
class FilmPictures {
public:
    explicit FilmPictures(std::string ivf);  // throws std::runtime_error for what can't be decoded
    ~FilmPictures();
    int Width() const { return width_; }
    int Height() const { return height_; }
    int Count() const { return int(frames_.size()); }
    int At() const { return at_; }  // the one that is decoded; -1: none yet
    // Decodes up to this one, but no more than `most` at once; further back it begins anew. Throws likewise.
    void GoTo(int frame, int most);
    std::vector<std::uint8_t> Pixels() const;  // of that one, as textures want them

private:
    struct Decoder;
    struct Frame {
        std::size_t from, size;
    };
    void Begin();
    std::string bytes_;
    std::vector<Frame> frames_;
    int width_ = 0, height_ = 0, at_ = -1;
    std::unique_ptr<Decoder> decoder_;
};
}  // namespace engine
