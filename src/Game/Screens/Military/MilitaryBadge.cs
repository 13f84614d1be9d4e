namespace Proj_pavik;

/// <summary>The badge of a military rank: the picture of its title, with the stars of the rank.</summary>
public sealed class MilitaryBadge : Component
{
    public Image TitleImage = null!;
    public Image StarsImage = null!;

    public void Show(military rank, byte alpha = byte.MaxValue)
    {
        TitleImage.SetSpriteAuto($"icon_junxian{rank.Sprite}");
        StarsImage.SetSpriteAuto($"icon_junxian{rank.Sprite}_{rank.Sprite2}");
        TitleImage.Color = StarsImage.Color = Color.FromBytes(byte.MaxValue, byte.MaxValue, byte.MaxValue, alpha);
    }
}
