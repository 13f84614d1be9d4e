namespace Proj_pavik.UI.MainMenu;

/// <summary>Lists all bosses. If the player has not reached a boss yet, its entry names the mission where the boss appears.</summary>
public sealed class BossBookUI : UIOrderBase
{
    public BossBookUI() => Weight = 60;

    public override void Refresh()
        => Run(Cells<bossBookItem>("ScrollView").ShowOnePerFrame(BossInfoDictionary.GetParamList(), static (cell, boss) => cell.InitItem(boss)));

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_return").AddClick(CloseSelf);
    }
}
