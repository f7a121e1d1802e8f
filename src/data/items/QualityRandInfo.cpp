/*
 * Draws the quality of produced and found items as 0, 1 or 2, and writes the production chances as
 * text. `ProductRates` serves both the production draw and the text, so the two use the same
 * numbers.
 */
#include "data/items/QualityRandInfo.h"

#include <array>
#include <optional>

#include "core/math/Chance.h"
#include "core/text/STRING.h"
#include "core/text/Texts.h"
#include "data/items/ItemInfo.h"

TABLE(QualityRandInfo);

namespace {

using Rates = std::array<float, 3>;

// Grade 1 has the base columns, and grades 2 to 4 use `UP` 1 to 3, so grade 3 reads `UP[2]`. A
// null row or any other grade gives no rates, which the callers turn into quality 0 or an empty
// text.
std::optional<Rates> ProductRates(const QualityRandInfo* data, int grade) {
  if (!data || grade < 1 || grade > 4) return {};
  if (grade == 1) return Rates{data->BaseRateNormal, data->BaseRateHigh, data->BaseRateHighest};
  const auto& rates = data->UP[grade - 1];
  return Rates{rates.RateNormal, rates.RateHigh, rates.RateHighest};
}

int Draw(const Rates& rates) { return Util::RandRate(std::array{0, 1, 2}, rates); }

}  // namespace

int QUALITY_RAND_INFO::GetProductQuality(const QualityRandInfo* data, int grade) {
  const auto rates = ProductRates(data, grade);
  return rates ? Draw(*rates) : 0;
}

std::string QUALITY_RAND_INFO::GetProductQualityStr(std::string_view id, int grade) {
  const auto rates = ProductRates(Get(id), grade);
  if (!rates) return {};
  std::string list;
  for (size_t quality = 0; quality < rates->size(); ++quality) {
    const float rate = (*rates)[quality];
    // A quality without a chance is left out of the text. Rates are fractions, so 0.25 is shown as
    // 25%.
    if (rate <= 0) continue;
    Extension::AppendBefore(list, ", ");
    list += Format("{0} {1:#.#}%", STRING::Get(Format("TXT_QUALITY_{0}", quality)), rate * 100);
  }
  return Format("{0} [{1}]", STRING::Get("TXT_PRODUCT_QUALITY_RATE"), list);
}

int QUALITY_RAND_INFO::GetDropQuality(const QualityRandInfo* data) {
  return data ? Draw({data->DropRateNormal, data->DropRateHigh, data->DropRateHighest}) : 0;
}

int QUALITY_RAND_INFO::GetDropQuality(std::string_view itemID) {
  // All found items share one row, whichever item it is.
  return ITEM_INFO::UseDropQuality(itemID) ? GetDropQuality(Get("1001")) : 0;
}
