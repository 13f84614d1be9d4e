/*
 * Checks how the player rises through the military ranks: paying for stars and titles, earning
 * experience from logs and videos, and the badges that point to this. The constructor unlocks the
 * feature, and tests then add items directly, open the window through OpenWindow or the menu
 * entry, and press its buttons. Results are read from the shared controls, mostly as the rank's id
 * and the remaining number of items, so a double payment would show up.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class MilitaryWindowTests : IDisposable
{
    private const int ExperienceItemId = 1007, ShortLogItemId = 1071;

    // As on a desktop, the player gets the rewards for videos without watching any.
    private readonly PlayerRun player = new(prepare: static () =>
    {
        // These answers are passed in with prepare, because the field's initializer runs before
        // the constructor's body, and the player would already exist there.
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    });

    /// <summary>
    /// The rank window is tied to a mission. That mission is marked as passed, so that the menu may
    /// open the window.
    /// </summary>
    public MilitaryWindowTests() => PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.MilitaryRankUI))!);

    public void Dispose() => player.Dispose();

    private static MilitaryControl MilitaryControl => MilitaryControl.I;

    private static UserItemControl UserItemControl => UserItemControl.I;

    private static SceneObject PowerMessageView => FerroxEntry.GetModule<UIModule>().GetUI<MessageUI>()!.Get("Message_zongzhanli");

    /// <summary>
    /// This is read anew at every use, so after an upgrade it is the next rank. A test that needs
    /// the old rank has to store it first.
    /// </summary>
    private static military CurrentRank => MilitaryControl.GetCurrentMilitary()!;

    [Fact]
    public void ARedDotMarksAnAffordableMilitaryStarUntilPaid()
    {
        var dot = WindowActions.FindWindow<UserStateUI>()!.Get("CommenEnterItem").Transform.Find("Enter/Badge")!.SceneObject;
        // This pays for one upgrade and leaves 7, which is too little for the next, so the dot
        // must go out afterwards.
        UserItemControl.OnlyAddItem(ExperienceItemId, CurrentRank.Exp + 7);
        WindowActions.FindWindow<UserStateUI>()!.SwitchBtnList(true);
        Assert.True(dot.ActiveSelf);

        player.Game.PressEntryInGroup("CommenEnterItem", "btn_Military");
        player.Game.Press<MilitaryRankUI>("Btn_Upgrade");
        Assert.Equal((2, 7), (CurrentRank.id, UserItemControl.GetItemNum(ExperienceItemId)));
        // The star lights up only when it has flown to its place.
        var stars = WindowActions.FindWindow<MilitaryRankUI>()!.Get<StarItem>("Panel_star");
        var star = stars.GetLastLitMilitaryTick(2, CurrentRank.starLimit)!;
        player.Game.RunUntil(() => star.Sprite is not null);
        Assert.EndsWith("icon_kedu1", star.Sprite!.Name);
        player.Game.RunFrames(60);
        Assert.EndsWith("icon_kedu2", star.Sprite!.Name);
        player.Game.Press<MilitaryRankUI>("Btn_Back");
        player.Game.RunUntil(static () => WindowActions.FindWindow<MilitaryRankUI>() is null);
        Assert.False(dot.ActiveSelf);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AMilitaryTitleCostsItsFullPriceAndIsPresented()
    {
        // Early ranks cost just experience. This climbs to the first one that also asks for an
        // item, given in UpStarItem as id and amount.
        while (CurrentRank.UpStarItem.Length == 0)
            MilitaryControl.RaiseLevel();
        var left = CurrentRank;
        UserItemControl.OnlyAddItem(ExperienceItemId, left.Exp);
        OpenWindow();
        player.Game.Press<MilitaryRankUI>("Btn_Upgrade");
        player.Game.RunUntil(static () => WindowActions.FindWindow<LackingItemUI>() is not null);
        // The experience would have sufficed, but without the item nothing may be taken and the
        // rank must stay.
        Assert.Equal((left.id, left.Exp), (CurrentRank.id, UserItemControl.GetItemNum(ExperienceItemId)));
        WindowActions.FindWindow<LackingItemUI>()!.CloseSelf();
        player.Game.RunUntil(static () => WindowActions.FindWindow<LackingItemUI>() is null);

        UserItemControl.OnlyAddItem(left.UpStarItem[0], left.UpStarItem[1]);
        // The price in experience is still there from before, so exactly this million must remain
        // after one upgrade.
        UserItemControl.OnlyAddItem(ExperienceItemId, 1_000_000);
        player.Game.Press<MilitaryRankUI>("Btn_Upgrade");
        // A second press right after the first must not buy another rank, although plenty of
        // experience is left.
        WindowActions.FindWindow<MilitaryRankUI>()!.Get<Button>("Btn_Upgrade").OnSubmit();
        Assert.Equal(
            (left.id + 1, 1_000_000, 0),
            (CurrentRank.id, UserItemControl.GetItemNum(ExperienceItemId), UserItemControl.GetItemNum(left.UpStarItem[0])));
        player.Game.RunUntil(static () => WindowActions.FindWindow<MilitaryPromoteRankUI>() is not null);
        // The message about more power would cover the title, so it has to wait.
        player.Game.RunFrames(90);
        Assert.False(PowerMessageView.ActiveSelf);
        // The line shows what the promotion adds, so it is compared with the difference between
        // the new rank and the stored one.
        var attackLine = WindowActions.FindWindow<MilitaryPromoteRankUI>()!.Get<PropertiesShowItem>("PropertiesShowItem0");
        Assert.Equal($"{CurrentRank.AddATK - left.AddATK}", attackLine.text2!.Content);
        player.Game.Press<MilitaryPromoteRankUI>("btnBGClose");
        player.Game.RunUntil(static () => PowerMessageView.ActiveSelf);
    }

    [Fact]
    public void AVideoIsRewardedEvenIfItsWindowHasClosed()
    {
        // This overrides the prepared answers: the reward now depends on a video that has to be
        // played.
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["getRemoveAdsState"], platform.Answers["isVideoReadyStatic"]) = (0, true);
        var window = OpenWindow();
        window.Get<BtnVideo>("Btn_Video").OnSubmit();
        window.CloseSelf();
        player.Game.RunFrames(60);
        // The platform reports the end of the video to the SDK's object, not to the window. The
        // 120 minutes of experience therefore arrive although the window is closed.
        VexaSDKManager.Instance.SceneObject.CallOnComponents("afterVideo", """{"videoFlag":"0","result":"0"}""");
        Assert.Equal(120 * MilitaryControl.ExperiencePerMinute, UserItemControl.GetItemNum(ExperienceItemId));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void LogsAndVideosGiveMilitaryExperience()
    {
        var (window, rate) = (OpenWindow(), MilitaryControl.ExperiencePerMinute);
        // Without any logs, the exchange leads to the window for missing items.
        window.Get<Button>("Btn_exchange2").OnSubmit();
        player.Game.RunUntil(static () => WindowActions.FindWindow<LackingItemUI>() is not null);
        WindowActions.FindWindow<LackingItemUI>()!.CloseSelf();
        UserItemControl.OnlyAddItem(ShortLogItemId, 3);
        // The first button trades one log for 15 minutes of experience. The second trades all that
        // are left, so three logs give 45 minutes in total.
        player.Game.Press<MilitaryRankUI>("Btn_exchange1");
        Assert.Equal((15 * rate, 2), (UserItemControl.GetItemNum(ExperienceItemId), UserItemControl.GetItemNum(ShortLogItemId)));
        player.Game.Press<MilitaryRankUI>("Btn_exchange2");
        Assert.Equal((45 * rate, 0), (UserItemControl.GetItemNum(ExperienceItemId), UserItemControl.GetItemNum(ShortLogItemId)));
        // Five videos count and the sixth gives nothing: the total stops at 45 + 5 * 120 = 645
        // minutes.
        for (var i = 0; i < 6; i++)
        {
            window.Get<BtnVideo>("Btn_Video").OnSubmit();
            // The second half of a double tap must take nothing.
            window.Get<BtnVideo>("Btn_Video").OnSubmit();
            player.Game.RunFrames(30);
            Assert.Equal((45 + Math.Min(i + 1, 5) * 120) * rate, UserItemControl.GetItemNum(ExperienceItemId));
        }

        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheVideoBadgeIsHiddenWhileThePlayerCanRankUp()
    {
        // The division rounds down, so one more log makes sure that the experience suffices. With
        // a price of 100 and 30 per log, 3 + 1 logs give 120.
        UserItemControl.OnlyAddItem(ShortLogItemId, (CurrentRank.Exp / (15 * MilitaryControl.ExperiencePerMinute)) + 1);
        var badge = OpenWindow().Get("eff");
        Assert.True(badge.ActiveSelf);
        player.Game.Press<MilitaryRankUI>("Btn_exchange2");
        Assert.False(badge.ActiveSelf);
        player.Game.Press<MilitaryRankUI>("Btn_Upgrade");
        // The upgrade has used up the experience except for a small rest, so videos are worth
        // pointing out again.
        Assert.True(badge.ActiveSelf);
    }

    [Fact]
    public void TheRankListOpensAtThePlayersRank()
    {
        while (CurrentRank.id < 10)
            MilitaryControl.RaiseLevel();
        FerroxEntry.GetModule<UIModule>().Show<MilitaryRankPreviewUI>();
        player.Game.RunFrames(20);
        // The list starts with the highest rank, so a row's index is turned into an id: index 20
        // is rank 10.
        var shown = WindowActions.FindWindow<MilitaryRankPreviewUI>()!.Get("item_Content").GetComponentsInChildren<RenderItem>()
            .OrderBy(static row => row.rect!.Index)
            .Select(static row => 30 - row.rect!.Index).ToList();
        Assert.Contains(12, shown);
        Assert.Contains(10, shown);
        // Ranks near the player's own are in view, while rank 14, four rows further up, must
        // already be outside.
        Assert.DoesNotContain(14, shown);
    }

    /// <summary>
    /// The window is opened by the same message that the home menu handles. The 20 extra frames
    /// give it time to settle before a test presses anything.
    /// </summary>
    private MilitaryRankUI OpenWindow()
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.MilitaryRankUI);
        player.Game.RunUntil(static () => WindowActions.FindWindow<MilitaryRankUI>() is not null);
        player.Game.RunFrames(20);
        return WindowActions.FindWindow<MilitaryRankUI>()!;
    }
}
