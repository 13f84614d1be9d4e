namespace Proj_pavik;

/// <summary>Shown while the player has enough pieces to unlock a new wingman.</summary>
[RedDot(RedDotType.Wingman_Unlock)]
public sealed class RedDotTrigger_Wingman_Unlock : NewItemRedDotTrigger
{
    protected override IEnumerable<int> GetCandidateIds()
        => PlayDataManager.Instance.CheckPassWithUnlock(UIEnum.WingmanCustomUI, showMessage: false)
            ? WingmanDictionary.GetParamList().Select(static row => row.id)
            : [];

    protected override bool CheckById(int id) => !WingmanControl.I.CheckOwnWingman(id) && CanPay(WingmanDictionary.GetParam(id)?.unlockItem);
}
