/*
 * Wraps stb_vorbis's decoder for recordings in memory, which a `Vorbis` owns from `Open` until its
 * destructor closes it.
 */
#include "engine/device/Vorbis.h"

#define STB_VORBIS_NO_STDIO
#define STB_VORBIS_NO_PUSHDATA_API
#include <stb/stb_vorbis.h>

std::unique_ptr<Vorbis> Vorbis::Open(std::string_view bytes) {
  int error = 0;
  const auto* const data = reinterpret_cast<const unsigned char*>(bytes.data());
  stb_vorbis* const decoder = stb_vorbis_open_memory(data, static_cast<int>(bytes.size()), &error, nullptr);
  return decoder ? std::unique_ptr<Vorbis>(new Vorbis(decoder)) : nullptr;
}

// Recordings with more than two channels are read as two, so `Read` and its callers deal with 1 or
// 2 only.
Vorbis::Vorbis(stb_vorbis* decoder)
    : decoder_(decoder),
      channels_(stb_vorbis_get_info(decoder).channels > 1 ? 2 : 1),
      rate_(static_cast<int>(stb_vorbis_get_info(decoder).sample_rate)),
      length_(stb_vorbis_stream_length_in_samples(decoder)) {}

Vorbis::~Vorbis() { stb_vorbis_close(decoder_); }

size_t Vorbis::Read(std::span<int16_t> samples) {
  const int count =
      stb_vorbis_get_samples_short_interleaved(decoder_, channels_, samples.data(), static_cast<int>(samples.size()));
  // The library counts samples of each channel: 512 in stereo are 1024 values written.
  return static_cast<size_t>(count * channels_);
}

void Vorbis::Rewind() { stb_vorbis_seek_start(decoder_); }
