#include "body.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <filesystem>

#include "md5.h"

namespace engine {
HttpBody::HttpBody(const HttpRequest& request) : request_(request), hash_(std::make_unique<Md5>()) {
    if (request.file.empty()) return;
    static std::atomic<unsigned> count = 0;
    part_ = request.file + ".part" + std::to_string(getpid()) + "-" + std::to_string(count++);
    std::error_code ignored;  // if this fails, opening the file fails, too
    std::filesystem::create_directories(std::filesystem::path(request.file).parent_path(), ignored);
    handle_ = open(part_.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
    if (handle_ < 0) FailToWrite("opening");
}

HttpBody::~HttpBody() {
    if (handle_ >= 0) close(handle_);
    if (!part_.empty()) unlink(part_.c_str());
}

bool HttpBody::Fail(HttpError error, std::string text) {
    if (error_ == HttpError::None) error_ = error, errorText_ = std::move(text);
    return false;
}
void HttpBody::FailToWrite(std::string_view doing) {
    bool const full = errno == ENOSPC || errno == EDQUOT;
    Fail(full ? HttpError::NoSpace : HttpError::CantWrite,
         std::string(doing) + " " + part_ + ": " + std::strerror(errno));
}

bool HttpBody::Take(std::string_view bytes) {
    if (error_ != HttpError::None) return false;
    size_ += std::int64_t(bytes.size());
    if (size_ > request_.mostBytes)
        return Fail(HttpError::TooLarge, "more than " + std::to_string(request_.mostBytes) + " bytes");
    hash_->Take(bytes);
    if (handle_ < 0) return body_.append(bytes), true;
    while (!bytes.empty()) {
        auto const written = write(handle_, bytes.data(), bytes.size());
        if (written < 0 && errno == EINTR) continue;
        if (written <= 0) return FailToWrite("writing"), false;
        bytes.remove_prefix(std::size_t(written));
    }
    return true;
}

HttpError HttpBody::Finish(HttpAnswer& answer) {
    if (error_ != HttpError::None) return error_;
    answer.md5 = hash_->Text();
    answer.size = size_;
    if (!request_.md5.empty() && request_.md5 != answer.md5)
        return Fail(HttpError::WrongHash, "hash " + answer.md5 + " instead of " + request_.md5), error_;
    answer.body = std::move(body_);
    if (handle_ < 0) return error_;
    // Files with a known checksum are checked again when they are opened. So after a power cut, a damaged one is just
    // downloaded again. Flushing each of a thousand files would double the time of a long download.
    bool const flushed = !request_.md5.empty() || fsync(handle_) == 0;
    if (!flushed) FailToWrite("flushing");
    bool const closed = close(std::exchange(handle_, -1)) == 0;
    if (flushed && !closed) FailToWrite("closing");
    if (error_ != HttpError::None) return error_;
    if (rename(part_.c_str(), request_.file.c_str()))
        FailToWrite("placing");
    else
        part_.clear();
    return error_;
}
}  // namespace engine
