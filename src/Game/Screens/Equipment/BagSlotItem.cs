/*
 * Joins a BagSlotInfo to the scrolling list: one of the three Init methods gives the slot its
 * owner, which decides what a tap does, and the RenderItem callbacks then fill or empty the slot.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A cell of the bag, which shows different pieces while the player scrolls.</summary>
public sealed class BagSlotItem : BaseItem
{
    private BagSlotInfo slot = null!;
    private RenderItem? renderItem;

    public void InitItem(EquipmentUI screen)
    {
        slot.InitSlot(screen);
        InitLoopRenderItem();
    }

    public void InitUpgradeItem(EquipUpgradeUI window)
    {
        slot.SetAsUpLevel(window);
        InitLoopRenderItem();
    }

    public void InitDecomposeItem(EquipDecomposeUI window)
    {
        slot.SetAsDecompose(window);
        InitLoopRenderItem();
    }

    protected override void InitializeComponent() => slot = Get<BagSlotInfo>("BaseSlotItem");

    private void InitLoopRenderItem()
    {
        // Repeated Init calls keep the first component; otherwise each call would add another one
        // with its own callbacks.
        if (renderItem is not null)
            return;
        renderItem = gameObject.AddComponent<RenderItem>();
        renderItem.AddListener(data => slot.ShowEquipInfo((EquipmentRunTimeData)data!), slot.SetDefaultInfo);
    }
}
