// The effects that materials can use. Their numbers are those in ShaderEffect.cs; ShaderTable.cs tells which values each effect gets in v0 to v3.
// Texels and results have their colour multiplied by alpha; tints and other colours do not.

const int Plain = 0;
const int Tone = 1;
const int TextOutline = 2;
const int Bar = 3;
const int Hole = 4;
const int SpriteSheet = 5;
const int Fog = 6;
const int Shine = 7;
const int Flow = 8;
const int Light = 9;
const int Sky = 10;
const int Shape = 11;

const float FullTurn = 6.2831853;

vec4 solid(vec4 color)
{
    return vec4(color.rgb * color.a, color.a);
}

// The time for moving effects. While the game is paused, Time stands still, and a material can give a time of its own.
float clock(vec4 v3)
{
    return v3.z != 0.0 ? v3.z : Time;
}

// Converts texture coordinates to a place in the picture, from (0, 0) at its lower left to (1, 1) at its upper right. The area is the picture's part of the texture.
vec2 placeInPicture(vec2 uv, vec4 area)
{
    return (uv - area.xy) / (area.zw - area.xy);
}

float random(vec2 seed)
{
    return fract(sin(dot(seed, vec2(12.9898, 78.233))) * 43758.5453);
}

float cloud(vec2 place)
{
    vec2 cell = floor(place);
    vec2 share = smoothstep(0.0, 1.0, place - cell);
    return mix(
        mix(random(cell), random(cell + vec2(1, 0)), share.x),
        mix(random(cell + vec2(0, 1)), random(cell + vec2(1, 1)), share.x),
        share.y);
}

vec4 shadeTone(vec4 texel, vec4 tint, vec4 whole, vec4 amounts, vec4 black, float time)
{
    float grey = amounts.x;
    float bright = amounts.y;
    float pulses = amounts.z;
    bool cornersAreHits = amounts.w > 0.5;

    vec4 color = cornersAreHits
        ? vec4(mix(texel.rgb, tint.rgb * texel.a, tint.a), texel.a) * solid(whole)
        : texel * solid(tint);
    color.rgb = mix(color.rgb, vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114))), grey) * bright;
    color.rgb += black.rgb * color.a;
    if (pulses > 0.0)
        color.rgb = mix(color.rgb, vec3(color.a), 0.35 - 0.35 * cos(time * pulses * FullTurn));
    return vec4(min(color.rgb, vec3(color.a)), color.a);
}

// How opaque the glyph is at this point. The quad also has room for the outline, where the texture may hold other glyphs; these must not show.
float glyph(vec2 uv, vec4 area)
{
    vec2 inside = step(area.xy, uv) * step(uv, area.zw);
    return readTexture(uv).a * inside.x * inside.y;
}

vec4 shadeTextOutline(vec2 uv, vec4 tint, vec4 area, vec4 outline, vec4 shadowOutline, vec4 glyphData)
{
    if (area.xy == area.zw)
        return readTexture(uv) * solid(tint);
    vec2 width = glyphData.xy;
    vec4 line = glyphData.z < -0.5 ? shadowOutline : outline;
    float fill = glyph(uv, area);
    float around = fill;
    if (width.x > 0.0 || width.y > 0.0)
    {
        for (int i = 0; i < 16; i++)
        {
            float angle = float(i) * FullTurn / 16.0;
            vec2 way = vec2(cos(angle), sin(angle)) * width;
            around = max(around, max(glyph(uv + way * 0.85, area), glyph(uv + way * 0.45, area)));
        }
    }

    vec4 front = solid(tint) * fill;
    return front + solid(vec4(line.rgb, line.a * tint.a)) * around * (1.0 - front.a);
}

