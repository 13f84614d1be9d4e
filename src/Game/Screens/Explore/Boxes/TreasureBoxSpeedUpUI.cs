/*
 * Offers two ways to shorten the wait for one box. OpenNow pays with a key, unlocks the box and
 * takes its reward; SpeedUp takes two hours off the countdown after a video and leaves the reward
 * for later. Both close the window when they succeed. The place comes from the window argument,
 * and the box and its state are read from TreasureBoxControl each time.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window where a key opens a treasure box at once, or a video opens it earlier. Its argument is the place of the box.</summary>
public sealed class TreasureBoxSpeedUpUI : UIOrderBase
{
    private const int HoursSaved = 2;
    private const int SecondsPerHour = 3600;

    /// <summary>
    /// The shown count, the look of the button and the payment all use this one price, so they
    /// can't disagree.
    /// </summary>
    private static readonly UserItemData OpenNowPrice = new(TreasureBoxControl.KeyItemId, 1);

    public TreasureBoxSpeedUpUI() => Weight = 100;

    private static TreasureBoxControl TreasureBoxControl => TreasureBoxControl.I;

    /// <summary>Returns the place of the box that this window shows.</summary>
    public int GetTrenchID() => GetArg<int>(0);

    public override void Refresh()
    {
        Get<Text>("Text_count").Content = OwnedCountFormatter.Format(OpenNowPrice);
        // Only the look changes. The button still takes a tap without enough keys, and OpenNow
        // then lets TryUseItem report what is missing.
        Get<KitButton>("btn_unlock").Look = UserItemControl.I.IsItemEnough(OpenNowPrice.ID, OpenNowPrice.Num) ? ButtonLook.Go : ButtonLook.Unaffordable;
        // The key count above is updated even if the place no longer holds a box; the pictures
        // then stay as they are.
        if (TreasureBoxControl.GetBoxDetail(GetTrenchID()) is not { } box)
            return;
        Get<Image>("Image_box").ShowBox(box);
        Get<Image>("Image_boxbg").ShowBoxBackground(box);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_close").AddClick(CloseSelf);
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<Button>("btn_unlock").AddClick(OpenNow);
        Get<BtnVideo>("btn_speedup").newAddVideoPlayCallBack(SpeedUp, firstReport: $"{GetTrenchID()}", secondReport: "1");
        Get<BtnVideo>("btn_speedup").SetText(LangText.GetFormat("TreasureBoxSpeedUp_Sooner", HoursSaved));
        CallEveryFrame(ShowRemainingTime);
        // The number of keys can change while the window is open.
        Listen(MyGlobalEventType.UserData_Change, _ => Refresh());
        ShowRemainingTime();
    }

    private void ShowRemainingTime()
    {
        if (TreasureBoxControl.GetBoxState(GetTrenchID()) != TreasureBoxSlotState.Opening)
            return;
        var left = CountdownControl.I.GetCountdownTime(TreasureBoxControl.GetCountdownKey(GetTrenchID()));
        Get<Text>("Text_lefttime").Content = DateTools.SecondToHoursWithoutSecond(left);
    }

    /// <summary>
    /// A video that was not watched to the end changes nothing and leaves the window open.
    /// Otherwise the countdown is shortened by 2 * 3600 = 7200 seconds.
    /// </summary>
    private void SpeedUp(bool isWatched)
    {
        if (!isWatched)
            return;
        Get<BtnVideo>("btn_speedup").RecordUse();
        TreasureBoxControl.SpeedUp(GetTrenchID(), HoursSaved * SecondsPerHour);
        CloseSelf();
    }

    // The box may have opened by itself a moment ago, and then no key is needed.
    private void OpenNow()
    {
        var trench = GetTrenchID();
        if (TreasureBoxControl.GetBoxState(trench) == TreasureBoxSlotState.Opening)
        {
            // The key is paid before the box is unlocked. If the payment fails, the box stays as
            // it is and the window stays open.
            if (!UserItemControl.I.TryUseItem(ItemWay.消耗_解锁探索宝箱, OpenNowPrice.ID, OpenNowPrice.Num, showLack: true))
                return;
            TreasureBoxControl.UnlockTresureBox(trench);
        }

        // Reached with or without a payment, so a box that is already open gives its reward here
        // too.
        TreasureBoxControl.GetBoxReward(trench);
        CloseSelf();
    }
}
