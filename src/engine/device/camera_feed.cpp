/*
 * Supplies pictures either from a video device or from a picture file, behind the same Take call.
 * The video device is read by a thread of its own, which converts each picture and puts it in a
 * single place under a lock; a newer picture replaces one that nobody took. The file's picture is
 * handed out once. Opening either returns null on failure.
 */
#include "camera_feed.h"

#include <fcntl.h>
#include <libv4l2.h>
#include <linux/videodev2.h>
#include <poll.h>

#include <atomic>
#include <cerrno>
#include <cstring>
#include <mutex>
#include <thread>
#include <utility>

#include "engine/assets/photo.h"
#include "engine/core/files.h"
#include "engine/core/log.h"

namespace engine {
namespace {
// Reads pictures on its own thread and keeps only the latest one. To test it without a camera, preload a library that
// answers syscall, mmap and poll for /dev/video0.
class SystemCamera : public CameraFeed {
public:
    SystemCamera(int device, int width, int height)
        : device_(device), width_(width), height_(height), thread_([this] { Film(); }) {}
    ~SystemCamera() override {
        // The order matters: the thread must have ended before the device is closed, or it could
        // read from a closed descriptor.
        isOver_ = true;
        thread_.join();
        v4l2_close(device_);
    }
    bool Take(Image& latest) override {
        std::lock_guard const lock(guard_);
        if (!isNew_) return false;
        isNew_ = false;
        // Swapping avoids copying pixels under the lock. The caller's old picture stays here until
        // the next one replaces it.
        std::swap(latest, latest_);
        return true;
    }

private:
    void Film() {
        std::vector<std::uint8_t> raw(std::size_t(width_) * std::size_t(height_) * 3);
        while (!isOver_) {
            pollfd ready{device_, POLLIN, 0};
            // Waits at most 100 ms, so that the loop soon notices isOver_ when no pictures come.
            if (poll(&ready, 1, 100) <= 0) continue;
            auto const got = v4l2_read(device_, raw.data(), raw.size());
            if (got < 0 && (errno == EAGAIN || errno == EINTR)) continue;
            // Ends the thread. Take can still hand out the last picture, then returns false.
            if (got < 0) return LogWarning("the camera has stopped: " + std::string(std::strerror(errno)));
            // Less than a full picture is dropped.
            if (std::size_t(got) < raw.size()) continue;
            // Adds an alpha byte to each pixel, already set to 255: 640 by 480 pixels grow from
            // 921600 to 1228800 bytes. This happens before locking, so Take waits only for the
            // move.
            Image image{width_, height_, std::vector<std::uint8_t>(raw.size() / 3 * 4, 255)};
            for (std::size_t i = 0; i < raw.size() / 3; ++i)
                std::copy_n(raw.begin() + std::ptrdiff_t(i * 3), 3, image.pixels.begin() + std::ptrdiff_t(i * 4));
            std::lock_guard const lock(guard_);
            latest_ = std::move(image);
            isNew_ = true;
        }
    }
    int device_, width_, height_;
    std::mutex guard_;
    Image latest_;
    bool isNew_ = false;
    std::atomic<bool> isOver_ = false;
    // Must stay the last member: members are initialized in this order, and the thread uses the
    // others at once.
    std::thread thread_;
};

class PhotoFeed : public CameraFeed {
public:
    explicit PhotoFeed(Image photo) : photo_(std::move(photo)) {}
    bool Take(Image& latest) override {
        if (std::exchange(isTaken_, true)) return false;
        latest = photo_;
        return true;
    }

private:
    Image photo_;
    bool isTaken_ = false;
};
}  // namespace

std::unique_ptr<CameraFeed> OpenSystemCamera(int width, int height) {
    for (int number = 0; number < 8; ++number) {  // some devices don't provide pictures
        auto const path = "/dev/video" + std::to_string(number);
        // Without O_NONBLOCK, a read could block and hold up the destructor, which waits for the
        // thread.
        int const device = v4l2_open(path.c_str(), O_RDWR | O_NONBLOCK);
        if (device < 0) continue;
        v4l2_format format{};
        format.type = V4L2_BUF_TYPE_VIDEO_CAPTURE;
        format.fmt.pix.width = unsigned(width), format.fmt.pix.height = unsigned(height);
        format.fmt.pix.pixelformat = V4L2_PIX_FMT_RGB24;
        format.fmt.pix.field = V4L2_FIELD_ANY;
        v4l2_capability can{};
        // The driver may change the requested format, so the pixel format is checked afterwards
        // and the size is taken from its answer. device_caps describes this node alone, while
        // capabilities covers the whole hardware.
        bool const isCamera =
            v4l2_ioctl(device, VIDIOC_QUERYCAP, &can) == 0 && (can.device_caps & V4L2_CAP_VIDEO_CAPTURE) != 0 &&
            v4l2_ioctl(device, VIDIOC_S_FMT, &format) == 0 && format.fmt.pix.pixelformat == V4L2_PIX_FMT_RGB24;
        if (isCamera)
            return std::make_unique<SystemCamera>(device, int(format.fmt.pix.width), int(format.fmt.pix.height));
        v4l2_close(device);
    }
    return nullptr;
}
std::unique_ptr<CameraFeed> ShowPhoto(const std::string& file) {
    auto const bytes = ReadFile(file);
    if (!bytes) return LogWarning("there is no picture " + file), nullptr;
    try {
        return std::make_unique<PhotoFeed>(ReadPhoto(*bytes));
    } catch (const std::exception& fault) {
        LogWarning(file + " can't be shown to the camera: " + fault.what());
        return nullptr;
    }
}
}  // namespace engine
