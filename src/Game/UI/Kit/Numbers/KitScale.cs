namespace Proj_pavik;

/// <summary>A row of marks of which some are lit, for instance 2 of 3 stars, steps or tries.</summary>
public sealed class KitScale : Component
{
    public SpriteRow Reached = null!;
    public SpriteRow Open = null!;

    public void Show(int reached, int of)
    {
        Reached.PlaceCount = of;
        Reached.FilledEnd = reached;
        Open.PlaceCount = of;
        Open.FilledStart = reached;
    }
}
