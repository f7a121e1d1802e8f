#pragma once

// FIELDS(A, B, C) inside a class lists its fields once, in order. Saves, maps, templates, table columns and the
// packer all read that one list. FIELDS_AFTER(Base, A, B) puts the base class's fields first.
#define FIELDS(...)                                      \
  template <class Self, class Visitor>                   \
  static void VisitFields(Self& self, Visitor&& visit) { \
    FOR_EACH(FIELD_VISIT_, __VA_ARGS__)                  \
  }
#define FIELDS_AFTER(Base, ...)                          \
  template <class Self, class Visitor>                   \
  static void VisitFields(Self& self, Visitor&& visit) { \
    Base::VisitFields(self, visit);                      \
    FOR_EACH(FIELD_VISIT_, __VA_ARGS__)                  \
  }
#define FIELD_VISIT_(name) visit(#name, self.name);

// FOR_EACH(M, a, b, c) is M(a) M(b) M(c), for up to 340 arguments.
#define FOR_EACH(macro, ...) __VA_OPT__(FOR_EACH_EXPAND_(FOR_EACH_STEP_(macro, __VA_ARGS__)))
#define FOR_EACH_STEP_(macro, first, ...) macro(first) __VA_OPT__(FOR_EACH_AGAIN_ FOR_EACH_PARENS_(macro, __VA_ARGS__))
#define FOR_EACH_AGAIN_() FOR_EACH_STEP_
#define FOR_EACH_PARENS_ ()
#define FOR_EACH_EXPAND_(...) \
  FOR_EACH_EXPAND_4_(FOR_EACH_EXPAND_4_(FOR_EACH_EXPAND_4_(FOR_EACH_EXPAND_4_(__VA_ARGS__))))
#define FOR_EACH_EXPAND_4_(...) \
  FOR_EACH_EXPAND_3_(FOR_EACH_EXPAND_3_(FOR_EACH_EXPAND_3_(FOR_EACH_EXPAND_3_(__VA_ARGS__))))
#define FOR_EACH_EXPAND_3_(...) \
  FOR_EACH_EXPAND_2_(FOR_EACH_EXPAND_2_(FOR_EACH_EXPAND_2_(FOR_EACH_EXPAND_2_(__VA_ARGS__))))
#define FOR_EACH_EXPAND_2_(...) \
  FOR_EACH_EXPAND_1_(FOR_EACH_EXPAND_1_(FOR_EACH_EXPAND_1_(FOR_EACH_EXPAND_1_(__VA_ARGS__))))
#define FOR_EACH_EXPAND_1_(...) __VA_ARGS__
