// Receives the body of an answer, with a size limit and a hash. Keeps it in memory or in a temporary file.
#pragma once
#include <memory>

#include "http.h"

namespace engine {
class Md5;

class HttpBody {
public:
    explicit HttpBody(const HttpRequest&);
    ~HttpBody();  // deletes an unfinished file
    HttpBody(const HttpBody&) = delete;

    bool Take(std::string_view bytes);  // returns false if it takes no more; see Error()
    HttpError Finish(HttpAnswer&);      // checks the hash and renames the file
    HttpError Error() const { return error_; }
    const std::string& ErrorText() const { return errorText_; }

private:
    bool Fail(HttpError, std::string text);
    void FailToWrite(std::string_view doing);
    const HttpRequest& request_;
    std::unique_ptr<Md5> hash_;
    std::string body_, part_;
    int handle_ = -1;
    std::int64_t size_ = 0;
    HttpError error_ = HttpError::None;
    std::string errorText_;
};
}  // namespace engine
