namespace Proj_pavik;

/// <summary>The player's equipment: what there is, what is worn and what that gives.</summary>
public sealed partial class EquipmentControl : PropertiesControlBase<EquipmentControl>
{
    private static SetDataManager Settings => SetDataManager.Instance;

    public override void InitPlayerPropertiesListener()
    {
        RestoreWorn();
        base.InitPlayerPropertiesListener();
    }

    public override void InitAfterLogin()
    {
        // Another player may have come.
        Array.Clear(SlotUnlockCache);
        CheckEquipSuit();
        if (CustomInit)
            return;
        CustomInit = true;
        EquipmentDeveloperCommands.Register();
    }
}
