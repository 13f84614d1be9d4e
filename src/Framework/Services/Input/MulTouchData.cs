namespace Ferrox;

/// <summary>One of several fingers on the screen.</summary>
/// <param name="id">The index of the touch in this frame. In the next frame, another finger may have this index.</param>
public readonly record struct MulTouchData(int id, float x, float y);
