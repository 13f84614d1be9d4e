namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows one thing that a box or a call can bring; a click shows it in detail.</summary>
public sealed class BoxShowItem : BaseItem
{
    private int item;

    /// <summary>Runs before the detail opens.</summary>
    public Action<BoxShowItem>? onClick { get; set; }

    /// <param name="pair">The item and its count.</param>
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
