namespace Pavik.Gallery;

/// <summary>Where a template can be seen, in the scene's units, and the frames in which to take its picture: only one if it doesn't move.</summary>
internal sealed record CapturePlan(Rect Area, IReadOnlyList<int> CaptureFrameNumbers);
