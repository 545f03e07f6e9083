/*
 * Turns text into glyphs with HarfBuzz and glyphs into pixels with FreeType. Shape cuts a text
 * into runs that one face can draw, asking Choose for each letter, and gives glyph numbers with
 * advances relative to the text size. Draw and Picture make the pixels for such a glyph, from
 * outlines or from the coloured bitmaps. All of them get their face from Open, which loads it at
 * first use. The library and its one shaping buffer are shared by all calls.
 */
#include "engine/paint/Fonts.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_OUTLINE_H
#include FT_STROKER_H
#include <hb.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <filesystem>

#include "engine/Log.h"
#include "engine/Platform.h"

namespace fs = std::filesystem;

namespace {
struct FontFile {
    const char* folder;
    const char* name;
    long index;  // in a collection: the face for simplified Chinese
    float size;  // Dosis is a small face: drawn larger, it matches the others
    const char* package;
};
constexpr const char* fontFolder = "/usr/share/fonts";
// In the order of FontFace, whose values serve as indices here and in the library's faces and
// paths.
constexpr std::array<FontFile, fontFaces> fontFiles{{
    {"opentype/dosis", "Dosis-Bold.otf", 0, 1.10f, "fonts-dosis"},
    {"opentype/dosis", "Dosis-ExtraBold.otf", 0, 1.10f, "fonts-dosis"},
    {"opentype/noto", "NotoSansCJK-Bold.ttc", 2, 1.0f, "fonts-noto-cjk"},
    {"truetype/noto", "NotoColorEmoji.ttf", 0, 1.0f, "fonts-noto-color-emoji"},
}};

// Tries the usual place first and searches the whole font folder only if that fails. Errors end
// the search instead of throwing, and an empty path means not found.
fs::path Find(const FontFile& file) {
    std::error_code failed;
    const fs::path expected = fs::path(fontFolder) / file.folder / file.name;
    if (fs::exists(expected, failed)) return expected;
    for (fs::recursive_directory_iterator it(fontFolder, failed), end; !failed && it != end; it.increment(failed))
        if (it->path().filename() == file.name) return it->path();
    return {};
}

// Reads one UTF-8 letter and moves `at` behind it; `at` must be inside the text. E4 BD A0 gives 4,
// then 4 * 64 + 61 = 317, then 317 * 64 + 32 = 0x4F60. A letter cut off by the end of the text
// yields what was read so far, and following bytes are not checked.
char32_t NextLetter(std::string_view text, size_t& at) {
    const auto byte = static_cast<unsigned char>(text[at++]);
    int more = byte >= 0xF0 ? 3 : byte >= 0xE0 ? 2 : byte >= 0xC0 ? 1 : 0;
    char32_t letter = more == 3 ? byte & 7 : more == 2 ? byte & 15 : more == 1 ? byte & 31 : byte;
    for (; more && at < text.size(); more--) letter = letter << 6 | (static_cast<unsigned char>(text[at++]) & 63);
    return letter;
}

constexpr char32_t asPicture = 0xFE0F, joiner = 0x200D;
// These change or connect the letters around them, skin tones included, and must stay in their run
// for the shaper to form one picture.
bool IsJoined(char32_t letter) {
    return letter == asPicture || letter == joiner || (letter >= 0x1F3FB && letter <= 0x1F3FF);
}
}  // namespace

struct Fonts::Face {
    FT_Face type = nullptr;
    hb_font_t* font = nullptr;
    float unit = 1;  // from font units to units of the text's size

    // Either may still be null when Open gives up halfway.
    ~Face() {
        if (font) hb_font_destroy(font);
        if (type) FT_Done_Face(type);
    }
};

struct Fonts::Library {
    FT_Library types = nullptr;
    FT_Stroker stroker = nullptr;
    hb_buffer_t* buffer = hb_buffer_create();
    std::array<std::unique_ptr<Face>, fontFaces> faces;
    std::array<fs::path, fontFaces> paths;  // empty when missing or of no use

    Library() {
        if (FT_Init_FreeType(&types) || FT_Stroker_New(types, &stroker)) throw std::runtime_error("no font library");
    }
    ~Library() {
        // The faces must go before the library: FT_Done_FreeType frees those still open, and
        // closing them afterwards would touch freed memory.
        for (auto& face : faces) face.reset();
        hb_buffer_destroy(buffer);
        FT_Stroker_Done(stroker);
        FT_Done_FreeType(types);
    }
};

