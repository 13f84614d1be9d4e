namespace Proj_pavik;

/// <summary>The player's equipment: all pieces, those that are worn, and the attributes that they add.</summary>
public sealed partial class EquipmentControl : PropertiesControlBase<EquipmentControl>
{
    private static SetDataManager SetDataManager => SetDataManager.Instance;

    public override void InitPlayerPropertiesListener()
    {
        RestoreEquippedPieces();
        base.InitPlayerPropertiesListener();
    }

    public override void InitAfterLogin()
    {
        // After an account switch, the cache still holds the slots of the previous player.
        Array.Clear(SlotUnlockCache);
        CheckEquipSuit();
        if (CustomInit)
            return;
        CustomInit = true;
        EquipmentDeveloperCommands.Register();
    }
}
