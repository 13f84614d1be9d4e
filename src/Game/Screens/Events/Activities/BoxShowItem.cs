namespace Proj_pavik.UI.MainMenu;

/// <summary>An item that the player can draw in the event of <see cref="CallOfShipUI"/>. A click opens the item's details.</summary>
public sealed class BoxShowItem : BaseItem
{
    private int item;

    /// <summary>Called when the player has clicked the item, before its details open.</summary>
    public Action<BoxShowItem>? onClick { get; set; }

    /// <param name="pair">The item's id and its count.</param>
    public void SetData(int[] pair)
    {
        item = pair[0];
        var row = STRItemDictionary.GetParam(item);
        gameObject.GetComponent<KitCell>()!.Show(row?.Rate ?? 0, row?.Sprite ?? "", $"x{pair[1]}");
        Get<Text>("text_name").Content = LangText.GetText(row?.Name ?? "");
    }

    public override void Dispose()
    {
        base.Dispose();
        onClick = null;
    }

    protected override void Awake() => gameObject.AddClick(() =>
    {
        onClick?.Invoke(this);
        UserItemControl.I.CheckItemDetail(item);
    });
}