std::string Fonts::Missing() {
    std::string missing;
    for (const FontFile& file : fontFiles)
        if (Find(file).empty())
            missing += fmt::format("{}{} (package {})", missing.empty() ? "" : ", ", file.name, file.package);
    return missing;
}

Fonts::Fonts() : library(std::make_unique<Library>()) {
    std::ranges::transform(fontFiles, library->paths.begin(), Find);
    if (const std::string missing = Missing(); !missing.empty())
        Log::Warning("Texts look different or stay empty, because fonts are missing: {}", missing);
}
Fonts::~Fonts() = default;

// Gives null for a face that is missing or unreadable. Clearing the path after a failure means
// that it is tried, and warned about, only once.
Fonts::Face* Fonts::Open(FontFace which) {
    const size_t number = size_t(which);
    std::unique_ptr<Face>& face = library->faces[number];
    fs::path& path = library->paths[number];
    if (face || path.empty()) return face.get();
    const FontFile& file = fontFiles[number];
    // The next face has the letters and the stops as readers of traditional Chinese know them.
    constexpr int traditionalChinese = 41;
    const bool isNext = which == FontFace::Chinese && Platform::SystemLanguage() == traditionalChinese;
    const long index = file.index + isNext;
    auto opened = std::make_unique<Face>();
    if (FT_New_Face(library->types, path.c_str(), index, &opened->type)) {
        Log::Warning("The font {} cannot be read", path.string());
        path.clear();
        return nullptr;
    }
    hb_blob_t* blob = hb_blob_create_from_file(path.c_str());
    hb_face_t* shapes = hb_face_create(blob, unsigned(index));
    opened->font = hb_font_create(shapes);
    // HarfBuzz measures in font units by default. With 1000 of them to the em and a size of 1.10,
    // an advance of 500 becomes 0.55 of the text size.
    opened->unit = file.size / float(hb_face_get_upem(shapes));
    // The font holds its own references to these, so only ours are given up.
    hb_face_destroy(shapes);
    hb_blob_destroy(blob);
    // This face has bitmaps of fixed sizes instead of scalable outlines, and one must be selected
    // before a glyph can be loaded.
    if (which == FontFace::Emoji) FT_Select_Size(opened->type, 0);
    face = std::move(opened);
    return face.get();
}

// The order decides: a request for a picture comes first, then the Latin face, then coloured
// symbols, and the Chinese face takes the rest. If no face has the letter, the Latin one is
// returned and shows its sign for missing glyphs. Emoji may be returned even when that font is
// absent; Shape then leaves the run out.
FontFace Fonts::Choose(char32_t letter, char32_t next, bool extraBold) {
    const auto has = [&](FontFace which) {
        const Face* face = Open(which);
        return face && FT_Get_Char_Index(face->type, letter) != 0;
    };
    const FontFace latin = extraBold ? FontFace::LatinExtraBold : FontFace::LatinBold;
    if (next == asPicture || letter >= 0x1F000) return FontFace::Emoji;
    if (letter < 0x2E80 && has(latin)) return latin;
    // Symbols that have a coloured picture are shown as one.
    if (letter >= 0x2300 && letter < 0x2E80 && has(FontFace::Emoji)) return FontFace::Emoji;
    return has(FontFace::Chinese) ? FontFace::Chinese : latin;
}

void Fonts::Shape(std::string_view text, bool extraBold, std::vector<ShapedGlyph>& out) {
    size_t at = 0;
    while (at < text.size()) {
        // The longest part that one face can draw.
        const size_t from = at;
        FontFace which{};
        bool begun = false;
        while (at < text.size()) {
            size_t after = at;
            const char32_t letter = NextLetter(text, after);
            size_t later = after;
            const char32_t next = after < text.size() ? NextLetter(text, later) : 0;
            // Spaces and joining letters stay in the run they follow, except at its start, where a
            // face must be chosen. In "a 你" the space goes with the a. A run takes at least one
            // letter, so the outer loop always moves on.
            if (!begun || !(IsJoined(letter) || letter == ' ')) {
                const FontFace chosen = Choose(letter, next, extraBold);
                if (begun && chosen != which) break;
                which = chosen, begun = true;
            }
            at = after;
        }
        const Face* face = Open(which);
        if (!face) continue;
        hb_buffer_t* buffer = library->buffer;
        hb_buffer_clear_contents(buffer);
        // The whole text is passed with the run's range, so that the shaper knows the neighbours
        // and its clusters count bytes from the start of the text, as NextLetter needs them below.
        hb_buffer_add_utf8(buffer, text.data(), int(text.size()), unsigned(from), int(at - from));
        hb_buffer_guess_segment_properties(buffer);
        hb_shape(face->font, buffer, nullptr, 0);
        unsigned count = 0;
        const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &count);
        const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, &count);
        for (unsigned i = 0; i < count; i++) {
            size_t cluster = infos[i].cluster;
            // When several letters melt into one glyph, the first of them is recorded. Glyph
            // numbers in these font formats fit 16 bits.
            out.push_back({which, uint16_t(infos[i].codepoint), NextLetter(text, cluster),
                           float(places[i].x_advance) * face->unit,
                           Vec2(places[i].x_offset, places[i].y_offset) * face->unit});
        }
    }
}

