#pragma once

#include <algorithm>
#include <any>
#include <map>
#include <span>
#include <string>
#include <type_traits>
#include <utility>
#include <vector>

#include "core/text/Cells.h"

// These are small helpers for lists and dictionaries. A missing entry reads as the zero value of its type.

namespace Extension {

template <class T>
void AddConfirm(std::vector<T>& list, const std::type_identity_t<T>& item) {
  if (std::ranges::find(list, item) == list.end()) list.push_back(item);
}

template <class Dictionary>
void Set(Dictionary& dic, const typename Dictionary::key_type& key, typename Dictionary::mapped_type value) {
  dic.insert_or_assign(key, std::move(value));
}
template <class Dictionary>
typename Dictionary::mapped_type Get(const Dictionary& dic, const typename Dictionary::key_type& key) {
  const auto at = dic.find(key);
  return at == dic.end() ? typename Dictionary::mapped_type() : at->second;
}

template <class Array>
auto GetAt(const Array& array, int index) {
  const auto items = std::span(array);
  using T = std::remove_cv_t<typename decltype(items)::element_type>;
  return index >= 0 && static_cast<size_t>(index) < items.size() ? items[static_cast<size_t>(index)] : T();
}

// `CheckDifferent` tells whether `list` differs from the beginning of `target`, which has to be at least as long.
template <class T>
bool CheckDifferent(const std::vector<T>& list, const std::vector<T>& target) {
  return !std::equal(list.begin(), list.end(), target.begin());
}

template <class T>
constexpr T Clamp(T val, std::type_identity_t<T> min, std::type_identity_t<T> max) {
  return val < min ? min : val <= max ? val : max;
}

// `Swap` returns what `target` was before.
template <class T>
T Swap(std::type_identity_t<T> val, T& target) {
  return std::exchange(target, std::move(val));
}
template <class T>
void Swap(std::vector<T>& list, int index1, int index2) {
  std::swap(list.at(static_cast<size_t>(index1)), list.at(static_cast<size_t>(index2)));
}

}  // namespace Extension

namespace Util {

using Extension::GetAt;

template <class Array>
auto ConfirmArray(const Array& array, int index) {
  return GetAt(array, index);
}
template <class T>
void AddArray(std::vector<T>& array, std::type_identity_t<T> value) {
  array.push_back(std::move(value));
}

template <NamedEnum E>
std::vector<E> GetEnumArray() {
  std::vector<E> values;
  for (const EnumNames::Member& member : NamesOf(E()).Members()) values.push_back(static_cast<E>(member.Number));
  std::ranges::sort(values);
  return values;
}

template <class T>
std::vector<std::string> ToStringByArray(const std::vector<T>& array) {
  return Extension::ToStringList(array);
}

// An `UntypedDictionary` holds entries whose types only its writer knows, such as an answer of the cloud.
using UntypedDictionary = std::vector<std::pair<std::any, std::any>>;

inline const UntypedDictionary& CastDict(const UntypedDictionary& dictionary) { return dictionary; }

// `ConvertDic` throws if an entry is of another type. An empty entry becomes the zero value.
template <class Key, class Value>
std::map<Key, Value> ConvertDic(const UntypedDictionary& dic) {
  const auto cast = [](const std::any& value) {
    if constexpr (std::is_same_v<Value, std::any>)
      return value;
    else
      return value.has_value() ? std::any_cast<Value>(value) : Value();
  };
  std::map<Key, Value> typed;
  for (const auto& [key, value] : dic) typed.insert_or_assign(std::any_cast<Key>(key), cast(value));
  return typed;
}

// Records hold their parts by value, so a plain copy shares nothing.
template <class T>
T DeepClone(const T& source) {
  return source;
}

template <class Gender, class T>
T GetGenderValue(Gender type, T male, std::type_identity_t<T> female) {
  return static_cast<int>(type) == 0 ? male : static_cast<int>(type) == 1 ? female : T();
}

}  // namespace Util
