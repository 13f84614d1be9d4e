namespace Proj_pavik.UI.MainMenu;

/// <summary>Raises a slot, level by level. Opened with the slot.</summary>
[StandIn("ship screens")]
public sealed class EquipUpLevelUI : UIOrderBase
{
    public void ShowUpLevelUI(int slot) { }
}
