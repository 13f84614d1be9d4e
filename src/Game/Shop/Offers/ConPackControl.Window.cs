using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>How the window of the packs comes to the player.</content>
public sealed partial class ConPackControl
{
    private int targetLTCId;
    private int shownGroup;
    private bool hasMetPlayer;

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    private static bool IsAtHome => GlobalConstData.CompairBattleStatus(BattleEnum.Home);

    /// <summary>Whether the group's window has opened not long ago, see <see cref="LTConditionReward.OpenCD"/>.</summary>
    public static bool WasShownLately(int group) => Countdowns.CheckCDExist(StrConst.LT_CD + group);

    /// <summary>The window has opened: it does not come by itself again for so many seconds.</summary>
    public void RememberShown(int group, int seconds)
    {
        var countdown = StrConst.LT_CD + group;
        Countdowns.RemoveCDData(countdown);
        Countdowns.RegisterCDData(countdown, CountdownManager.UnitTime + seconds, countdown, []);
        RedDotCtr.I.NotifyAll(RedDotType.ConPack_NotTap);
    }

    /// <summary>Opens the window with the packs that were offered last.</summary>
    public void TryOpenFirst()
    {
        if (IsAtHome && GetCount(currentGroup) > 0)
            Windows.Show<ConPackUI>(currentGroup, 0);
    }

    private void TryShowTarget()
    {
        if (!IsAtHome || !activeGroups.TryGetValue(currentGroup, out var packs))
            return;
        Windows.Show<ConPackUI>(currentGroup, Math.Max(0, packs.FindIndex(pack => pack.id == targetLTCId)));
        targetLTCId = 0;
    }

    private void TryOpenConPackById(LTConditionReward row)
    {
        if (IsAtHome)
            Windows.Show<ConPackUI>(row.groupID, activeGroups[row.groupID].FindIndex(pack => pack.id == row.id));
    }

    private bool TryShowLTCGroup(int group, int packId, bool answersLack)
    {
        if (GetCount(group) == 0 || WasShownLately(group))
            return false;
        (currentGroup, targetLTCId) = (group, packId);
        return MeetPlayer(answersLack);
    }

    // The offer takes the place of the window that tells where to get the item. That is said first, because a window that can't come takes it back at once.
    private void AnswerLack(LTConditionReward row)
    {
        var before = UserItemControl.I.HasShowConPack;
        UserItemControl.I.HasShowConPack = true;
        if (!TryOpenLTC(row, answersLack: true))
            UserItemControl.I.HasShowConPack = before;
    }

    // Nobody is stopped more than once each time he comes home; further offers wait there.
    private bool MeetPlayer(bool answersLack)
    {
        if (hasMetPlayer)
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
            hasMetPlayer = Windows.GetUI<ConPackUI>() is not null;
        }, isWanted ? static () => UserItemControl.I.HasShowConPack = false : null, first: false, isOffer: !isWanted);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }
}