vec4 shadeBar(vec4 texel, vec4 tint, vec2 place, vec4 values)
{
    float progress = values.x;
    float alpha = values.y;
    float pieces = values.z + 1.0;
    bool countsPieces = values.w > 0.5;

    float full = countsPieces ? progress / pieces : progress;
    float blur = fwidth(place.x);
    float shown = full >= 1.0 ? 1.0 : 1.0 - smoothstep(full - blur, full + blur, place.x);
    float cut = floor(place.x * pieces + 0.5);
    if (cut > 0.5 && cut < pieces - 0.5)
        shown *= smoothstep(0.008, 0.008 + blur, abs(place.x - cut / pieces));

    vec4 color = texel * solid(tint) * alpha * shown;
    float glow = full >= 1.0 ? 0.0 : smoothstep(full - 0.06, full, place.x) * 0.5;
    return vec4(mix(color.rgb, vec3(color.a), glow), color.a);
}

float distanceToRounded(vec2 away, vec2 size)
{
    float corner = min(24.0, min(size.x, size.y));
    vec2 beyond = abs(away) - size + corner;
    return length(max(beyond, 0.0)) + min(max(beyond.x, beyond.y), 0.0) - corner;
}

vec4 shadeHole(vec4 texel, vec4 tint, vec2 place, vec4 values, vec2 center, vec4 lit)
{
    vec4 color = texel * solid(tint);
    if (lit.z > 0.0)
        color *= smoothstep(0.0, 24.0, distanceToRounded(place - lit.xy, lit.zw / 2.0));
    vec2 size = vec2(values.y, values.z > 0.0 ? values.z : values.y) / 2.0;
    if (size.x <= 0.0)
        return color;
    vec2 away = place - center;
    float distance = values.x < 1.5 ? (length(away / size) - 1.0) * min(size.x, size.y) : distanceToRounded(away, size);

    // A pulsing rim of light draws the player's eye to the hole.
    float rim = exp(-distance * distance / 60.0) * (0.55 + 0.25 * cos(Time * 4.0)) * tint.a;
    return color * smoothstep(0.0, 6.0, distance) * (1.0 - rim) + vec4(0.6, 0.9, 1.0, 1.0) * rim;
}

vec4 shadeSpriteSheet(vec2 uv, vec4 tint, vec4 area, vec4 values, bool loops, float time)
{
    float rows = max(values.x, 1.0);
    float columns = max(values.y, 1.0);
    float cell = floor(max(time - values.w, 0.0) * values.z);
    cell = loops ? mod(cell, rows * columns) : min(cell, rows * columns - 1.0);
    float row = floor((cell + 0.5) / columns);
    vec2 place = placeInPicture(uv, area);
    vec2 inSheet = vec2(cell - row * columns + place.x, rows - 1.0 - row + place.y) / vec2(columns, rows);
    return readTexture(mix(area.xy, area.zw, inSheet)) * solid(tint);
}

vec4 shadeFog(vec4 tint, vec2 place, vec4 values)
{
    float clear = values.z;
    float thickness = smoothstep(clear, clear * 1.3 + 0.01, length(place - values.xy));
    vec2 drift = vec2(Time * 0.6, Time * 0.25);
    // The noise of cloud() is made of squares. To hide them, its layers are turned against each other, and each finer one is shifted by the one before.
    const mat2 turn = mat2(0.8, 0.6, -0.6, 0.8);
    float broad = cloud(turn * (place + drift) * 0.05);
    float fine = cloud(turn * turn * (place - drift) * 0.1 + broad * 2.5);
    float finest = cloud(place * 0.2 + drift * 0.1 + fine * 2.5);
    float wisps = broad * 0.45 + fine * 0.35 + finest * 0.2;
    return solid(vec4(tint.rgb * (0.25 + 0.35 * wisps), tint.a * thickness * (0.85 + 0.15 * wisps)));
}

vec4 shadeShine(vec4 texel, vec4 tint, vec2 place, vec4 values, int maskSlot, float time)
{
    float width = values.y;
    float slant = values.z;
    // The band of light starts outside the picture, and has left it again before the next one comes.
    float band = mix(-width, 1.0 + slant + width, fract(time * values.x));
    float light = smoothstep(width, 0.0, abs(place.x + place.y * slant - band));
    return texel * solid(tint) * light * readSecond(maskSlot, vec2(place.x, 1.0 - place.y)).a;
}

