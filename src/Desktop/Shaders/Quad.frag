layout(std140) uniform View
{
    mat4 ViewProjection;
    float Time;
};

uniform sampler2D Textures[12];

in vec2 uv;
in vec4 tint;
in vec4 value0;
in vec4 value1;
in vec4 value2;
in vec4 value3;
flat in int slot;
flat in float additive;

out vec4 color;

// Samplers may only be chosen by constants; a quad has one slot, so all its pixels take the same way.
#define READ_SLOT(read) \
    switch (slot) \
    { \
        case 0: return read(0); \
        case 1: return read(1); \
        case 2: return read(2); \
        case 3: return read(3); \
        case 4: return read(4); \
        case 5: return read(5); \
        case 6: return read(6); \
        case 7: return read(7); \
        case 8: return read(8); \
        case 9: return read(9); \
        case 10: return read(10); \
        case 11: return read(11); \
        default: return vec4(1); \
    }
#define BLENDED(number) texture(Textures[number], uv)
#define LARGEST(number) textureLod(Textures[number], uv, 0.0)

vec4 readTexture(int slot, vec2 uv)
{
    READ_SLOT(BLENDED)
}

// For places that jump from one pixel to the next, from which no size could be told.
vec4 readLargest(int slot, vec2 uv)
{
    READ_SLOT(LARGEST)
}

#include "Effects.glsl"

void main()
{
    color = shade(EFFECT, slot, uv, tint, value0, value1, value2, value3);
    // What shows nothing must not cut a mask or hide what is behind it either.
    if (max(max(color.r, color.g), max(color.b, color.a)) < 0.002)
        discard;
    color.a *= 1.0 - additive;
}
