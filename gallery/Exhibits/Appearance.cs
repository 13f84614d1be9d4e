namespace Pavik.Gallery;

/// <summary>Where something shows, in the scene's units, and the frames that tell most about it: one if it keeps still.</summary>
internal sealed record Appearance(Rect Area, IReadOnlyList<int> Moments);
