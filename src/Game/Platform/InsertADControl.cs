namespace Proj_pavik;

[StandIn("advertisements")]
public sealed class InsertADControl : RichControlBase<InsertADControl>
{
    /// <summary>May show an advertisement before a battle.</summary>
    public void CheckEnterBattle(int stageId, Action? shown) { }

    /// <summary>May show one when the player goes from tab to tab.</summary>
    public void CheckUISwitch() { }
}
