namespace Proj_pavik;

/// <summary>The badge of a military rank: the picture of its title, with the stars of the rank.</summary>
public sealed class MilitaryBadge : Component
{
    public Image Title = null!;
    public Image Stars = null!;

    public void Show(military rank, byte alpha = byte.MaxValue)
    {
        Title.SetSpriteAuto($"icon_junxian{rank.Sprite}");
        Stars.SetSpriteAuto($"icon_junxian{rank.Sprite}_{rank.Sprite2}");
        Title.Color = Stars.Color = Color.FromBytes(byte.MaxValue, byte.MaxValue, byte.MaxValue, alpha);
    }
}
