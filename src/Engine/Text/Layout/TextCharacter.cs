namespace Pavik.Engine;

/// <summary>A character's place in a layout: the cursor before it stands at its left edge, reaching down from the line's top.</summary>
public readonly record struct TextCharacter(Vector2 Cursor, float Width);
