// Takes in the body of an answer: bounded, hashed, into memory or beside the file that it will replace.
#pragma once
#include <memory>

#include "http.h"

namespace engine {
class HttpBody {
public:
    explicit HttpBody(const HttpRequest&);
    ~HttpBody();  // what did not get its place is removed
    HttpBody(const HttpBody&) = delete;

    bool Take(std::string_view bytes);  // false: no more of it, see Error()
    HttpError Finish(HttpAnswer&);      // checks the hash and puts the file in its place
    HttpError Error() const { return error_; }
    const std::string& ErrorText() const { return errorText_; }

private:
    bool Fail(HttpError, std::string text);
    void FailToWrite(std::string_view doing);
    const HttpRequest& request_;
    struct Hash;
    std::unique_ptr<Hash> hash_;
    std::string body_, part_;
    int handle_ = -1;
    std::int64_t size_ = 0;
    HttpError error_ = HttpError::None;
    std::string errorText_;
};
}  // namespace engine
