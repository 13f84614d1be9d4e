namespace Proj_pavik;

/// <summary>So many of so many, side by side: stars, steps, tries.</summary>
public sealed class KitScale : Component
{
    public SpriteRow Reached = null!;
    public SpriteRow Open = null!;

    public void Show(int reached, int of)
    {
        (Reached.Places, Reached.End) = (of, reached);
        (Open.Places, Open.First) = (of, reached);
    }
}
