#include <gtest/gtest.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <chrono>
#include <thread>

#include "engine/device/Device.h"
#include "engine/device/Http.h"

namespace {

// Answers each connection with the next reply; an empty one never comes.
class Server {
 public:
  explicit Server(std::vector<std::string> replies) : listening_(socket(AF_INET, SOCK_STREAM, 0)) {
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof address;
    bind(listening_, reinterpret_cast<sockaddr*>(&address), size);
    getsockname(listening_, reinterpret_cast<sockaddr*>(&address), &size);
    listen(listening_, 4);
    port_ = ntohs(address.sin_port);
    worker_ = std::jthread([this, replies = std::move(replies)] {
      for (const std::string& reply : replies) {
        const int caller = accept(listening_, nullptr, nullptr);
        char request[4096];
        if (caller < 0 || recv(caller, request, sizeof request, 0) <= 0) return;
        if (reply.empty())
          while (recv(caller, request, sizeof request, 0) > 0) continue;
        send(caller, reply.data(), reply.size(), MSG_NOSIGNAL);
        close(caller);
      }
    });
  }
  ~Server() {
    shutdown(listening_, SHUT_RDWR);
    worker_.join();
    close(listening_);
  }
  std::string Url() const { return "http://127.0.0.1:" + std::to_string(port_) + "/version.json"; }

 private:
  int listening_, port_;
  std::jthread worker_;
};

std::string Ok(const std::string& body) {
  return "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body;
}

TEST(Http, AnswersOnceInALaterFrame) {
  const Server server({Ok("{}"), "HTTP/1.1 404 Gone\r\n\r\n", Ok(std::string(2 << 20, 'x')), "",
                       "HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\n\r\n"});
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
    for (int i = 0; i < 300 && !answers; ++i) {
      std::this_thread::sleep_for(std::chrono::milliseconds(10));
      Http::Advance();
    }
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
