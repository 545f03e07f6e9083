/*
 * Supplies GLSL text that is joined into whole programs, so the strings depend on one another by
 * name. A surface fragment needs Glow and Painted from `patterns` or `noPatterns` before it;
 * figureFragment needs the other Painted, with different parameters, from `personPaint` or
 * `animalPaint`. What a vertex shader sends out must match the fragment's inputs in name, type and
 * `flat`. Pattern and kind numbers are repeated in several strings and have to change together. No
 * string has a #version line, so one must be put in front. `patterns` must stay above
 * `stillFragment`, which is built from it at start-up.
 */
#pragma once
#include <string>

// Sources of the scene's shaders. The light formulas are the look of the game: every surface, bather and pool answers
// to the same six colours of a Mood.
namespace shaders {

// --- surfaces of still and moving models --------------------------------------------------------------------------

inline const std::string surfaceVertex = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normalAndSize;
layout(location = 2) in vec4 colourAndPattern;
uniform mat4 place, toClip;
out vec3 worldPoint;
out vec3 worldNormal;
out vec3 colour;
flat out int pattern;
flat out float patternSize;

void main() {
    vec4 world = place * vec4(position, 1.0);
    worldPoint = world.xyz;
    worldNormal = mat3(place) * normalAndSize.xyz;
    colour = colourAndPattern.rgb;
    pattern = int(colourAndPattern.a * 255.0 + 0.5);
    patternSize = max(normalAndSize.w * 127.0 / 50.0, 0.02);
    gl_Position = toClip * world;
}
)";

// Patterns are computed from the place in the world, so that neighbouring floors fit together.
inline const std::string patterns = R"(
const int Tile = 1, Plank = 2, Mosaic = 3, Glow = 4, Grass = 5, Stripe = 6, Check = 7, Cobble = 8, Sea = 9;

float Hash(vec2 p) {
    p = fract(p * vec2(0.1031, 0.1030));
    p += dot(p, p.yx + 33.33);
    return fract((p.x + p.y) * p.x * 7.13);
}

float Noise(vec2 p) {
    vec2 cell = floor(p), f = fract(p);
    f = f * f * (3.0 - 2.0 * f);
    return mix(mix(Hash(cell), Hash(cell + vec2(1, 0)), f.x), mix(Hash(cell + vec2(0, 1)), Hash(cell + vec2(1, 1)), f.x), f.y);
}

