namespace Pavik.Engine;

/// <summary>The effects that shaders can draw. Effects.glsl has the same numbers.</summary>
internal enum ShaderEffect : byte
{
    Plain = 0,
    Tone = 1,
    TextOutline = 2,
    Bar = 3,
    Hole = 4,
    SpriteSheet = 5,
    Fog = 6,
    Shine = 7,
    Flow = 8,
    Light = 9,
    Sky = 10,
    Shape = 11,
}
