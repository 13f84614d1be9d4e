namespace Proj_pavik;

/// <summary>
/// A square cell for an item, ship or piece of equipment, framed in the colour of its rarity.
/// Below the icon are the count and a lamp for each step of rarity.
/// </summary>
public sealed class KitCell : Component
{
    private const int MaxLampCount = 8;
    private const int MinTightLampCount = 6;
    private const float LampSpacing = 1.06f;
    private const float TightLampSpacing = 0.82f;
    private const float LockedIconAlpha = 0.3f;
    private static readonly Color IconShadowColor = Color.FromBytes(7, 11, 38, 140);

    // The rarity whose frame is thicker than the others.
    private const int ThickFrameRarity = 6;

    public Image Frame = null!;
    public Image Icon = null!;
    public Text CountLabel = null!;
    public SpriteRow Lamps = null!;
    public SceneObject Ring = null!;
    public SceneObject CheckMark = null!;
    public SceneObject Lock = null!;
    public KitBadge CornerBadge = null!;

    private int rarity;

    /// <summary>The rarity, which decides the frame; 0 for an empty place.</summary>
    public int Rarity { get => rarity; set => SetRarityAndFrame(value, StrConst.GetItemBoxNameByRare(value)); }

    /// <summary>A number or a level below the icon; without it, the icon is larger.</summary>
    public string CountText
    {
        get => HasCount ? CountLabel.Content : "";
        set
        {
            CountLabel.Content = value;
            HasCount = value.Length > 0;
        }
    }

    public bool HasCount
    {
        get => CountLabel.SceneObject.ActiveSelf;
        set
        {
            CountLabel.SceneObject.SetActive(value);
            UpdateLayout();
        }
    }

    public bool IsChosen { get => Ring.ActiveSelf; set => Ring.SetActive(value); }

    /// <summary>Whether the cell has a tick, for instance because its item is selected, received or sold.</summary>
    public bool HasCheckMark { get => CheckMark.ActiveSelf; set => CheckMark.SetActive(value); }

    public bool IsLocked
    {
        get => Lock.ActiveSelf;
        set
        {
            Lock.SetActive(value);
            UpdateIconColor();
        }
    }

    /// <summary>Whether only the shadow of the icon is shown, to mark an empty place and what belongs there.</summary>
    public bool ShowsIconAsShadow
    {
        get;
        set
        {
            field = value;
            UpdateIconColor();
        }
    }

    /// <inheritdoc cref="KitBadge.Content"/>
    public string BadgeText { get => CornerBadge.Content; set => CornerBadge.Content = value; }

    /// <param name="sprite">The name of the icon; if it is empty, the cell shows no icon.</param>
    public void Show(int rarity, string sprite, string count)
    {
        Rarity = rarity;
        Icon.SceneObject.SetActive(sprite.Length > 0);
        if (sprite.Length > 0)
            Icon.SetSpriteAuto(sprite);
        CountText = count;
    }

    /// <summary>Sets the rarity, with a frame that may belong to another one. The lamps show the real rarity.</summary>
    public void SetRarityAndFrame(int rarity, string frameSprite)
    {
        this.rarity = rarity;
        Frame.SetSpriteAuto(frameSprite);
        Lamps.PlaceCount = Math.Clamp(rarity, 0, MaxLampCount);
        Lamps.Spacing = rarity < MinTightLampCount ? LampSpacing : TightLampSpacing;
        UpdateLayout();
    }

    protected override void OnRectResized() => UpdateLayout();

    private void UpdateIconColor()
    {
        if (ShowsIconAsShadow)
            Icon.Color = IconShadowColor;
        else
            Icon.Color = Color.White.WithAlpha(IsLocked ? LockedIconAlpha : 1);
    }

    // All sizes are shares of the cell's width, chosen so that nothing overlaps.
    private void UpdateLayout()
    {
        var size = ((RectTransform)Transform).Rect.Width;
        if (size <= 0)
            return;
        var type = size switch { < 150 => 30, < 236 => 36, _ => 44 };
        var room = HasCount ? size * 0.885f - type * 0.78f - 4 : size * 0.9f;
        var iconSize = Math.Min(size * 0.77f, room / 0.89f) * (rarity == ThickFrameRarity ? 0.93f : 1);
        Icon.RectTransform.SizeDelta = new Vector2(iconSize);
        Icon.RectTransform.AnchoredPosition = new Vector2(0, -(room - iconSize) / 2 - size * 0.028f);
        CountLabel.FontSize = type;
        CountLabel.RectTransform.SizeDelta = new Vector2(0, type * 1.3f);
        CountLabel.RectTransform.AnchoredPosition = new Vector2(0, size * 0.115f + type * 0.4f);
    }
}
