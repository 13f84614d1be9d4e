namespace Proj_pavik;

/// <summary>Shown while the player can pay for the next star of a wingman. For all wingmen together, those not unlocked yet count as well.</summary>
[RedDot(RedDotType.Wingman_UpStar, IsUpgradeHint = true)]
public sealed class RedDotTrigger_Wingman_UpStar : ItemRedDotTrigger
{
    private static WingmanControl WingmanControl => WingmanControl.I;

    private static bool IsUnlocked
        => HomeControl.CheckJumpUI(UIEnum.WingmanCustomUI, showMessage: false) && HomeControl.CheckJumpUI(UIEnum.WMControl, showMessage: false);

    protected override bool CheckById(int id) => IsUnlocked && WingmanControl.CheckWingmanUnlock(id) && CanUpgradeStar(id);

    protected override bool CheckAny()
    {
        if (!IsUnlocked)
            return false;
        foreach (var row in WingmanDictionary.GetParamList())
            if (CanUpgradeStar(row.id))
                return true;
        return false;
    }

    private static bool CanUpgradeStar(int id) => !WingmanControl.isFullStar(id) && CanPay(WingmanControl.GetWingmanStarPro(id)?.Consume);
}
