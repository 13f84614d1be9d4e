/*
 * Draws one prize and keeps its id, so that the tap handler, added once on creation, opens the
 * details of the item that SetItem received last.
 */
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The prize for a place in the race. A tap opens its details.</summary>
public sealed class RaceShip_Item_mingci : Component
{
    private static readonly Color TakenColor = new(0.5f, 0.5f, 0.5f);

    private int itemID;

    private KitCell Cell => GetComponent<KitCell>()!;

    public void SetItem(int id, int count, bool isTaken)
    {
        itemID = id;
        SceneObject.SetActive(ItemDropHelper.IsKnownItem(id));
        if (STRItemDictionary.GetParam(id) is not { } item)
            return;
        // A single item shows no number: a count of 1 gives an empty text, a count of 5 gives x5.
        Cell.Show(item.Rate, item.Sprite, count < 2 ? "" : $"x{count}");
        Cell.HasCheckMark = isTaken;
        Cell.Icon.Color = isTaken ? TakenColor : Color.White;
    }

    protected override void OnCreated()
        => GetComponent<Button>()!.AddClick(() => FerroxEntry.GetModule<UIModule>().Show<ItemDetalUI>(itemID));
}
