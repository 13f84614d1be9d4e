namespace Proj_pavik;

/// <summary>
/// A badge on the corner of a button: how many things the player can take or read there,
/// "!" for one new thing, or a small arrow if something can be improved.
/// </summary>
public sealed class KitBadge : Component
{
    // There is room for two digits.
    private const int MaxDisplayedCount = 99;

    public Text Words = null!;
    public SceneObject Plate = null!;
    public SceneObject Arrow = null!;

    /// <summary>The text of the badge; if it is empty, the badge is hidden.</summary>
    public string Content
    {
        get => SceneObject.ActiveSelf ? Words.Content : "";
        set
        {
            SceneObject.SetActive(value.Length > 0);
            Words.Content = value;
        }
    }

    /// <summary>Whether the badge shows only the arrow.</summary>
    public bool IsArrow
    {
        get => Arrow.ActiveSelf;
        set
        {
            Arrow.SetActive(value);
            Plate.SetActive(!value);
            Words.SceneObject.SetActive(!value);
        }
    }

    /// <param name="count">The number on the badge; 0 hides the badge.</param>
    public void Show(int count) => Content = count > 0 ? $"{Math.Min(count, MaxDisplayedCount)}" : "";

    public void Show(RedDotBadge badge)
    {
        IsArrow = !badge.NeedsAttention;
        if (badge.Count > 0)
            Show(badge.Count);
        else
            Content = badge == RedDotBadge.None ? "" : "!";
    }
}
