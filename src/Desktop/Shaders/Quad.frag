layout(std140) uniform View
{
    mat4 ViewProjection;
    float Time;
};

// All textures of the draw command, and the one for the quads that are being drawn now. The latter is not used if each quad chooses its own texture.
uniform sampler2D Textures[12];
uniform sampler2D Picture;

in vec2 uv;
in vec4 tint;
in vec4 value0;
in vec4 value1;
in vec4 value2;
in vec4 value3;
flat in int slot;
flat in int effect;
flat in float additive;

out vec4 color;

const int NoTexture = 255;

vec4 read(sampler2D picture, vec2 uv, bool isLargest)
{
    return isLargest ? textureLod(picture, uv, 0.0) : texture(picture, uv);
}

// Samplers can only be chosen by constants, hence the switch. A quad has one slot, so neighbouring pixels take the same branch;
// the graphics card needs this to choose the right mipmap.
vec4 readSlot(int number, vec2 uv, bool isLargest)
{
    switch (number)
    {
        case 0: return read(Textures[0], uv, isLargest);
        case 1: return read(Textures[1], uv, isLargest);
        case 2: return read(Textures[2], uv, isLargest);
        case 3: return read(Textures[3], uv, isLargest);
        case 4: return read(Textures[4], uv, isLargest);
        case 5: return read(Textures[5], uv, isLargest);
        case 6: return read(Textures[6], uv, isLargest);
        case 7: return read(Textures[7], uv, isLargest);
        case 8: return read(Textures[8], uv, isLargest);
        case 9: return read(Textures[9], uv, isLargest);
        case 10: return read(Textures[10], uv, isLargest);
        case 11: return read(Textures[11], uv, isLargest);
        default: return vec4(1);
    }
}

vec4 readOwn(vec2 uv, bool isLargest)
{
#if CHOOSES_TEXTURE
    return readSlot(slot, uv, isLargest);
#else
    return slot == NoTexture ? vec4(1) : read(Picture, uv, isLargest);
#endif
}

vec4 readTexture(vec2 uv)
{
    return readOwn(uv, false);
}

// Reads without mipmaps, for coordinates that jump from one pixel to the next: the graphics card could not tell from them how small the picture is shown.
vec4 readLargest(vec2 uv)
{
    return readOwn(uv, true);
}

vec4 readSecond(int number, vec2 uv)
{
    return readSlot(number, uv, false);
}

#include "Effects.glsl"

void main()
{
#if CHOOSES_TEXTURE
    // The program for plain pictures also draws figures (Tone), so that both can share a draw call.
    if (EFFECT == Plain && effect == Tone)
        color = shade(Tone, uv, tint, value0, value1, value2, value3);
    else
#endif
        color = shade(EFFECT, uv, tint, value0, value1, value2, value3);
    // Drops invisible pixels; otherwise they would still count as a part of a mask, or hide what is behind them.
    if (max(max(color.r, color.g), max(color.b, color.a)) < 0.002)
        discard;
    color.a *= 1.0 - additive;
}
