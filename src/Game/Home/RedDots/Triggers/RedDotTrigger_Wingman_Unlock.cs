namespace Proj_pavik;

/// <summary>There are pieces enough for a new wingman.</summary>
[RedDot(RedDotType.Wingman_Unlock)]
public sealed class RedDotTrigger_Wingman_Unlock : RedDotTriggerOfEach
{
    protected override bool CheckOne(int id) => WingmanDictionary.GetParam(id) is { } row && CanUnlock(row);

    protected override bool CheckAll()
    {
        if (!PlayDataManager.Instance.CheckPassWithUnlock(UIEnum.WingmanCustomUI, showMessage: false))
            return false;
        foreach (var row in WingmanDictionary.GetParamList())
            if (CanUnlock(row))
                return true;
        return false;
    }

    private static bool CanUnlock(Wingman row) => !WingmanControl.I.CheckOwnWingman(row.id) && CanPay(row.unlockItem);
}