vec3 Painted(vec3 colour, int pattern, float size, vec3 point, vec3 normal) {
    if (pattern == 0 || pattern == Glow) return colour;
    bool flat_ = abs(normal.y) > 0.6;
    vec2 u = flat_ ? point.xz : abs(normal.x) > 0.6 ? point.zy : point.xy;
    vec2 q = u / size;
    if (pattern == Tile || pattern == Mosaic) {
        vec2 cell = fract(q), edge = min(cell, 1.0 - cell);
        float chance = Hash(floor(q) + 3.0);
        float inside = smoothstep(0.0, pattern == Tile ? 0.05 : 0.1, min(edge.x, edge.y));
        colour *= pattern == Tile ? 0.97 + 0.05 * chance : 0.84 + 0.26 * chance;
        vec3 joint = pattern == Tile ? colour * vec3(0.86, 0.83, 0.86) : mix(colour, vec3(1), 0.55);
        return mix(joint, colour, inside);
    }
    if (pattern == Plank) {
        if (!flat_) q = q.yx;
        float row = floor(q.y), along = q.x * 0.22 + Hash(vec2(row, 2.0)) * 7.0;
        vec2 cell = vec2(fract(along), fract(q.y));
        colour *= 0.92 + 0.14 * Hash(vec2(row, floor(along)));
        float inside = smoothstep(0.0, 0.09, min(cell.y, 1.0 - cell.y)) * smoothstep(0.0, 0.02, min(cell.x, 1.0 - cell.x));
        colour *= mix(0.74, 1.0, inside);
        return colour * (1.0 - 0.05 * smoothstep(0.4, 0.6, Noise(vec2(q.x * 0.7 + row * 9.0, q.y * 5.0))));
    }
    if (pattern == Grass) {
        float meadow = Noise(u * 0.55) * 0.6 + Noise(u * 1.7) * 0.4;
        colour *= mix(vec3(0.88, 0.95, 0.86), vec3(1.06, 1.04, 0.96), smoothstep(0.3, 0.7, meadow));
        return colour * (1.0 - 0.10 * smoothstep(0.70, 0.85, Noise(u * 9.0)));
    }
    if (pattern == Stripe) return mix(colour, vec3(0.95, 0.55, 0.55), step(0.5, fract(q.x * 0.5)));
    // The light of `waterFragment` at rest. Software GL works out both sides of a branch, but skips a loop.
    for (int i = pattern == Sea ? 0 : 1; i < 1; i++) {
        vec2 wave = u * 2.1 + 1.2 * sin(u.yx * 0.63 + u * 0.21);  // or the eye finds the repetition
        float a = sin(wave.x * 1.3 + sin(wave.y * 1.7) * 1.3), b = sin(wave.y * 1.5 + sin(wave.x * 1.6) * 1.4);
        float glitter = 1.0 - abs(a + b) * 0.5;
        glitter *= glitter * glitter;
        return mix(colour, vec3(0.93, 1.0, 0.99), 0.42 * glitter * glitter);
    }
    if (pattern == Check) {
        vec2 cell = floor(q);
        return mix(colour, mix(colour, vec3(1.0, 0.97, 0.9), 0.42), mod(cell.x + cell.y, 2.0));
    }
    q.x += 0.5 * mod(floor(q.y), 2.0);  // cobble
    float chance = Hash(floor(q) + 9.0);
    float fromMiddle = length(max(abs(fract(q) - 0.5) - 0.26, 0.0));
    return mix(colour * 0.84, colour * (0.95 + 0.12 * chance), 1.0 - smoothstep(0.14, 0.21, fromMiddle));
}
)";

// SunShadow first takes five taps, the middle and four corners. If they agree, `last` falls below
// the loops' start and the loops are skipped; otherwise the sum starts again over the full grid, 5
// by 5 for shadowTaps 2. Walls read groundMap 0.13 in front of themselves, not beneath, and the
// 1e-5 keeps normalize from dividing by zero under a face that looks straight down. `open` is then
// curved: a low floor with around.r 0.5 goes to 0.56, 0.604 and at last 0.53, while 1 stays 1. The
// red, green and blue of the map are used as openness near the ground, lamp light and openness for
// higher tops.
inline const std::string stillFragment = patterns + R"(
in vec3 worldPoint;
in vec3 worldNormal;
in vec3 colour;
flat in int pattern;
flat in float patternSize;
uniform vec3 sky, ground, sun, lamp, sunDirection;
uniform float night;
uniform sampler2DShadow shadowMap;
uniform mat4 toShadow;
uniform vec3 shadowStep;  // x, y: between two taps; z: allowance in depth
uniform int shadowTaps;   // on each side of the middle
uniform sampler2D groundMap;
uniform vec4 groundPlace;  // corner, 1 / size
out vec4 result;

float SunShadow(vec3 normal) {
    vec3 middle = (toShadow * vec4(worldPoint + normal * 0.03, 1.0)).xyz - vec3(0, 0, shadowStep.z);
    if (any(greaterThan(abs(middle.xy - 0.5), vec2(0.5)))) return 1.0;  // nothing out there throws a shadow
    vec2 far = shadowStep.xy * float(shadowTaps);
    float lit = texture(shadowMap, middle) + texture(shadowMap, middle + vec3(far, 0)) + texture(shadowMap, middle - vec3(far, 0))
              + texture(shadowMap, middle + vec3(far.x, -far.y, 0)) + texture(shadowMap, middle + vec3(-far.x, far.y, 0));
    // Only at the edges of a shadow is it worth to look at all the others. Software GL skips loops, but not branches.
    int last = lit < 0.01 || lit > 4.99 ? -shadowTaps - 1 : shadowTaps;
    if (last == shadowTaps) lit = 0.0;
    for (int i = -shadowTaps; i <= last; i++)
        for (int j = -shadowTaps; j <= last; j++) lit += texture(shadowMap, middle + vec3(vec2(i, j) * shadowStep.xy, 0));
    float across = float(2 * shadowTaps + 1);
    return last == shadowTaps ? lit / (across * across) : lit / 5.0;
}

