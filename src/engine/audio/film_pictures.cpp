#include "film_pictures.h"

#include <vpx/vp8dx.h>
#include <vpx/vpx_decoder.h>

#include <algorithm>
#include <cstring>
#include <stdexcept>

namespace engine {
struct FilmPictures::Decoder {
    vpx_codec_ctx_t context{};
    const vpx_image_t* image = nullptr;  // belongs to the library, valid until it decodes again
    explicit Decoder(vpx_codec_iface_t* codec) {
        if (vpx_codec_dec_init(&context, codec, nullptr, 0) != VPX_CODEC_OK)
            throw std::runtime_error("the decoder for films can't be started");
    }
    ~Decoder() { vpx_codec_destroy(&context); }
};

namespace {
constexpr std::size_t fileHead = 32, frameHead = 12;
constexpr int largestSide = 4096;

std::uint32_t NumberAt(const std::string& bytes, std::size_t at, int size) {
    std::uint32_t number = 0;
    for (int i = 0; i < size; ++i) number |= std::uint32_t(std::uint8_t(bytes[at + std::size_t(i)])) << (8 * i);
    return number;
}

// Converts 16 pixels at a time, in loops that the compiler can vectorise.
constexpr int block = 16;
struct Tints {  // the colour's part of red, green and blue, in 256ths, for two pixels in each of two rows
    int red[block], green[block], blue[block];
    Tints(const std::uint8_t* us, const std::uint8_t* vs, int count) {
        std::uint8_t u[block / 2], v[block / 2];
        std::memcpy(u, us, std::size_t(count));
        std::memcpy(v, vs, std::size_t(count));
        for (int i = 0; i < block; ++i) {
            int const a = u[i / 2] - 128, b = v[i / 2] - 128;
            red[i] = 409 * b, green[i] = -100 * a - 208 * b, blue[i] = 516 * a;
        }
    }
};
std::uint32_t Level(int value) { return std::uint32_t(std::min(std::max(value >> 8, 0), 255)); }
void Write(std::uint8_t* to, const std::uint8_t* from, const Tints& tints, int count) {
    std::uint8_t light[block];
    std::uint32_t colors[block];
    std::memcpy(light, from, std::size_t(count));
    for (int i = 0; i < block; ++i) {
        int const y = 298 * (light[i] - 16) + 128;
        colors[i] =
            Level(y + tints.red[i]) | Level(y + tints.green[i]) << 8 | Level(y + tints.blue[i]) << 16 | 0xff000000u;
    }
    std::memcpy(to, colors, std::size_t(count) * 4);
}
}  // namespace

FilmPictures::FilmPictures(std::string ivf) : bytes_(std::move(ivf)) {
    if (bytes_.size() < fileHead || !bytes_.starts_with("DKIF")) throw std::runtime_error("these are no pictures");
    width_ = int(NumberAt(bytes_, 12, 2)), height_ = int(NumberAt(bytes_, 14, 2));
    if (width_ <= 0 || height_ <= 0 || width_ > largestSide || height_ > largestSide)
        throw std::runtime_error("pictures without a size");
    for (std::size_t at = std::max<std::size_t>(NumberAt(bytes_, 6, 2), fileHead); at + frameHead <= bytes_.size();) {
        std::size_t const size = NumberAt(bytes_, at, 4);
        at += frameHead;
        if (size > bytes_.size() - at) throw std::runtime_error("the last pictures are missing");
        frames_.push_back({at, size});
        at += size;
    }
    Begin();
}
FilmPictures::~FilmPictures() = default;

void FilmPictures::Begin() {
    auto const kind = std::string_view(bytes_).substr(8, 4);
    if (kind != "VP80" && kind != "VP90") throw std::runtime_error("pictures of an unknown kind");
    decoder_ = std::make_unique<Decoder>(kind == "VP80" ? vpx_codec_vp8_dx() : vpx_codec_vp9_dx());
    at_ = -1;
}

void FilmPictures::GoTo(int frame, int most) {
    if (frame < at_) Begin();
    for (int const last = std::min({frame, at_ + std::max(most, 1), Count() - 1}); at_ < last;) {
        auto const& [from, size] = frames_[std::size_t(++at_)];
        auto const* data = reinterpret_cast<const std::uint8_t*>(bytes_.data()) + from;
        if (vpx_codec_decode(&decoder_->context, data, unsigned(size), nullptr, 0) != VPX_CODEC_OK)
            throw std::runtime_error("picture " + std::to_string(at_) + " is damaged");
        vpx_codec_iter_t next = nullptr;
        if (auto const* image = vpx_codec_get_frame(&decoder_->context, &next))
            decoder_->image = image;
        else
            decoder_->image = nullptr;
    }
}

std::vector<std::uint8_t> FilmPictures::Pixels() const {
    std::vector<std::uint8_t> pixels(std::size_t(width_) * std::size_t(height_) * 4);
    auto const* image = decoder_->image;
    if (!image || image->fmt != VPX_IMG_FMT_I420 || int(image->d_w) != width_ || int(image->d_h) != height_)
        throw std::runtime_error("a picture of another kind or size");
    auto const rowOf = [&](int plane, int y) {
        return image->planes[plane] + std::ptrdiff_t(y) * image->stride[plane];
    };
    for (int y = 0; y < height_; y += 2)
        for (int x = 0; x < width_; x += block) {
            int const count = std::min(block, width_ - x);
            Tints const tints(rowOf(VPX_PLANE_U, y / 2) + x / 2, rowOf(VPX_PLANE_V, y / 2) + x / 2, (count + 1) / 2);
            for (int row = y; row < std::min(y + 2, height_); ++row)
                Write(&pixels[(std::size_t(row) * std::size_t(width_) + std::size_t(x)) * 4],
                      rowOf(VPX_PLANE_Y, row) + x, tints, count);
        }
    return pixels;
}
}  // namespace engine