vec4 shadeFlow(vec2 uv, vec4 tint, vec4 placement, vec4 noisePlacement, vec4 speeds, vec4 v3)
{
    float time = clock(v3);
    vec4 texel = readTexture(uv * placement.xy + placement.zw + speeds.xy * time);
    if (v3.w >= 0.0)
        texel *= mix(1.0, readSecond(int(v3.w), uv * noisePlacement.xy + noisePlacement.zw + speeds.zw * time).r * 1.6, v3.x);
    return min(texel, vec4(1)) * solid(tint);
}

vec4 shadeLight(vec4 texel, vec4 tint, vec3 outwards, vec3 sun, vec4 rim, float night)
{
    vec3 normal = normalize(outwards + vec3(0, 0, -0.00001));
    float day = max(dot(normal, normalize(sun)), 0.0);
    float edge = pow(1.0 - clamp(-normal.z, 0.0, 1.0), 3.0) * rim.a * (0.25 + day);
    vec4 color = texel * solid(tint);
    return vec4(min(color.rgb * mix(night, 1.0, day) + rim.rgb * edge * color.a, vec3(color.a)), color.a);
}

vec4 shadeSky(vec4 tint, vec3 direction, vec4 top, vec4 bottom)
{
    vec3 way = normalize(direction + vec3(0, 0, 0.00001));
    vec2 place = vec2(atan(way.x, way.z) / FullTurn + 0.5, 0.5 - asin(clamp(way.y, -1.0, 1.0)) * 2.0 / FullTurn);
    // A panorama is always shown enlarged, so it needs no mipmaps. Where its ends meet, the coordinate jumps from 1 to 0, for which the graphics card would choose a far too small mipmap.
    if (slot != NoTexture)
        return readLargest(place) * solid(tint);

    // Without a panorama: a gradient with stars.
    vec2 cell = floor(place * vec2(240, 120));
    vec2 star = fract(place * vec2(240, 120)) - 0.2 - 0.6 * vec2(random(cell), random(cell + 7.0));
    float shine = step(0.93, random(cell + 3.0)) * smoothstep(0.09, 0.0, length(star));
    vec3 color = mix(bottom.rgb, top.rgb, way.y * 0.5 + 0.5) + shine * (0.6 + 0.4 * sin(Time * 2.0 + cell.x));
    return vec4(min(color, vec3(1)), 1) * solid(tint);
}

vec4 shade(int effect, vec2 uv, vec4 tint, vec4 v0, vec4 v1, vec4 v2, vec4 v3)
{
    switch (effect)
    {
        case Tone: return shadeTone(readTexture(uv), tint, v0, v1, v2, clock(v3));
        case TextOutline: return shadeTextOutline(uv, tint, v0, v1, v2, v3);
        case Bar: return shadeBar(readTexture(uv), tint, placeInPicture(uv, v0), v1);
        case Hole: return shadeHole(readTexture(uv), tint, v0.xy, v1, v2.xy, v3);
        case SpriteSheet: return shadeSpriteSheet(uv, tint, v0, v1, v2.x > 0.5, clock(v3));
        case Fog: return shadeFog(tint, v0.xy, v1);
        case Shine: return shadeShine(readTexture(uv), tint, placeInPicture(uv, v0), v1, int(v3.w), clock(v3));
        case Flow: return shadeFlow(uv, tint, v0, v1, v2, v3);
        case Light: return shadeLight(readTexture(uv), tint, v0.xyz, v1.xyz, v2, v3.x);
        case Sky: return shadeSky(tint, v0.xyz, v1, v2);
        case Shape: return vec4(step(0.5, readTexture(uv).a));
        default: return readTexture(uv) * solid(tint);
    }
}