void main() {
    vec3 normal = normalize(worldNormal);
    vec3 surface = Painted(colour, pattern, patternSize, worldPoint, normal);
    if (pattern == Glow) {
        result = vec4(mix(surface, surface * vec3(1.12, 1.0, 0.82), night) * (1.0 + 0.1 * night), 1.0);
        return;
    }
    bool isTop = normal.y > 0.6;
    vec2 outward = isTop ? vec2(0) : normalize(normal.xz + 1e-5) * 0.13;
    vec4 around = texture(groundMap, (worldPoint.xz + outward - groundPlace.xy) * groundPlace.zw);
    // The map ends at the height of roofs.
    float open = isTop ? (worldPoint.y < 0.13 ? around.r : mix(1.0, around.b, 0.6 * (1.0 - smoothstep(0.95, 1.15, worldPoint.y))))
                       : mix(min(around.r + 0.15, 0.85), 1.0, clamp(worldPoint.y / 0.5, 0.0, 1.0));
    open = mix(1.0, min(1.0, open * 1.12), 0.9);
    open *= open * 0.3 + 0.7;

    vec3 light = mix(ground, sky, normal.y * 0.5 + 0.5) * open
               + sun * 1.25 * max(dot(normal, sunDirection), 0.0) * SunShadow(normal)
               + lamp * 1.15 * around.g * (0.55 + 0.45 * abs(normal.y)) * mix(open, 1.0, 0.4);
    // Shade gets richer instead of greyer, and corners lean to violet.
    vec3 lit = mix(surface, surface * surface, 0.32 * clamp(1.05 - light.g, 0.0, 1.0)) * light;
    result = vec4(mix(lit, lit * vec3(0.98, 0.88, 1.04), (1.0 - open) * 0.8), 1.0);
}
)";

// Reads position and colourAndPattern from the same locations as surfaceVertex, so a model's
// vertex data serves both; change the layouts together. The pattern number travels in the alpha
// byte, and adding 0.5 before the cut to int keeps a value such as 3.9999 from becoming 3. The 4
// is Glow in `patterns`. Such a vertex goes to (3, 3, 3, 1), beyond the clip limits of -1 to 1, so
// a triangle whose three corners all glow is clipped away. The corners of one triangle must
// therefore share their pattern, or the triangle would be stretched towards that point instead of
// vanishing.
inline const std::string shadowVertex = R"(
layout(location = 0) in vec3 position;
layout(location = 2) in vec4 colourAndPattern;
uniform mat4 place, toClip;

void main() {
    gl_Position = toClip * (place * vec4(position, 1.0));
    if (int(colourAndPattern.a * 255.0 + 0.5) == 4) gl_Position = vec4(3, 3, 3, 1);  // what glows casts no shadow
}
)";

// OpenGL ES 3.0 links no program without a fragment shader, so this empty one stands in that
// place. Depth is written by the fixed part of the pipeline from gl_Position and needs no line
// here. With no output declared, a colour buffer bound during this pass would receive undefined
// values, so the pass is for depth alone. Anything that should drop out of the shadow map has to
// be sorted out earlier, as shadowVertex does by moving vertices out of view; doing it here with
// discard would run for each pixel and could cost the early depth test.
inline const std::string shadowFragment = "void main() {}";

// Gives movingFragment the two names it needs and nothing more. The parameters of Painted must
// stay those of the version in `patterns`, because the same call is compiled against either one.
// Glow has to keep the same number too: although no pattern is painted here, movingFragment still
// compares with it and gives glowing surfaces a light of 1 instead of sky, sun and lamps.
// ScenePainter joins this text into plainMoving and uses that for models whose isPatterned is
// false. A tiled model drawn with it would be lit in the same way but show its bare vertex colour.
inline const std::string noPatterns = R"(
const int Glow = 4;
vec3 Painted(vec3 colour, int pattern, float size, vec3 point, vec3 normal) { return colour; }
)";

