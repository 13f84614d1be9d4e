namespace Proj_pavik;

/// <summary>Shown while the player can pay for the next level of a wingman. If no wingman is named, a star that opens further levels counts as well.</summary>
[RedDot(RedDotType.Wingman_UPLevel, IsUpgradeHint = true)]
public sealed class RedDotTrigger_Wingman_Uplevel : ItemRedDotTrigger
{
    private static WingmanControl WingmanControl => WingmanControl.I;

    private static bool IsUnlocked
        => HomeControl.CheckJumpUI(UIEnum.WingmanCustomUI, showMessage: false) && HomeControl.CheckJumpUI(UIEnum.WMControl, showMessage: false);

    protected override bool CheckById(int id) => IsUnlocked && CanLevelUp(id);

    protected override bool CheckAny()
    {
        if (!IsUnlocked)
            return false;
        foreach (var row in WingmanDictionary.GetParamList())
            if (CanLevelUp(row.id) || CanRaiseLevelCap(row.id))
                return true;
        return false;
    }

    private static bool CanLevelUp(int id)
        => WingmanControl.CheckOwnWingman(id) && !WingmanControl.isFull(id) && CanPay(WingmanControl.GetWingmanProperties(id)?.Consume);

    private static bool CanRaiseLevelCap(int id)
        => WingmanControl.CheckOwnWingman(id) && WingmanControl.isFull(id) && !WingmanControl.isFullStar(id)
            && CanPay(WingmanControl.GetWingmanStarPro(id)?.Consume);
}
