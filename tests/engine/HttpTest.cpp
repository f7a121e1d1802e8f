/*
 * Sends requests to a local server with prepared answers and checks that the callback runs once,
 * during Http::Advance and not inside Http::Get. A failed request hands over an empty optional.
 * Links other than web pages must not be opened.
 */
#include <gtest/gtest.h>

#include <chrono>
#include <thread>

#include "engine/device/Device.h"
#include "engine/device/Http.h"
#include "tests/engine/WebServer.h"

namespace {

TEST(Http, AnswersOnceInALaterFrame) {
  // The five answers meet the first five cases in order; the other three addresses never reach the
  // server.
  const WebServer server({WebServer::Ok("{}"), "HTTP/1.1 404 Gone\r\n\r\n", WebServer::Ok(std::string(2 << 20, 'x')),
                          "", "HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\n\r\n"});
  const struct {
    std::string Url;
    std::optional<std::string> Document;
  } cases[] = {{server.Url(), "{}"},          {server.Url(), std::nullopt},
               {server.Url(), std::nullopt},  {server.Url(), std::nullopt},
               {server.Url(), std::nullopt},  {"file:///etc/hostname", std::nullopt},
               {"nonsense://", std::nullopt}, {"", std::nullopt}};
  for (const auto& c : cases) {
    int answers = 0;
    std::optional<std::string> document;
    Http::Get(c.Url, 0.3f, [&](const auto& got) {
      ++answers;
      document = got;
    });
    EXPECT_EQ(answers, 0);
    // Waits up to 300 × 10 ms, ten times the 0.3 seconds allowed to the request.
    for (int i = 0; i < 300 && !answers; ++i) {
      std::this_thread::sleep_for(std::chrono::milliseconds(10));
      Http::Advance();
    }
    // One more round would expose a second answer.
    Http::Advance();
    EXPECT_EQ(answers, 1) << c.Url;
    EXPECT_EQ(document, c.Document) << c.Url;
  }
}

TEST(Device, OpensNothingButWebPages) {
  for (const char* url : {"", "file:///etc/passwd", "market://details?id=1", "https://a b", "http://a\n", "-h"})
    EXPECT_FALSE(Device::OpenLink(url)) << url;
}

}  // namespace