// After `patterns` or `noPatterns`: most of what moves has none and need not pay for them.
inline const std::string movingFragment = R"(
in vec3 worldPoint;
in vec3 worldNormal;
in vec3 colour;
flat in int pattern;
flat in float patternSize;
uniform vec3 sky, ground, sun, lamp, sunDirection, viewDirection;
uniform vec2 reach;  // how much sun and lamp light comes here
uniform int look;
out vec4 result;
const int Solid = 0, SeeThrough = 1, Emissive = 2, Pure = 3;

void main() {
    vec3 normal = normalize(worldNormal);
    vec3 surface = Painted(colour, pattern, patternSize, worldPoint, normal);
    vec3 light = pattern == Glow ? vec3(1)
               : mix(ground, sky, normal.y * 0.5 + 0.5) + sun * 1.25 * max(dot(normal, sunDirection), 0.0) * reach.x
                 + lamp * 1.15 * reach.y * (0.55 + 0.45 * abs(normal.y));
    float rim = 1.0 + dot(normal, viewDirection);
    rim *= rim;
    result = vec4(surface * light, 1.0);
    if (look == SeeThrough) result = vec4(mix(surface * light, vec3(1), 0.6 * rim), 0.35 + 0.5 * rim);
    if (look == Emissive) result.rgb = surface * min(light * 0.6 + 0.45, vec3(1.15)) + vec3(0.32, 0.27, 0.15) * rim;
    if (look == Pure) result.rgb = mix(vec3(0.36, 0.72, 0.95), vec3(1), clamp(0.5 * normal.y + 0.3 + rim, 0.0, 1.0));
}
)";

// --- the still layer ------------------------------------------------------------------------------------------------

inline const std::string fullScreenVertex = R"(
void main() {
    gl_Position = vec4(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0, 0.0, 1.0);
}
)";

// Two by two samples become one: mean colour, farthest depth.
inline const std::string shrinkFragment = R"(
uniform sampler2D colours;
uniform highp sampler2D depths;  // or they arrive with 11 bits
uniform ivec2 corner;
out vec4 result;

void main() {
    ivec2 p = (ivec2(gl_FragCoord.xy) - corner) * 2;
    vec4 sum = vec4(0);
    float depth = 0.0;
    for (int i = 0; i < 4; i++) {
        ivec2 q = p + ivec2(i & 1, i >> 1);
        sum += texelFetch(colours, q, 0);
        depth = max(depth, texelFetch(depths, q, 0).r);
    }
    result = sum * 0.25;
    gl_FragDepth = depth;
}
)";

// Pixel for pixel. A layer wraps around at its edges.
inline const std::string copyFragment = R"(
uniform sampler2D colours;
uniform highp sampler2D depths;  // or they arrive with 11 bits
uniform ivec2 corner, size;
out vec4 result;

void main() {
    ivec2 p = ivec2(gl_FragCoord.xy) + corner;
    p -= size * ivec2(greaterThanEqual(p, size));
    result = texelFetch(colours, p, 0);
    gl_FragDepth = texelFetch(depths, p, 0).r;
}
)";

// A layer of another zoom.
inline const std::string stretchFragment = R"(
uniform sampler2D colours;
uniform highp sampler2D depths;  // or they arrive with 11 bits
uniform vec2 corner;
uniform float scale;
out vec4 result;

void main() {
    vec2 p = (gl_FragCoord.xy * scale + corner) / vec2(textureSize(colours, 0));
    result = texture(colours, p);
    gl_FragDepth = texture(depths, p).r;
}
)";

// --- bathers: every part is an ellipsoid, found by a ray for each pixel ----------------------------------------------

