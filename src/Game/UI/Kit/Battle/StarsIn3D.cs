namespace Proj_pavik;

/// <summary>The stars of a ship, in the scene.</summary>
public sealed class StarsIn3D : Component
{
    public List<SpriteRenderer> Stars = [];

    /// <param name="count">From 6 on, fewer of a higher kind.</param>
    public void SetStars(int count) { }
}
