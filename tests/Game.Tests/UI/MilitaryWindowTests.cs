using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class MilitaryWindowTests : IDisposable
{
    private const int Experience = 1007, ShortLog = 1071;

    // As on a desktop, the player gets the rewards for videos without watching any.
    private readonly PlayerRun player = new(prepare: static () =>
    {
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    });

    public MilitaryWindowTests() => PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.MilitaryRankUI))!);

    public void Dispose() => player.Dispose();

    private static MilitaryControl Military => MilitaryControl.I;

    private static UserItemControl Bag => UserItemControl.I;

    private static SceneObject PowerNews => FerroxEntry.GetModule<UIModule>().GetUI<MessageUI>()!.Get("Message_zongzhanli");

    private static military Rank => Military.GetCurrentMilitary()!;

    [Fact]
    public void ARedDotMarksAnAffordableMilitaryStarUntilPaid()
    {
        var dot = WindowHands.Find<UserStateUI>()!.Get("CommenEnterItem").Transform.Find("Enter/Badge")!.SceneObject;
        Bag.OnlyAddItem(Experience, Rank.Exp + 7);
        WindowHands.Find<UserStateUI>()!.SwitchBtnList(true);
        Assert.True(dot.ActiveSelf);

        player.Game.PressInGroup("CommenEnterItem", "btn_Military");
        player.Game.Press<MilitaryRankUI>("Btn_Upgrade");
        Assert.Equal((2, 7), (Rank.id, Bag.GetItemNum(Experience)));
        // The star lights up only when it has flown to its place.
        var stars = WindowHands.Find<MilitaryRankUI>()!.Get<StarItem>("Panel_star");
        var star = stars.GetMilitaryTick(2, Rank.starLimit)!;
        player.Game.FrameUntil(() => star.Sprite is not null);
        Assert.EndsWith("icon_kedu1", star.Sprite!.Name);
        player.Game.Frame(60);
        Assert.EndsWith("icon_kedu2", star.Sprite!.Name);
        player.Game.Press<MilitaryRankUI>("Btn_Back");
        player.Game.FrameUntil(static () => WindowHands.Find<MilitaryRankUI>() is null);
        Assert.False(dot.ActiveSelf);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AMilitaryTitleCostsItsFullPriceAndIsPresented()
    {
        while (Rank.UpStarItem.Length == 0)
            Military.RaiseLevel();
        var left = Rank;
        Bag.OnlyAddItem(Experience, left.Exp);
        Open();
        player.Game.Press<MilitaryRankUI>("Btn_Upgrade");
        player.Game.FrameUntil(static () => WindowHands.Find<LackingItemUI>() is not null);
        Assert.Equal((left.id, left.Exp), (Rank.id, Bag.GetItemNum(Experience)));
        WindowHands.Find<LackingItemUI>()!.CloseSelf();
        player.Game.FrameUntil(static () => WindowHands.Find<LackingItemUI>() is null);

        Bag.OnlyAddItem(left.UpStarItem[0], left.UpStarItem[1]);
        Bag.OnlyAddItem(Experience, 1_000_000);
        player.Game.Press<MilitaryRankUI>("Btn_Upgrade");
        WindowHands.Find<MilitaryRankUI>()!.Get<Button>("Btn_Upgrade").OnSubmit();
        Assert.Equal((left.id + 1, 1_000_000, 0), (Rank.id, Bag.GetItemNum(Experience), Bag.GetItemNum(left.UpStarItem[0])));
        player.Game.FrameUntil(static () => WindowHands.Find<MilitaryPromoteRankUI>() is not null);
        // The message about more power would cover the title, so it has to wait.
        player.Game.Frame(90);
        Assert.False(PowerNews.ActiveSelf);
        Assert.Equal($"{Rank.AddATK - left.AddATK}", WindowHands.Find<MilitaryPromoteRankUI>()!.Get<PropertiesShowItem>("PropertiesShowItem0").text2!.Content);
        player.Game.Press<MilitaryPromoteRankUI>("btnBGClose");
        player.Game.FrameUntil(static () => PowerNews.ActiveSelf);
    }

    [Fact]
    public void AVideoIsRewardedEvenIfItsWindowHasClosed()
    {
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["getRemoveAdsState"], platform.Answers["isVideoReadyStatic"]) = (0, true);
        var window = Open();
        window.Get<BtnVideo>("Btn_Video").OnSubmit();
        window.CloseSelf();
        player.Game.Frame(60);
        VexaSDKManager.Instance.SceneObject.CallOnComponents("afterVideo", """{"videoFlag":"0","result":"0"}""");
        Assert.Equal(120 * MilitaryControl.ExperiencePerMinute, Bag.GetItemNum(Experience));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void LogsAndVideosGiveMilitaryExperience()
    {
        var (window, rate) = (Open(), MilitaryControl.ExperiencePerMinute);
        window.Get<Button>("Btn_exchange2").OnSubmit();
        player.Game.FrameUntil(static () => WindowHands.Find<LackingItemUI>() is not null);
        WindowHands.Find<LackingItemUI>()!.CloseSelf();
        Bag.OnlyAddItem(ShortLog, 3);
        player.Game.Press<MilitaryRankUI>("Btn_exchange1");
        Assert.Equal((15 * rate, 2), (Bag.GetItemNum(Experience), Bag.GetItemNum(ShortLog)));
        player.Game.Press<MilitaryRankUI>("Btn_exchange2");
        Assert.Equal((45 * rate, 0), (Bag.GetItemNum(Experience), Bag.GetItemNum(ShortLog)));
        for (var i = 0; i < 6; i++)
        {
            window.Get<BtnVideo>("Btn_Video").OnSubmit();
            // The second half of a double tap must take nothing.
            window.Get<BtnVideo>("Btn_Video").OnSubmit();
            player.Game.Frame(30);
            Assert.Equal((45 + Math.Min(i + 1, 5) * 120) * rate, Bag.GetItemNum(Experience));
        }

        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheVideoBadgeIsHiddenWhileThePlayerCanRankUp()
    {
        Bag.OnlyAddItem(ShortLog, (Rank.Exp / (15 * MilitaryControl.ExperiencePerMinute)) + 1);
        var badge = Open().Get("eff");
        Assert.True(badge.ActiveSelf);
        player.Game.Press<MilitaryRankUI>("Btn_exchange2");
        Assert.False(badge.ActiveSelf);
        player.Game.Press<MilitaryRankUI>("Btn_Upgrade");
        Assert.True(badge.ActiveSelf);
    }

    [Fact]
    public void TheRankListOpensAtThePlayersRank()
    {
        while (Rank.id < 10)
            Military.RaiseLevel();
        FerroxEntry.GetModule<UIModule>().Show<MilitaryRankPreviewUI>();
        player.Game.Frame(20);
        var shown = WindowHands.Find<MilitaryRankPreviewUI>()!.Get("item_Content").GetComponentsInChildren<RenderItem>()
            .OrderBy(static row => row.rect!.Index)
            .Select(static row => 30 - row.rect!.Index).ToList();
        Assert.Contains(12, shown);
        Assert.Contains(10, shown);
        Assert.DoesNotContain(14, shown);
    }

    private MilitaryRankUI Open()
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.MilitaryRankUI);
        player.Game.FrameUntil(static () => WindowHands.Find<MilitaryRankUI>() is not null);
        player.Game.Frame(20);
        return WindowHands.Find<MilitaryRankUI>()!;
    }
}
