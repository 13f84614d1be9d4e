namespace Proj_pavik;

/// <summary>A row of marks of which some are lit, for instance 2 of 3 stars, steps or tries.</summary>
public sealed class KitMarkRow : Component
{
    public SpriteRow ReachedMarks = null!;
    public SpriteRow UnreachedMarks = null!;

    public void Show(int reached, int of)
    {
        ReachedMarks.PlaceCount = of;
        ReachedMarks.FilledEnd = reached;
        UnreachedMarks.PlaceCount = of;
        UnreachedMarks.FilledStart = reached;
    }
}
