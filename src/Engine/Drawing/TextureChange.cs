namespace Pavik.Engine;

/// <summary>What the graphics card must learn about one texture before the frame is drawn.</summary>
public readonly record struct TextureChange(Texture Texture, TextureChangeKind Kind, int X, int Y, int Width, int Height);
