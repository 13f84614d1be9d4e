namespace Proj_pavik;

/// <summary>A place that "SwitchHomeMenu" can lead to.</summary>
/// <param name="Feature">What must be built for it: as long as that only stands in, the place is still to come.</param>
/// <param name="Open">Gets what the event carries, the screen first; none for what is no window of its own.</param>
public sealed record HomeScreen(Type Feature, Action<object?[]>? Open = null)
{
    public bool IsToCome { get; } = StandInAttribute.Marks(Feature);
}
