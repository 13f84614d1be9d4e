namespace Proj_pavik.UI.MainMenu;

/// <summary>Raises a slot past a break. Opened with the slot.</summary>
[StandIn("ship screens")]
public sealed class EquipUpStepUI : UIOrderBase
{
    public void ShowUpStepUI(int slot) { }
}
