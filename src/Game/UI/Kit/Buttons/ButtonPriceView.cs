namespace Proj_pavik;

/// <summary>Shows the price of a button: one or more items with their counts. The number of items is limited by the tags in its template.</summary>
public sealed class ButtonPriceView : Component, ILayoutElement
{
    public PriceTag[] Tags = [];

    // Where the price stands if the button has a tray for it. Without a tray, the button's layout group places the price beside the words.
    [TemplateField] private (Vector2 From, Vector2 To, Vector2 Position, Vector2 Size) trayLayout;

    /// <summary>How many items the price consists of.</summary>
    public int ItemCount { get; private set; }

    /// <summary>The smallest width of the price, which is that of its contents. If a button has too little space, its words are made smaller instead.</summary>
    public float MinWidth => GetComponent<HorizontalLayoutGroup>()?.PreferredWidth ?? -1;

    public float Width => ((RectTransform)Transform).Rect.Width;

    /// <summary>Called when the width of the price has changed. This also happens when a hidden page opens, because the price has no width before.</summary>
    public Action? Resized { get; set; }

    /// <summary>Called when the player's items have changed while the price is visible, with whether the player can pay now.</summary>
    public Action<bool>? AffordabilityChanged { get; set; }

    /// <returns>Whether the player can pay the price.</returns>
    public bool Show(ReadOnlySpan<UserItemData> price)
    {
        if (price.Length > Tags.Length)
            Log.Warning($"{this} has room for {Tags.Length} of {price.Length} items; the rest is not shown.");
        ItemCount = Math.Min(price.Length, Tags.Length);
        var isPaid = true;
        for (var i = 0; i < Tags.Length; i++)
        {
            Tags[i].SceneObject.SetActive(i < ItemCount);
            if (i < ItemCount)
                isPaid &= Tags[i].Show(price[i]);
        }

        return isPaid;
    }

    /// <summary>Returns whether the price is exactly this item with this count.</summary>
    public bool ShowsOnly(UserItemData item) => ItemCount == 1 && (Tags[0].Item.ID, Tags[0].Item.Num) == (item.ID, item.Num);

    /// <summary>Returns whether the item is a part of the price.</summary>
    public bool IncludesItem(int item) => Tags.Take(ItemCount).Any(tag => tag.Item.ID == item);

    /// <summary>Places the price in a tray at the right end of the button, or beside the words.</summary>
    public void SetInTray(bool isOn)
    {
        if (GetComponent<LayoutElement>() is not { } place || place.IgnoresLayout == isOn)
            return;
        var rect = SceneObject.RectTransform;
        if (isOn)
            (rect.AnchorMin, rect.AnchorMax, rect.AnchoredPosition, rect.SizeDelta) = trayLayout;
        else
            trayLayout = (rect.AnchorMin, rect.AnchorMax, rect.AnchoredPosition, rect.SizeDelta);
        GetComponent<Image>()?.Enabled = isOn;
        place.IgnoresLayout = isOn;
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < ItemCount; i++)
        {
            if (!Tags[i].IsOutdated)
                continue;
            var isPaid = Show([.. Tags.Take(ItemCount).Select(static tag => tag.Item)]);
            AffordabilityChanged?.Invoke(isPaid);
            return;
        }
    }

    protected override void OnRectResized() => Resized?.Invoke();
}
