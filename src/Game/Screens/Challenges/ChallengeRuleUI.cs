/*
 * Does nothing beyond closing itself from either of two buttons and trying to show a banner while
 * it is open.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Explains the rules for fights against bosses.</summary>
public sealed class ChallengeRuleUI : UIOrderBase
{
    public ChallengeRuleUI() => Weight = 100;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<Button>("closeBtn").AddClick(CloseSelf);
        BannerADControl.I.TryShowDuringWindow(this);
    }
}
