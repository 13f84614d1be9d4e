namespace Proj_pavik.UI.MainMenu;

/// <summary>Explains the rules of the season pass.</summary>
public sealed class MedalRuleTipUI : UIOrderBase
{
    public MedalRuleTipUI() => Weight = 200;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("BGCloseBtn").AddClick(CloseSelf);
    }
}
