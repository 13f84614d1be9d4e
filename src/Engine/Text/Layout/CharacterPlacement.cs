namespace Pavik.Engine;

/// <summary>A character's place in a layout. A cursor before the character stands at its left edge and reaches down from the top of the line.</summary>
public readonly record struct CharacterPlacement(Vector2 CursorPosition, float Width);