GlyphPicture Fonts::Draw(FontFace which, uint16_t glyph, float size, float outline, float shift) {
    GlyphPicture picture;
    const Face* face = Open(which);
    if (!face) return picture;
    // In 64ths of a pixel, since at 72 dots per inch a point is a pixel: size 20 in a face drawn
    // at 1.10 gives 1408.
    FT_Set_Char_Size(face->type, 0, FT_F26Dot6(std::lround(size * fontFiles[size_t(which)].size * 64)), 72, 72);
    if (FT_Load_Glyph(face->type, glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP)) return picture;
    // Dosis has a dot in its zero, which would read as an eight.
    FT_Outline& shape = face->type->glyph->outline;
    // Drops the last contour, taken to be the dot, and its points. Contours store the index of
    // their last point: with 11, 23 and 31 two contours and 24 points remain. It must happen
    // before FT_Get_Glyph copies the outline.
    if (shape.n_contours == 3 && glyph == FT_Get_Char_Index(face->type, '0'))
        shape.n_points = decltype(shape.n_points)(shape.contours[--shape.n_contours - 1] + 1);
    FT_Glyph drawn = nullptr;
    if (FT_Get_Glyph(face->type->glyph, &drawn)) return picture;
    if (outline > 0) {
        // This is the radius of the pen, so the line reaches that far to both sides of the glyph's
        // edge.
        FT_Stroker_Set(library->stroker, FT_Fixed(std::lround(outline * 64)), FT_STROKER_LINECAP_ROUND,
                       FT_STROKER_LINEJOIN_ROUND, 0);
        FT_Glyph_Stroke(&drawn, library->stroker, 1);
    }
    FT_Vector origin{FT_Pos(std::lround(shift * 64)), 0};
    // On success the outline is freed and replaced by its bitmap, on failure it stays; either way
    // one glyph is left to free at the end.
    if (!FT_Glyph_To_Bitmap(&drawn, FT_RENDER_MODE_NORMAL, &origin, 1)) {
        const auto* glyphs = reinterpret_cast<FT_BitmapGlyph>(drawn);
        const FT_Bitmap& bitmap = glyphs->bitmap;
        picture.width = int(bitmap.width), picture.height = int(bitmap.rows);
        picture.left = glyphs->left, picture.top = glyphs->top;
        // The coverage is copied into all four bytes, 0x80 to 0x80808080, which is white already
        // multiplied by its alpha. Rows are found by pitch, as they may be padded.
        picture.pixels.reserve(size_t(picture.width) * picture.height);
        for (int row = 0; row < picture.height; row++)
            for (int x = 0; x < picture.width; x++)
                picture.pixels.push_back(bitmap.buffer[row * bitmap.pitch + x] * 0x01010101u);
    }
    FT_Done_Glyph(drawn);
    return picture;
}

// The picture has the fixed size of the selected bitmaps, whatever the text size, and comes back
// empty if the glyph has no coloured one.
GlyphPicture Fonts::Picture(uint16_t glyph) {
    GlyphPicture picture;
    const Face* face = Open(FontFace::Emoji);
    if (!face || FT_Load_Glyph(face->type, glyph, FT_LOAD_COLOR)) return picture;
    const FT_Bitmap& bitmap = face->type->glyph->bitmap;
    if (bitmap.pixel_mode != FT_PIXEL_MODE_BGRA) return picture;
    picture.width = int(bitmap.width), picture.height = int(bitmap.rows);
    for (int row = 0; row < picture.height; row++)
        for (int x = 0; x < picture.width; x++) {
            const unsigned char* p = bitmap.buffer + row * bitmap.pitch + x * 4;
            // FreeType's colours are multiplied by alpha already; only red and blue change places.
            // Blue 10, green 20, red 30 and alpha FF become 0xFF102030, in hexadecimal.
            picture.pixels.push_back(uint32_t(p[2] | p[1] << 8 | p[0] << 16) | uint32_t(p[3]) << 24);
        }
    return picture;
}