inline const std::string figureVertex = R"(
layout(location = 0) in vec4 row0;  // unit sphere to world
layout(location = 1) in vec4 row1;
layout(location = 2) in vec4 row2;
layout(location = 3) in vec3 cutAndPaint;  // seen between two heights of the unit sphere; face and coat
layout(location = 4) in vec4 colourAndLight;
layout(location = 5) in vec4 opacityAndSecond;
uniform mat4 toClip;
uniform vec3 right, up, forward;
uniform float pixel;
out vec3 origin;
flat out vec3 direction;
flat out mat3 toNormal;
flat out vec3 cut;
flat out vec4 colour;
flat out vec4 opacityAndCoat;

void main() {
    mat3 axes = transpose(mat3(row0.xyz, row1.xyz, row2.xyz));
    vec3 centre = vec3(row0.w, row1.w, row2.w);
    // The smallest triangle around the outline, which is an ellipse.
    int number = gl_VertexID % 3;
    vec2 corner = number == 0 ? vec2(0, 2) : vec2(float(number) * 3.4642 - 5.1963, -1);
    vec3 x = right * axes, y = up * axes;
    float width = length(x), skew = dot(x, y) / width, height = sqrt(max(dot(y, y) - skew * skew, 0.0));
    float more = 1.0 + pixel / width;
    vec3 point = centre + right * (corner.x * width * more) + up * (corner.x * skew * more + corner.y * (height + pixel));
    mat3 toSphere = inverse(axes);
    origin = toSphere * (point - centre);
    direction = toSphere * forward;
    toNormal = transpose(toSphere);
    cut = cutAndPaint;
    colour = colourAndLight;
    opacityAndCoat = opacityAndSecond;
    gl_Position = toClip * vec4(point, 1.0);
}
)";

// What is painted on an ellipsoid; p is the point on the unit sphere. People do without coats, which cost every pixel.
inline const std::string personPaint = R"(
vec3 WithFace(vec3 skin, vec2 p) {
    vec2 side = vec2(abs(p.x), p.y);
    float cheek = length((side - vec2(0.60, -0.16)) / vec2(0.17, 0.11));
    float mouth = length((side - vec2(0.0, -0.20)) / vec2(0.12, 0.05));
    float eye = length((side - vec2(0.35, 0.10)) / vec2(0.125, 0.185));
    float glint = length((side - vec2(0.385, 0.17)) / vec2(0.04, 0.055));
    skin = mix(skin, vec3(0.96, 0.50, 0.50), 0.75 * (1.0 - smoothstep(0.6, 1.1, cheek)));
    skin = mix(skin, vec3(0.70, 0.26, 0.28), 1.0 - smoothstep(0.8, 1.2, mouth));
    skin = mix(skin, vec3(0.20, 0.14, 0.19), 1.0 - smoothstep(0.85, 1.12, eye));
    return mix(skin, vec3(1), 1.0 - smoothstep(0.7, 1.2, glint));
}

vec3 Painted(vec3 skin, vec3 second, float paint, vec3 p) {
    // Software GL works out both sides of a branch, but skips a loop.
    for (int i = paint > 0.5 && p.z > 0.0 ? 0 : 1; i < 1; i++) skin = WithFace(skin, p.xy);
    return skin;
}
)";

