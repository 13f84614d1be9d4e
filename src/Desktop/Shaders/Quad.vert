layout(location = 0) in vec3 Position;
layout(location = 1) in vec2 Uv;
layout(location = 2) in vec4 Color;
layout(location = 3) in uint Kind;
layout(location = 4) in uint ValueIndex;

layout(std140) uniform View
{
    mat4 ViewProjection;
    float Time;
};

uniform samplerBuffer Values;

out vec2 uv;
out vec4 tint;
out vec4 value0;
out vec4 value1;
out vec4 value2;
out vec4 value3;
flat out int slot;
flat out int effect;
flat out float additive;

void main()
{
    gl_Position = ViewProjection * vec4(Position, 1);
    uv = Uv;
    tint = Color;
    int first = int(ValueIndex);
    value0 = texelFetch(Values, first);
    value1 = texelFetch(Values, first + 1);
    value2 = texelFetch(Values, first + 2);
    value3 = texelFetch(Values, first + 3);
    slot = int(Kind & 255u);
    effect = int(Kind >> 8 & 255u);
    additive = float(Kind >> 16 & 255u) / 255.0;
}
