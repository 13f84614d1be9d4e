namespace Proj_pavik.UI.MainMenu;

/// <summary>What the ships wear, and the bag beside it.</summary>
[StandIn("ship screens")]
public sealed class EquipmentUI : UIOrderBase
{
    public EquipUIState state { get; private set; }

    /// <summary>Draws the level of the worn piece anew.</summary>
    public void UpdateEquipLv(int slot) { }

    /// <summary>What the screen is used for.</summary>
    public enum EquipUIState
    {
        InMain = 0,
        InSlotUp = 1,
        InEquipmentUp = 2,
    }
}
