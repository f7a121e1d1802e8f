/*
 * Runs each web request as a blocking curl transfer on a thread of its own and delivers the result
 * from the frame loop. `Get` appends to `requests` and starts the thread, which fills `Body` and
 * `Good` and then raises `Done`; `Advance` takes out what is done and calls the callbacks. Neither
 * locks the list, so both have to be called from the same thread.
 */
#include "engine/device/Http.h"

#include <curl/curl.h>

#include <atomic>
#include <list>
#include <memory>
#include <thread>

#include "engine/scene/Phases.h"

namespace Http {
namespace {

constexpr size_t MostBytes = 1 << 20;

struct Request {
  std::string Url;
  long MostMs;
  Answer OnAnswer;
  std::string Body;
  bool Good = false;
  std::atomic<bool> Done = false;
  std::jthread Worker;  // last, since it uses all the others
};

// Each worker keeps a reference to its request, so this is a list, whose elements don't move when
// others come or go.
std::list<Request> requests;

size_t Receive(const char* bytes, size_t size, size_t count, void* to) {
  std::string& body = *static_cast<std::string*>(to);
  // Taking fewer bytes than curl handed over makes the transfer fail, so a document over the limit
  // is dropped, not cut short.
  if (body.size() + size * count > MostBytes) return 0;
  body.append(bytes, size * count);
  return size * count;
}

// A result other than 0 aborts the transfer, so destroying a request, which stops and joins its
// thread, needn't wait for the time limit.
int Wanted(void* stop, curl_off_t, curl_off_t, curl_off_t, curl_off_t) {
  return static_cast<const std::stop_token*>(stop)->stop_requested();
}

bool Fetch(const Request& request, std::stop_token stop, std::string& body) {
  const std::unique_ptr<CURL, void (*)(CURL*)> curl(curl_easy_init(), curl_easy_cleanup);
  if (!curl) return false;
  const auto set = [&](CURLoption option, auto value) { curl_easy_setopt(curl.get(), option, value); };
  const bool secure = request.Url.starts_with("https:");
  set(CURLOPT_URL, request.Url.c_str());
  set(CURLOPT_PROTOCOLS_STR, "http,https");
  set(CURLOPT_REDIR_PROTOCOLS_STR, secure ? "https" : "http,https");
  set(CURLOPT_FOLLOWLOCATION, 1L);
  set(CURLOPT_MAXREDIRS, 5L);
  set(CURLOPT_TIMEOUT_MS, request.MostMs);
  set(CURLOPT_QUICK_EXIT, 1L);  // a name server that doesn't answer mustn't outlast the time limit
  set(CURLOPT_NOSIGNAL, 1L);
  set(CURLOPT_FAILONERROR, 1L);
  set(CURLOPT_WRITEFUNCTION, Receive);
  set(CURLOPT_WRITEDATA, &body);
  set(CURLOPT_NOPROGRESS, 0L);
  set(CURLOPT_XFERINFOFUNCTION, Wanted);
  set(CURLOPT_XFERINFODATA, &stop);
  return curl_easy_perform(curl.get()) == CURLE_OK;
}

}  // namespace

void Get(std::string_view url, float mostSeconds, Answer answer) {
  static const auto ready = curl_global_init(CURL_GLOBAL_DEFAULT);  // before the first thread needs it
  static_cast<void>(ready);
  Request& request = requests.emplace_back();
  request.Url = url;
  // Curl takes 0 as no limit at all, so 0.0004 seconds, which would be cut to 0, becomes 1
  // millisecond.
  request.MostMs = std::max(1L, static_cast<long>(mostSeconds * 1000));
  request.OnAnswer = std::move(answer);
  request.Worker = std::jthread([&request](std::stop_token stop) {
    request.Good = Fetch(request, std::move(stop), request.Body);
    // This comes last: once `Advance` sees it, `Good` and `Body` are complete.
    request.Done = true;
  });
}

void Advance() {
  std::list<Request> done;  // an answer may ask for the next document
  for (auto at = requests.begin(); at != requests.end();) {
    const auto next = std::next(at);
    if (at->Done) done.splice(done.end(), requests, at);
    at = next;
  }
  for (const Request& request : done) {
    try {
      request.OnAnswer(request.Good ? std::optional(request.Body) : std::nullopt);
    } catch (...) {
      Phases::Report("Http", "answer", std::current_exception());
    }
  }
}

}  // namespace Http