// `paint` packs three values: a quarter of its whole part is the coat, the remainder tells whether
// there is a face, and the fraction is how far each eye sits from the middle. So 13.3 means coat
// 3, Spots, with a face and eyes at 0.3 to either side. Eyes appear only on the front half, where
// p.z is not negative. In Fan, 0.9549 is 3 / pi, which makes a full turn count 6 in the first ring
// and 12 in the second; whole numbers let the eyes meet at the seam. Patches and Scales share the
// last line and differ in cell size.
inline const std::string animalPaint = R"(
// How much of its second colour a coat shows at a point of the unit sphere, on which +z is the animal's front.
const int Stripes = 1, Bands = 2, Spots = 3, Patches = 4, Saddle = 5, Mask = 6, Fan = 7, Scales = 8;
float Coat(int coat, vec3 p) {
    if (coat == Stripes) return smoothstep(0.62, 0.86, sin(p.z * 13.0 + 2.5 * abs(p.x)) + 0.55 * p.y);
    if (coat == Bands) return smoothstep(-0.15, 0.15, sin(p.z * 15.0 + 1.5 * abs(p.x)));
    if (coat == Saddle) return smoothstep(0.25, 0.5, p.y + 0.08 * sin(p.z * 14.0));
    if (coat == Mask) return (1.0 - smoothstep(0.2, 0.27, abs(p.y - 0.1))) * smoothstep(0.06, 0.14, abs(p.x)) * step(0.0, p.z);
    if (coat == Fan) {  // eyes on the feathers of a tail
        float r = length(p.xy) * 3.3, ring = floor(r), turn = atan(p.x, p.y) * (ring + 1.0) * 0.9549 + ring * 0.5;
        return 1.0 - smoothstep(0.27, 0.34, length(vec2(fract(turn) - 0.5, (fract(r) - 0.5) * 0.9)));
    }
    vec2 q = vec2(p.z * 2.6, 3.0 * p.x / (abs(p.x) + abs(p.y) + 0.02));  // over the back from side to side
    if (coat == Spots) q *= 1.5;
    if (coat == Scales) q *= 1.8;
    q.x += 0.5 * mod(floor(q.y), 2.0);
    vec2 cell = abs(fract(q) - 0.5);
    if (coat == Spots) return (1.0 - smoothstep(0.2, 0.28, length(cell))) * smoothstep(-0.1, 0.2, p.y);
    return 1.0 - smoothstep(0.10, 0.17, length(max(cell - 0.28, 0.0)));
}

vec3 Painted(vec3 fur, vec3 second, float paint, vec3 p) {
    int coat = int(paint) / 4;
    if (coat > 0) fur = mix(fur, second, Coat(coat, p));
    if (int(paint) % 4 == 0 || p.z < 0.0) return fur;
    vec2 side = vec2(abs(p.x) - fract(paint), p.y);
    float eye = length((side - vec2(0, 0.10)) / vec2(0.15, 0.21));
    float glint = length((side - vec2(0.035, 0.17)) / vec2(0.045, 0.06));
    fur = mix(fur, vec3(0.17, 0.12, 0.17), 1.0 - smoothstep(0.85, 1.12, eye));
    return mix(fur, vec3(1), 1.0 - smoothstep(0.7, 1.2, glint));
}
)";

// Solves where the view ray meets the unit sphere, in the space where the ellipsoid is that
// sphere. From origin (0, 0, -2) along (0, 0, 1): a is 1, b is -2, inside is 1 and distance_ is 1,
// so p is (0, 0, -1), the nearer hit. Outside the outline `inside` is negative; max keeps the root
// valid there, so fwidth(p.y) stays usable in neighbouring pixels. Both fwidth calls must come
// before discard, after which derivatives are undefined. distance_ is also the length along
// `forward` in the world, which is why depthScale alone turns it into depth.
inline const std::string figureFragment = R"(
in vec3 origin;
flat in vec3 direction;
flat in mat3 toNormal;
flat in vec3 cut;
flat in vec4 colour;
flat in vec4 opacityAndCoat;
uniform vec3 sky, ground, key, sunDirection;
uniform float depthScale;
out vec4 result;

void main() {
    float a = dot(direction, direction), b = dot(origin, direction);
    float inside = b * b - a * (dot(origin, origin) - 1.0);
    float alpha = clamp(inside / fwidth(inside) + 0.5, 0.0, 1.0);
    float distance_ = (-b - sqrt(max(inside, 0.0))) / a;
    vec3 p = origin + distance_ * direction;
    float soft = fwidth(p.y) + 1e-4;
    alpha *= clamp((p.y - cut.x) / soft + 0.5, 0.0, 1.0) * clamp((cut.y - p.y) / soft + 0.5, 0.0, 1.0);
    if (alpha < 0.06) discard;

    vec3 normal = normalize(toNormal * p);
    vec3 surface = Painted(colour.rgb, opacityAndCoat.yzw, cut.z, p);
    vec3 light = mix(ground, sky, normal.y * 0.5 + 0.5)
               + key * 1.2 * max(dot(normal, sunDirection) * 0.65 + 0.35, 0.0) * (0.25 + 0.75 * colour.a);
    result = vec4(surface * light, alpha * opacityAndCoat.x);
    gl_FragDepth = gl_FragCoord.z + distance_ * depthScale;
}
)";

