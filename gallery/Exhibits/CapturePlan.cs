namespace Pavik.Gallery;

/// <summary>The area in which a template can be seen, in the scene's units, and the frames in which to take pictures of it: only one frame if it doesn't move.</summary>
internal sealed record CapturePlan(Rect Area, IReadOnlyList<int> Moments);
