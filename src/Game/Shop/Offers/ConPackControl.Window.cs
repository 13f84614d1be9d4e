using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>Opening the window with the offered packs.</content>
public sealed partial class ConPackControl
{
    private int targetLTCId;
    private int shownGroup;
    private bool hasShownOffer;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    private static bool IsAtHome => GlobalConstData.CompairBattleStatus(BattleEnum.Home);

    /// <summary>Whether the window of the group was opened a short time ago, see <see cref="LTConditionReward.OpenCD"/>.</summary>
    public static bool WasShownLately(int group) => CountdownControl.CheckCDExist(StrConst.LT_CD + group);

    /// <summary>Keeps the window from opening by itself again for a number of seconds. To be called when the window has opened.</summary>
    public void StartShowCooldown(int group, int seconds)
    {
        var countdown = StrConst.LT_CD + group;
        CountdownControl.RemoveCDData(countdown);
        CountdownControl.RegisterCDData(countdown, CountdownManager.UnitTime + seconds, countdown, []);
        RedDotCtr.I.NotifyAll(RedDotType.ConPack_NotTap);
    }

    /// <summary>Opens the window with the packs that were offered last.</summary>
    public void TryOpenFirst()
    {
        if (IsAtHome && GetCount(currentGroup) > 0)
            UIModule.Show<ConPackUI>(currentGroup, 0);
    }

    private void TryShowTarget()
    {
        if (!IsAtHome || !activeGroups.TryGetValue(currentGroup, out var packs))
            return;
        UIModule.Show<ConPackUI>(currentGroup, Math.Max(0, packs.FindIndex(pack => pack.id == targetLTCId)));
        targetLTCId = 0;
    }

    private void TryOpenConPackById(LTConditionReward row)
    {
        if (IsAtHome)
            UIModule.Show<ConPackUI>(row.groupID, activeGroups[row.groupID].FindIndex(pack => pack.id == row.id));
    }

    private bool TryShowLTCGroup(int group, int packId, bool answersLack)
    {
        if (GetCount(group) == 0 || WasShownLately(group))
            return false;
        currentGroup = group;
        targetLTCId = packId;
        return TryPopUpOffer(answersLack);
    }

    // While HasShowConPack is set, the window that tells where to get the missing item stays closed, because the offer takes its place.
    // The flag is set before the offer opens, because an offer that can't open clears it at once.
    private void OfferForMissingItem(LTConditionReward row)
    {
        var before = UserItemControl.I.HasShowConPack;
        UserItemControl.I.HasShowConPack = true;
        if (!TryOpenLTC(row, answersLack: true))
            UserItemControl.I.HasShowConPack = before;
    }

    // Only one offer opens by itself on each visit to home; the player finds further ones behind their buttons there.
    private bool TryPopUpOffer(bool answersLack)
    {
        if (hasShownOffer)
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
            return false;
        }

        ShowLTC(isWanted: answersLack);
        return true;
    }

    private void ShowLTC(bool isWanted)
    {
        shownGroup = currentGroup;
        Action open = targetLTCId == 0 ? TryOpenFirst : TryShowTarget;
        PopUpManager.Instance.RegistPopUpPages(PopUpEnum.GiftPack, () =>
        {
            open();
            hasShownOffer = UIModule.GetUI<ConPackUI>() is not null;
        }, isWanted ? static () => UserItemControl.I.HasShowConPack = false : null, first: false, isOffer: !isWanted);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }
}