// --- soft quads and water -------------------------------------------------------------------------------------------

inline const std::string quadVertex = R"(
layout(location = 0) in vec4 positionAndKind;
layout(location = 1) in vec4 shape;  // half width, half height, turn, phase
layout(location = 2) in vec4 colourIn;
uniform mat4 toClip;
uniform vec3 right, up;
uniform float lift;
out vec2 corner;
flat out int kind;
flat out vec3 sizeAndPhase;
flat out vec4 colour;

void main() {
    corner = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0 - 1.0;
    kind = int(positionAndKind.w + 0.5);
    // A glow stands on a corner: its upper half faces the camera, the lower one lies flat, or the floor would cut it.
    bool isGlow = kind == 3;
    if (isGlow) corner = vec2(corner.x - corner.y, corner.x + corner.y) * 0.7071;
    vec2 d = corner * shape.xy;
    vec3 point = positionAndKind.xyz;
    if (kind < 2) {  // lies on the ground
        float s = sin(shape.z), c = cos(shape.z);
        point += vec3(d.x * c + d.y * s, 0.0, d.y * c - d.x * s);
    } else {
        point += right * d.x + up * d.y;
        vec3 forward = cross(up, right);
        if (isGlow) point -= forward * (min(d.y, 0.0) * up.y / forward.y);
    }
    sizeAndPhase = shape.xyw;
    colour = colourIn;
    gl_Position = toClip * vec4(point, 1.0);
    gl_Position.z -= lift;  // towards the eye, or it flickers against the floor
}
)";

// Colours leave here already multiplied by alpha, which suits blending with GL_ONE and
// GL_ONE_MINUS_SRC_ALPHA; the alpha of 0 from Glow then adds light and darkens nothing. For a
// Shadow of half sizes 0.30 and 0.62, p.y is shortened by 0.32, which leaves a straight middle
// with round ends of radius 0.30. The Ring's wave runs from radius 0.68 to 0.98 while it fades,
// once for each whole step of phase. In Star, 1.2566 is a fifth of a turn: every point is folded
// onto one half point, whose tip lies at radius 1, and a pale border follows the edge.
inline const std::string quadFragment = R"(
in vec2 corner;
flat in int kind;
flat in vec3 sizeAndPhase;
flat in vec4 colour;
out vec4 result;
const int Shadow = 0, Ring = 1, Puff = 2, Glow = 3, Streak = 4, Star = 5;

void main() {
    float alpha, light = 0.0;
    if (kind == Shadow) {  // a capsule
        vec2 size = sizeAndPhase.xy, p = abs(corner) * size;
        p.y = max(p.y - (size.y - size.x), 0.0);
        alpha = 1.0 - smoothstep(0.25, 1.0, length(p) / size.x);
    } else if (kind == Ring) {  // a foam edge, and a wave that runs outward
        float r = length(corner), phase = sizeAndPhase.z, wave = fract(phase);
        alpha = (1.0 - smoothstep(0.03, 0.12, abs(r - 0.62 - 0.05 * sin(phase * 9.0)))) * 0.8
              + (1.0 - smoothstep(0.02, 0.07, abs(r - 0.68 - 0.3 * wave))) * (1.0 - wave) * 0.7;
    } else if (kind == Puff) {
        alpha = max(1.0 - dot(corner, corner), 0.0);
        alpha *= alpha;
    } else if (kind == Glow) {  // adds light
        alpha = max(1.0 - length(corner), 0.0);
        result = vec4(colour.rgb * alpha * alpha * colour.a, 0.0);
        return;
    } else if (kind == Streak) {
        alpha = 1.0 - abs(corner.y);
    } else if (kind == Star) {  // each point is two straight edges
        const float part = 1.2566;
        float turn = abs(mod(atan(corner.x, corner.y) + part * 0.5, part) - part * 0.5);
        float inside = 0.443 - dot(length(corner) * vec2(cos(turn), sin(turn)), vec2(0.443, 0.897));
        alpha = smoothstep(0.0, 0.06, inside);
        light = 1.0 - smoothstep(0.1, 0.16, inside);
    } else {
        alpha = 1.0;
    }
    alpha *= colour.a;
    result = vec4(mix(colour.rgb, vec3(1.0), light) * alpha, alpha);
}
)";

