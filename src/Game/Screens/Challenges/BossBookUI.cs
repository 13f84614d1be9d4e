namespace Proj_pavik.UI.MainMenu;

/// <summary>Tells of all bosses: those that were met, and where the others wait.</summary>
public sealed class BossBookUI : UIOrderBase
{
    public BossBookUI() => Weight = 60;

    public override void Refresh() => Run(Cells<bossBookItem>("ScrollView").ShowOneByOne(BossInfoDictionary.GetParamList(), static (cell, boss) => cell.InitItem(boss)));

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_return").AddClick(CloseSelf);
    }
}
