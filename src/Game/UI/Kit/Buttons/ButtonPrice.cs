namespace Proj_pavik;

/// <summary>What a press of a button costs: up to as many items as its template has tags.</summary>
public sealed class ButtonPrice : Component, ILayoutElement
{
    public PriceTag[] Tags = [];

    // Where the tray is: beside the words the price goes wherever their row has room.
    [TemplateField] private (Vector2 From, Vector2 To, Vector2 Position, Vector2 Size) tray;

    /// <summary>How many items it shows.</summary>
    public int Count { get; private set; }

    /// <summary>Beside the words it never gives way: they do.</summary>
    public float MinWidth => GetComponent<HorizontalLayoutGroup>()?.PreferredWidth ?? -1;

    public float Width => ((RectTransform)Transform).Rect.Width;

    /// <summary>Called when it has become wider or narrower: a price on a page that is still hidden gets its width once that opens.</summary>
    public Action? Resized { get; set; }

    /// <summary>Called when the bag has changed while the price is in sight, with whether it has all of it now.</summary>
    public Action<bool>? Renewed { get; set; }

    /// <returns>Whether the bag has all of it.</returns>
    public bool Show(ReadOnlySpan<UserItemData> price)
    {
        if (price.Length > Tags.Length)
            Log.Warning($"{this} has room for {Tags.Length} of {price.Length} items; the rest is not shown.");
        Count = Math.Min(price.Length, Tags.Length);
        var isPaid = true;
        for (var i = 0; i < Tags.Length; i++)
        {
            Tags[i].SceneObject.SetActive(i < Count);
            if (i < Count)
                isPaid &= Tags[i].Show(price[i]);
        }

        return isPaid;
    }

    /// <summary>Whether it is this one item, and as many.</summary>
    public bool Shows(UserItemData item) => Count == 1 && (Tags[0].Item.ID, Tags[0].Item.Num) == (item.ID, item.Num);

    /// <summary>Whether the item is a part of it.</summary>
    public bool Takes(int item) => Tags.Take(Count).Any(tag => tag.Item.ID == item);

    /// <summary>Lets the price into the right end of the button, or stands it beside the words.</summary>
    public void SetTray(bool isOn)
    {
        if (GetComponent<LayoutElement>() is not { } place || place.IgnoresLayout == isOn)
            return;
        var rect = SceneObject.RectTransform;
        if (isOn)
            (rect.AnchorMin, rect.AnchorMax, rect.AnchoredPosition, rect.SizeDelta) = tray;
        else
            tray = (rect.AnchorMin, rect.AnchorMax, rect.AnchoredPosition, rect.SizeDelta);
        GetComponent<Image>()?.Enabled = isOn;
        place.IgnoresLayout = isOn;
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < Count; i++)
        {
            if (!Tags[i].IsOutdated)
                continue;
            var isPaid = Show([.. Tags.Take(Count).Select(static tag => tag.Item)]);
            Renewed?.Invoke(isPaid);
            return;
        }
    }

    protected override void OnRectResized() => Resized?.Invoke();
}