// Needs no vertex data: the four corners come from gl_VertexID alone, which is why DrawWater binds
// an empty vertex array and draws a strip of four. `bounds` holds the lower x and z, then the
// upper x and z. With (2, 3, 6, 5) the strip visits (2, 3), (2, 5), (6, 3) and (6, 5); this order
// makes both triangles face upwards, so swapping the two bits would turn the surface over. `point`
// carries x and z of the world to waterFragment, which cuts the shore out of this rectangle, so
// the bounds must enclose all of the water.
inline const std::string waterVertex = R"(
uniform mat4 toClip;
uniform vec4 bounds;
uniform float height;
out vec2 point;

void main() {
    point = mix(bounds.xy, bounds.zw, vec2(gl_VertexID >> 1, gl_VertexID & 1));
    gl_Position = toClip * vec4(point.x, height, point.y, 1.0);
}
)";

// `inside` is positive in the water and negative beyond the rounded shore: for an area (0, 0, 4,
// 2) with corner 0.5, the point (2, 1) gives 1, its distance to the nearest side. The larger of
// both basins counts, and `bay` adds up to 0.25 where they are equally far, which rounds the inner
// corners of a joint; from a difference of 1 on it adds nothing. The discard comes before the
// ripple is added to `edge`, so foam moves while the outline stands still. The glitter is a sixth
// power, as for Sea in `patterns`; change both together.
inline const std::string waterFragment = R"(
in vec2 point;
uniform vec4 basin, joined;
uniform float corner, time, night;
uniform vec3 sky, lamp;
out vec4 result;

// How far the point is from the shore.
float inside(vec4 area) {
    vec2 beyond = abs(point - (area.xy + area.zw) * 0.5) - (area.zw - area.xy) * 0.5 + corner;
    return corner - length(max(beyond, 0.0)) - min(max(beyond.x, beyond.y), 0.0);
}

void main() {
    float edge = inside(basin), other = inside(joined);
    float bay = max(1.0 - abs(edge - other), 0.0);  // where two basins meet
    edge = max(edge, other) + 0.25 * bay * bay;
    if (edge < 0.0) discard;
    vec2 q = point * 2.1;
    float a = sin(q.x * 1.3 + time * 0.9 + sin(q.y * 1.7 + time * 0.5) * 1.3);
    float b = sin(q.y * 1.5 - time * 0.7 + sin(q.x * 1.6 - time * 0.6) * 1.4);
    float glitter = 1.0 - abs(a + b) * 0.5;
    glitter *= glitter * glitter;
    glitter *= glitter;
    edge += 0.03 * sin(point.x * 7.0 + time * 2.0) * sin(point.y * 6.0 - time * 1.5);
    float foam = 1.0 - smoothstep(0.06, 0.10, edge);
    vec3 colour = mix(vec3(0.16, 0.66, 0.74), vec3(0.34, 0.83, 0.84), smoothstep(0.0, 1.2, edge));
    vec3 light = mix(vec3(1), sky * 1.1 + lamp * 0.12 + vec3(0.05, 0.34, 0.30) * (0.75 + 0.5 * glitter), night);
    result = vec4(mix(colour, vec3(0.93, 1.0, 0.99), clamp(glitter * 0.55 + foam * 0.75, 0.0, 1.0)) * light,
                  0.62 + 0.25 * glitter + 0.3 * foam);
}
)";
}  // namespace shaders
