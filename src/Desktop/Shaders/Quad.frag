layout(std140) uniform View
{
    mat4 ViewProjection;
    float Time;
};

// The picture of the quads that are being drawn, and all pictures of their command, where some find a second one.
uniform sampler2D Picture;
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

const int NoTexture = 255;

vec4 readTexture(vec2 uv)
{
    return slot == NoTexture ? vec4(1) : texture(Picture, uv);
}

// For places that jump from one pixel to the next, from which no size could be told.
vec4 readLargest(vec2 uv)
{
    return textureLod(Picture, uv, 0.0);
}

// Samplers may only be chosen by constants, and software drivers read all of them for every pixel.
vec4 readSecond(int number, vec2 uv)
{
    switch (number)
    {
        case 0: return texture(Textures[0], uv);
        case 1: return texture(Textures[1], uv);
        case 2: return texture(Textures[2], uv);
        case 3: return texture(Textures[3], uv);
        case 4: return texture(Textures[4], uv);
        case 5: return texture(Textures[5], uv);
        case 6: return texture(Textures[6], uv);
        case 7: return texture(Textures[7], uv);
        case 8: return texture(Textures[8], uv);
        case 9: return texture(Textures[9], uv);
        case 10: return texture(Textures[10], uv);
        case 11: return texture(Textures[11], uv);
        default: return vec4(1);
    }
}

#include "Effects.glsl"

void main()
{
    color = shade(EFFECT, uv, tint, value0, value1, value2, value3);
    // What shows nothing must not cut a mask or hide what is behind it either.
    if (max(max(color.r, color.g), max(color.b, color.a)) < 0.002)
        discard;
    color.a *= 1.0 - additive;
}
