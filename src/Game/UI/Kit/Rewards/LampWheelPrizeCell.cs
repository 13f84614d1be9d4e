/*
 * Shows one prize, enlarges it while the beam is on it, and opens the item's details on a click.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>One prize on a <see cref="LampWheel"/>.</summary>
public sealed class LampWheelPrizeCell : BaseItem
{
    private const float LitScale = 216 / 176f;

    private int itemId;

    private KitCell Cell => Get<KitCell>("Cell");

    public bool IsLit
    {
        get => Cell.IsChosen;
        set
        {
            Cell.IsChosen = value;
            Cell.Transform.LocalScale = new Vector3(value ? LitScale : 1);
        }
    }

    public void SetData(UserItemData prize)
    {
        // The click handler reads this field when clicked, so a refilled cell opens its current
        // prize.
        itemId = prize.ID;
        if (STRItemDictionary.GetParam(itemId) is { } row)
            Cell.Show(row.Rate, row.Sprite, $"x{prize.Num}");
        // A reused cell may still be lit; LampWheel lights the right one after filling them.
        IsLit = false;
    }

    protected override void Awake() => Get<Button>("Cell").AddClick(() => UserItemControl.I.CheckItemDetail(itemId));
}
