// Decodes the pictures of a film (VP8 or VP9 in an IVF file) in order.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace engine {
class FilmPictures {
public:
    explicit FilmPictures(std::string ivf);  // throws std::runtime_error if it can't be decoded
    ~FilmPictures();
    int Width() const { return width_; }
    int Height() const { return height_; }
    int Count() const { return int(frames_.size()); }
    int At() const { return at_; }  // the decoded picture; -1: none yet
    // Decodes up to this picture, but at most `most` pictures. Going back starts again from the first one. Throws
    // std::runtime_error.
    void GoTo(int frame, int most);
    std::vector<std::uint8_t> Pixels() const;  // of the current picture, in the format of textures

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
