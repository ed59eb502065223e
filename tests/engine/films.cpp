#include <gtest/gtest.h>
#include <unistd.h>
#include <vpx/vp8cx.h>
#include <vpx/vpx_encoder.h>

#include <filesystem>

#include "engine/assets/asset.h"
#include "engine/audio/movie.h"
#include "engine/core/files.h"
#include "engine/core/log.h"
#include "engine/core/world.h"
#include "packed_file.h"

namespace engine {
namespace {
constexpr int side = 32, pictures = 30;

void AddNumber(std::string& to, std::uint64_t number, int size) {
    for (int i = 0; i < size; ++i) to += char(number >> (8 * i));
}
// Encodes gray pictures, each a little brighter than the previous one.
std::string EncodePictures() {
    std::string ivf = "DKIF";
    for (auto [number, size] : {std::pair{0, 2}, {32, 2}}) AddNumber(ivf, std::uint64_t(number), size);
    ivf += "VP80";
    for (auto [number, size] : {std::pair{side, 2}, {side, 2}, {pictures, 4}, {1, 4}, {pictures, 4}, {0, 4}})
        AddNumber(ivf, std::uint64_t(number), size);
    vpx_codec_enc_cfg_t settings;
    vpx_codec_enc_config_default(vpx_codec_vp8_cx(), &settings, 0);
    settings.g_w = settings.g_h = side;
    settings.g_lag_in_frames = 0;
    settings.rc_target_bitrate = 2000;
    vpx_codec_ctx_t encoder{};
    EXPECT_EQ(vpx_codec_enc_init(&encoder, vpx_codec_vp8_cx(), &settings, 0), VPX_CODEC_OK);
    auto* image = vpx_img_alloc(nullptr, VPX_IMG_FMT_I420, side, side, 1);
    for (int i = 0; i < pictures; ++i) {
        for (int plane = 0; plane < 3; ++plane)
            std::fill_n(image->planes[plane], image->stride[plane] * (plane ? side / 2 : side),
                        std::uint8_t(plane ? 128 : 20 + i * 7));
        vpx_codec_encode(&encoder, image, i, 1, 0, VPX_DL_REALTIME);
        vpx_codec_iter_t next = nullptr;
        while (auto const* packet = vpx_codec_get_cx_data(&encoder, &next)) {
            AddNumber(ivf, packet->data.frame.sz, 4);
            AddNumber(ivf, std::uint64_t(i), 8);
            ivf.append(static_cast<const char*>(packet->data.frame.buf), packet->data.frame.sz);
        }
    }
    vpx_img_free(image);
    vpx_codec_destroy(&encoder);
    return ivf;
}

struct Films : testing::Test {
    std::filesystem::path folder = std::filesystem::temp_directory_path() / ("films" + std::to_string(getpid()));
    LogSink sink = SetLogSink([](auto, auto) {});
    World world;
    Movie& movie = GameObject::Create("movie").AddComponent<Movie>();
    ~Films() override {
        SetLogSink(sink);
        std::filesystem::remove_all(folder);
    }
    void Open(const std::string& pictureFile, const std::string& sound = {}) {
        std::string const info = R"({"framerateN": 30000, "totalFrames": 30})";
        std::string index, blobs;
        for (auto& [name, blob] : {std::pair{"movie", info}, {"pictures", pictureFile}, {"sound", sound}}) {
            if (blob.empty()) continue;
            index += (index.empty() ? "" : ",") + (R"({"path":")" + std::string(name)) +
                     R"(","kind":"film","offset":)" + std::to_string(blobs.size()) + R"(,"size":)" +
                     std::to_string(blob.size()) + "}";
            blobs += blob;
        }
        ReplaceFile(folder / "a.usm", Pack(R"({"entries":[)" + index + "]}", blobs));
        movie.SetFile(folder / "a.usm");
        movie.Play();
    }
    // Plays the film to its end. Returns the brightness of each new picture.
    std::vector<int> Watch() {
        std::vector<int> seen;
        unsigned version = 0;
        for (int i = 0;
             i < 200 && movie.GetStatus() != Movie::Status::PlayEnd && movie.GetStatus() != Movie::Status::Error; ++i) {
            world.Step(1 / 60.0f);
            auto const frame = movie.Frame();
            if (frame && std::exchange(version, frame->version) != frame->version)
                seen.push_back(frame->pixels.at(side * side * 2));
        }
        return seen;
    }
};
}  // namespace

TEST_F(Films, ShowEachPictureOnceAndInOrder) {
    std::string const sound = ReadFile(SOURCE_DIR "/content/sounds/se_button.ogg").value();  // shorter than the film
    for (auto& heard : {std::string(), sound}) {
        Open(EncodePictures(), heard);
        auto const seen = Watch();
        EXPECT_EQ(movie.GetStatus(), Movie::Status::PlayEnd);
        EXPECT_NEAR(double(movie.GetTime()), 1e6, 1);
        ASSERT_GE(seen.size(), pictures - 2u);
        EXPECT_LT(seen.front(), 12);
        EXPECT_GT(seen.back(), 230);
        for (std::size_t i = 1; i < seen.size(); ++i) EXPECT_GT(seen[i], seen[i - 1]) << i;
    }
}

TEST_F(Films, CatchUpWithTheirTime) {
    movie.maxFrameDrop = 10;
    Open(EncodePictures());
    for (int i = 0; i < 3; ++i) world.Step(0);
    world.Step(0.3f);
    EXPECT_NEAR(movie.Frame()->pixels[0], (4 + 9 * 7) * 255 / 219, 6);
    movie.Stop();
    movie.SetSeekPosition(2);
    movie.Play();
    for (int i = 0; i < 3; ++i) world.Step(0);
    EXPECT_NEAR(movie.Frame()->pixels[0], (4 + 2 * 7) * 255 / 219, 6);
}

TEST_F(Films, BrokenOnesEndWithAnError) {
    std::string const whole = EncodePictures();
    std::string damaged = whole;
    for (std::size_t i = whole.size() / 2; i < whole.size(); ++i)
        if (i % 3) damaged[i] = char(i * 37);
    for (auto& pictureFile : {std::string("nothing"), whole.substr(0, whole.size() - 9), damaged}) {
        Open(pictureFile);
        Watch();
        EXPECT_EQ(movie.GetStatus(), Movie::Status::Error);
    }
    movie.SetFile(folder / "none.usm");
    movie.Play();
    Watch();
    EXPECT_EQ(movie.GetStatus(), Movie::Status::Error);
}
}  // namespace engine
