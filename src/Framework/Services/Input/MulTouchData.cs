namespace Ferrox;

/// <summary>One of several fingers on the screen.</summary>
/// <param name="id">Its place among the touches of this frame, which another finger may have in the next.</param>
public readonly record struct MulTouchData(int id, float x, float y);
