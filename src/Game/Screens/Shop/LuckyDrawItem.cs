/*
 * Shows one prize of the wheel, enlarges it while the light is on it, and opens the item's details
 * on a tap.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A field of the lucky wheel.</summary>
public sealed class LuckyDrawItem : BaseItem
{
    /// <summary>
    /// About 1.23, so a cell 176 wide looks 216 wide while lit.
    /// </summary>
    private const float LitSize = 216 / 176f;

    private int item;

    private KitCell Cell => Get<KitCell>("Cell");

    public void SetData(Fortunewheel field)
    {
        item = field.RId;
        if (STRItemDictionary.GetParam(item) is { } row)
            Cell.Show(row.Rate, row.Sprite, $"x{field.RNum}");
        // New data starts unlit, at normal size.
        SetState(isLit: false);
    }

    /// <summary>The beam falls on it, or leaves it.</summary>
    public void SetState(bool isLit)
    {
        Cell.IsChosen = isLit;
        Cell.Transform.LocalScale = new Vector3(isLit ? LitSize : 1);
    }

    protected override void Awake() => Get<Button>("Cell").AddClick(() => UserItemControl.I.CheckItemDetail(item));
}
