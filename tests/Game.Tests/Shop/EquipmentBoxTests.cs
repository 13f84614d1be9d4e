/*
 * Opens equipment boxes through the shop window and directly through EquipmentBox, and compares
 * the pieces, keys and diamonds with what was shown. WinMissionsAndOpenShop has to come first in
 * tests that tap in the shop, and again after a restart. Box rewards first appear in BoxRewardsUI,
 * where TakeAllRewards collects them; rewards for the number of boxes opened follow separately and
 * need Game.TakeRewards. That number is kept in the player's data under the name in
 * SupplyInfo.Count, so tests set it directly to reach a certain point.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class EquipmentBoxTests : IDisposable
{
    private const int UnlockMissionId = 2010;
    private const int CaseKeyItemId = 1066;
    private const int ThistleItemId = 60003;
    /// <summary>
    /// Each reward from this pool adds two keys, which makes the number of rewards countable.
    /// </summary>
    private const int TwoKeysPoolId = 109;

    // As on a desktop, the player gets the rewards for videos without watching any.
    private readonly PlayerRun player = new(new DateTime(2026, 3, 2, 10, 0, 0, DateTimeKind.Utc), prepare: static () =>
    {
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    });

    private static UserItemControl UserItemControl => UserItemControl.I;

    private static SupplyInfo MiddleEquipmentBox => SupplyInfoDictionary.GetParam((int)SupplyType.EquipmentBoxMiddle)!;

    /// <summary>
    /// Includes what the player owned before, so tests compare it with an earlier reading.
    /// </summary>
    private static int OwnedEquipmentCount => EquipmentControl.I.GetAllEquipment().Count;

    private GameRun Game => player.Game;

    public void Dispose() => player.Dispose();

    [Fact]
    public void FiveBoxesADayOpenForAVideoAndASecondVideoAddsAPiece()
    {
        WinMissionsAndOpenShop();
        // The object reads its counts from the player's data, so the same one is used after each
        // restart below.
        var (pieces, box) = (OwnedEquipmentCount, new EquipmentBox(SupplyInfoDictionary.GetParam((int)SupplyType.EquipmentBoxSmall)!));
        Tap(0, "Btn_Free");
        Game.Press<BoxRewardsUI>("Btn_Extra");
        // The button to collect must come back after the second video, while the one for an extra
        // piece must not, so the extra is given once.
        Game.RunUntil(static () => WindowActions.FindWindow<BoxRewardsUI>()!.Get("Btn_Obtain").ActiveSelf);
        Assert.False(WindowActions.FindWindow<BoxRewardsUI>()!.Get("Btn_Extra").ActiveSelf);
        TakeAllRewards();
        // Two pieces came from one box: the extra piece must not count as a box opened or use up a
        // free one.
        Assert.Equal((2, 1, 4, true), (OwnedEquipmentCount - pieces, box.OpenedCount, box.FreeBoxesLeft, box.IsOnCooldown));
        // During the cooldown, even a watched video opens nothing, so four boxes remain.
        box.OpenFreeBox(isWatched: true);
        Assert.Equal(4, box.FreeBoxesLeft);

        // Eleven minutes end the cooldown but do not bring back the used box; that takes a new
        // day.
        player.CloseAndRestart(TimeSpan.FromMinutes(11));
        Assert.Equal((4, false), (box.FreeBoxesLeft, box.IsOnCooldown));
        player.CloseAndRestart(TimeSpan.FromDays(1));
        Assert.Equal(5, box.FreeBoxesLeft);
        Assert.Empty(Game.Errors);
    }

    /// <summary>
    /// The chances depend on the number of boxes opened. The small box changes at 100: with 99
    /// opened, a normal piece has 90%, and with 100 it has 80%. The three values of each row add up
    /// to 100%.
    /// </summary>
    [Theory]
    [InlineData(SupplyType.EquipmentBoxSmall, 99, "90%", "9.5%", "0.5%")]
    [InlineData(SupplyType.EquipmentBoxSmall, 100, "80%", "19.3%", "0.7%")]
    [InlineData(SupplyType.EquipmentBoxMiddle, 0, "50%", "42%", "8%")]
    [InlineData(SupplyType.EquipmentBoxMiddle, 150, "15%", "75%", "10%")]
    public void BoxDetailsShowThePlayersCurrentChances(SupplyType box, int opened, params string[] chances)
    {
        // Count is the name under which the number is stored, not the number itself.
        PlayDataControl.I.SetData(SupplyInfoDictionary.GetParam((int)box)!.Count, opened);
        StoreControl.I.ShowBoxDetails(box);
        Game.RunUntil(static () => WindowActions.FindWindow<RuleUI>() is not null);
        Assert.Equal(
            chances,
            Array.ConvertAll<string, string>(
                ["Normal", "Rare", "Ultra"],
                static tier => WindowActions.FindWindow<RuleUI>()!.Get<Text>($"Txt_{tier}").Content.Split(' ')[^1]));
    }

    [Fact]
    public void TenBoxesCostKeysOrDiamondsAndAddAProgressReward()
    {
        WinMissionsAndOpenShop();
        var pieces = OwnedEquipmentCount;
        // Tops up the diamonds to exactly the price of ten boxes, so that a balance of 0 proves
        // that the full price was paid.
        Diamonds.GiveToPlayer(MiddleEquipmentBox.DiamondConsumeTen - UserItemControl.GetItemNum(Diamonds));
        CaseKeyItemId.GiveToPlayer(9);
        Tap(1, "Btn_LargeTen");
        TakeAllRewards();
        // Nine keys are one too few, so diamonds pay for everything and the keys stay. Keys and
        // diamonds are not mixed.
        Assert.Equal((0, 9, 10), (UserItemControl.GetItemNum(Diamonds), UserItemControl.GetItemNum(CaseKeyItemId), OwnedEquipmentCount - pieces));
        // The tenth box brings one more piece, which the player gets when the shop is in front again.
        Game.TakeRewards();
        Assert.Equal(11, OwnedEquipmentCount - pieces);

        UserItemControl.AddItem(new UserItemData(CaseKeyItemId, 1), ItemWayInfo.Default);
        // The tenth key changes the price on the button to ten keys, without opening the shop
        // again.
        Assert.True(FindOutlet(1, "Btn_LargeTen").GetComponent<KitButton>()!.ShowsPrice(new UserItemData(CaseKeyItemId, 10)));
        Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is null);
        Tap(1, "Btn_LargeTen");
        TakeAllRewards();
        // The 21 pieces are 11 from before and 10 new ones. The count is now 20, short of the next
        // reward at 25, so no further piece is added.
        Assert.Equal((0, 21), (UserItemControl.GetItemNum(CaseKeyItemId), OwnedEquipmentCount - pieces));

        // If no reward for opening boxes is left, none is shown.
        Game.RunUntil(static () => WindowActions.FindWindow<BoxRewardsUI>() is null);
        // Moves the count past the last reward. The shop is closed and opened again so that it is
        // built from the new number.
        PlayDataControl.I.SetData(MiddleEquipmentBox.Count, 1000);
        UIOrderManager.Instance.CloseAll();
        Game.RunFrames(60);
        WinMissionsAndOpenShop();
        Assert.False(FindOutlet(1, "Node_times").ActiveSelf);
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void TheShopShowsTheProgressRewardsThatBoxesWillGive()
    {
        WinMissionsAndOpenShop();
        var shown = GetPictureName(FindOutlet(1, "BoxRewardItem"));
        Game.Tap(FindOutlet(1, "Img_timesDi"));
        var list = ReadRewardPictures();
        // The picture in the shop must match the first entry of the list, as that is the next
        // reward.
        Assert.Equal(shown, list[0]);

        player.CloseAndRestart(TimeSpan.FromDays(1));
        WinMissionsAndOpenShop();
        Assert.Equal(shown, GetPictureName(FindOutlet(1, "BoxRewardItem")));
        // Pairs the counts 10, 25 and 50 with the three pictures read before the restart, so a
        // reward that was drawn anew would be noticed.
        foreach (var (opened, promised) in new[] { 10, 25, 50 }.Zip(list))
        {
            // Sets the count one short, so that the single box opened below, paid with one key,
            // reaches the reward.
            PlayDataControl.I.SetData(MiddleEquipmentBox.Count, opened - 1);
            CaseKeyItemId.GiveToPlayer(1);
            new EquipmentBox(MiddleEquipmentBox).BuyAndOpen(1);
            var reward = STRItemDictionary.GetParam(PlayDataControl.I.GetData(StrConst.EquipmentBoxPorgressRewardID))!;
            Assert.Equal(promised, EquipmentDictionary.GetParam(ItemEffectInterpreter.GetEquipmentKeyByEffect(reward.ItemEffectArray[0]))!.icon);
            TakeAllRewards();
            // Collects the extra reward as well, so that the next round starts with nothing
            // waiting.
            Game.TakeRewards();
        }

        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void OpeningTenBoxesGivesEveryRewardReachedOnTheWay()
    {
        WinMissionsAndOpenShop();
        CaseKeyItemId.GiveToPlayer(10);
        // The pools are pairs of a count and a pool: rewards at 3, 6, 10 and 11 boxes. Ten boxes
        // pass the first three and leave 11 as the next one.
        var box = new EquipmentBox(new SupplyInfo
        {
            id = MiddleEquipmentBox.id, Count = MiddleEquipmentBox.Count, KeyId = CaseKeyItemId, Extention = MiddleEquipmentBox.Extention,
            boxReward = [1, 1], exRewardPools = [3, TwoKeysPoolId, 6, TwoKeysPoolId, 10, TwoKeysPoolId, 11, TwoKeysPoolId],
        });
        box.BuyAndOpen(10);
        Assert.Equal(11, box.NextReward?.Count);
        TakeAllRewards();
        Game.TakeRewards();
        // Ten keys were spent, and three rewards of two keys each came back.
        Assert.Equal(6, UserItemControl.GetItemNum(CaseKeyItemId));
    }

    [Fact]
    public void TheRewardListScrollsAlongAndNewShipsArePresented()
    {
        var items = STRItemDictionary.GetParamList().Where(static item => item.Type == STRItemType.ToName && item.id < 5000).Take(19);
        // The ship's item comes first among 20 rewards. With 19 others behind it, the list is
        // longer than the window and has to scroll.
        TempDataManager.Instance.AddTempPackages([new(ThistleItemId, 1), .. items.Select(static item => new UserItemData(item.id, 1))], keepPending: false);
        StoreControl.I.ShowObtainDetail(SupplyType.Ultimate, ItemWayInfo.Default);
        Game.RunUntil(static () => WindowActions.FindWindow<BoxRewardsUI>() is not null);
        var content = WindowActions.FindWindow<BoxRewardsUI>()!.Get<ScrollView>("ScrollRewards").Content!;
        var first = content.AnchoredPosition.Y;
        Game.RunUntil(static () => WindowActions.FindWindow<GetShipUI>() is not null);
        Game.RunFrames(60);
        // While the ship is presented, the rewards cannot be collected; the button appears only
        // after that window closes.
        Assert.False(WindowActions.FindWindow<BoxRewardsUI>()!.Get("Btn_Obtain").ActiveSelf);
        Game.Press<GetShipUI>("btnBGClose");
        Game.RunUntil(static () => WindowActions.FindWindow<BoxRewardsUI>()!.Get("Btn_Obtain").ActiveSelf);
        // The list has four rows, and the window has room for three, so it has scrolled by one row.
        Assert.Equal((20, 205), (content.ChildCount, content.AnchoredPosition.Y - first));
        // However the window closes, the player gets the rewards.
        UIOrderManager.Instance.CloseAll();
        Assert.True(PlayerShipControl.I.CheckOwnShip(50003));
        // Nothing may be left waiting, or the rewards could be paid a second time.
        Assert.Empty(TempDataManager.Instance.GetMyTempPackages());
    }

    /// <summary>
    /// Waits for the window to close, since it would otherwise still cover what a test taps next.
    /// </summary>
    private void TakeAllRewards()
    {
        Game.Press<BoxRewardsUI>("Btn_Obtain");
        Game.RunUntil(static () => WindowActions.FindWindow<BoxRewardsUI>() is null);
    }

    /// <summary>
    /// The sprite's name is a path, and only its last part can be compared with an icon's name.
    /// </summary>
    private static string GetPictureName(SceneObject cell)
        => cell.GetComponent<Outlets>()!.Find("Img_Item")!.GetComponent<Image>()!.Sprite!.Name.Split('/')[^1];

    private string[] ReadRewardPictures()
    {
        Game.RunUntil(static () => WindowActions.FindWindow<EquipBoxProgressRewardUI>() is not null);
        Game.RunFrames(60);
        return [.. WindowActions.FindWindow<EquipBoxProgressRewardUI>()!.Cells<EqBoxProRewardItem>("item_Content")
            .Take(3)
            .Select(static cell => GetPictureName(cell.Get("BoxRewardItem")))];
    }

    private void Tap(int box, string button)
    {
        // The outlet is looked up again on each check, as its place on the screen can change while
        // the shop settles.
        Game.RunUntil(() => TapHitTest.FindTapPosition(FindOutlet(box, button)) is not null);
        Game.Tap(FindOutlet(box, button));
    }

    private static SceneObject FindOutlet(int box, string outlet)
    {
        var boxes = WindowActions.FindWindow<ShopUI>()!.Get("Content_EquimentBox").GetComponent<Outlets>()!.Find("EquipmentBoxParent")!.Transform;
        // The first child is not a box that the tests use, so box 0 is child 1 and box 1, the
        // middle one, is child 2.
        return boxes.GetChild(box + 1).GetComponent<Outlets>()!.Find(outlet)!;
    }

    private void WinMissionsAndOpenShop()
    {
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.id <= UnlockMissionId))
            PlayDataManager.Instance.SetMissionPass(mission);
        FerroxEntry.GetModule<UIModule>().Show<ShopUI>(SelectType.EquipmentBox);
        // An open window is not enough: its content must also be finished before outlets are
        // looked up.
        Game.RunUntil(static () => WindowActions.FindWindow<ShopUI>() is { isFinish: true });
        Game.RunFrames(60);
    }
}
