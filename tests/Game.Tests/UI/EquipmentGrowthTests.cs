/*
 * Drives the equipment windows of a running game through button presses, taps and a few direct
 * calls, then compares levels, item counts and window state with the game's tables. The
 * constructor passes the missions needed for scrapping and empties the gold, so that later gold
 * totals are exact. Most tests prepare pieces or slot levels through the control singletons, open
 * the equipment screen, and wait for each window before touching it. Those singletons belong to
 * the player run, which Dispose ends after each test.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests all ways to improve equipment, by taps alone, from the home screen on.</summary>
public sealed class EquipmentGrowthTests : IDisposable
{
    private const int PartsItemId = 2003, SealsItemId = 2004;
    private const int GunSlot = 0;
    /// <summary>
    /// Counts the level-up videos still left today: a finished video lowers it by one.
    /// </summary>
    private const string LevelVideosKey = "Daily_EquipLevelUpADCount";

    /// <summary>
    /// Makes the platform answer yes to both video questions, which the test of video level-ups
    /// relies on.
    /// </summary>
    private readonly PlayerRun player = new(prepare: static () =>
    {
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["isVideoReadyStatic"]) = (true, true);
    });

    public EquipmentGrowthTests()
    {
        // The last mission comes from the unlock table and is included, so the loop follows the
        // table if the unlock moves.
        for (var mission = 1001; mission <= HomeControl.GetUIUnlock(UIEnum.EquipDecomposeUI); mission++)
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(mission)!);
        SetItemCounts(Gold, 0);
    }

    private GameRun Game => player.Game;

    private static EquipmentControl EquipmentControl => EquipmentControl.I;

    private static ShipSlotControl ShipSlotControl => ShipSlotControl.I;

    private static UserItemControl UserItemControl => UserItemControl.I;

    public void Dispose() => player.Dispose();

    [Fact]
    public void EquipmentCanBeWornFedAndScrapped()
    {
        // Parts in the table start at 1 while slots start at 0, hence the GunSlot + 1.
        var guns = EquipmentDictionary.GetParamList().FindAll(static row => row is { part: GunSlot + 1, Rare: 1 });
        foreach (var row in guns)
            EquipmentControl.AddEquipment(row.id);
        OpenEquipment();
        Game.Tap(FindCells<EquipmentUI>("SlotScrollView")[0].SceneObject);
        Game.Press<EquipDetalUI>("btn_install");
        var piece = EquipmentControl.CurrentEquipment[GunSlot]!;
        Assert.NotNull(piece);

        Game.Press<EquipmentUI>("btn_decompose");
        Game.Press<EquipUpgradeUI>("btn_select");
        Game.Press<EquipUpgradeUI>("btn_ok");
        Game.Press<EquipUpgradeTipUI>("Btn_sure");
        // One gun is worn and one is fed, so two leave the bag. The fed gun's gain pays for level
        // 1, and only the rest stays as experience. With a gain of 50 and a cost of 30, for
        // instance, the piece would be at level 1 with 20.
        Assert.Equal(
            (1, guns[0].Expgain - piece.FindLevelRow(1)!.Exp, guns.Count - 2),
            (piece.Level, piece.curExp, EquipmentControl.GetSortedLstByPart(0).Count));
        Game.Press<EquipUpgradeUI>("CloseBtn");

        Game.Press<EquipmentUI>("btn_split");
        Game.RunUntil(static () => WindowActions.FindWindow<EquipDecomposeUI>() is not null);
        Game.RunFrames(20);
        // The first toggle in the group selects all pieces at once.
        Game.Tap(WindowActions.FindWindow<EquipDecomposeUI>()!.Get("TogGroup").Transform.FirstChild!.SceneObject);
        Game.Press<EquipDecomposeUI>("ConfirmBtn");
        Game.TakeRewards();
        // Gold started at 0, so the balance equals the scrap value of the guns that were left.
        // Skip(2) leaves out one row for the worn gun and one for the fed gun.
        Assert.Equal((guns.Skip(2).Sum(static row => row.splitRwds[1]), 0), (UserItemControl.GetItemNum(Gold), EquipmentControl.GetSortedLstByPart(0).Count));
        // The worn piece must survive the scrapping as the same object.
        Assert.Same(piece, Assert.Single(EquipmentControl.GetAllEquipment().Values));
        Game.Press<EquipDecomposeUI>("CloseBtn");
        Game.RunUntil(static () => WindowActions.FindWindow<EquipmentUI>() is not null);
        Assert.Empty(Game.Errors);
    }

    /// <summary>
    /// The list holds pieces of rarity 1 and 2. Against a rarity of 2 nothing rarer is lost, so
    /// feeding is highlighted. Against 1 the second piece is rarer, and the highlight moves to the
    /// button that keeps it.
    /// </summary>
    [Theory]
    [InlineData(2, ButtonLook.Go, ButtonLook.Plain)]
    [InlineData(1, ButtonLook.Plain, ButtonLook.Go)]
    public void FeedingIsHighlightedUnlessARarerPieceIsUsedUp(int rarity, ButtonLook feed, ButtonLook keep)
    {
        foreach (var rare in (int[])[1, 2])
            EquipmentControl.AddEquipment(EquipmentDictionary.GetParamList().Find(row => row.part == GunSlot + 1 && row.Rare == rare)!.id);
        var isFed = false;
        FerroxEntry.GetModule<UIModule>().Show<EquipUpgradeTipUI>(EquipmentControl.GetSortedLstByPart(0), (Action)(() => isFed = true), rarity);
        Game.RunUntil(static () => WindowActions.FindWindow<EquipUpgradeTipUI>() is not null);
        var window = WindowActions.FindWindow<EquipUpgradeTipUI>()!;
        // Confirming may take more than one press, so the loop goes on until the callback runs and
        // checks the highlight before each press.
        while (!isFed)
        {
            Assert.Equal((feed, keep), (window.Get<KitButton>("Btn_sure").Look, window.Get<KitButton>("Btn_cancle").Look));
            Game.Press<EquipUpgradeTipUI>("Btn_sure");
        }
    }

    [Fact]
    public void ASlotLevelsUpPastItsSealForTheTablePrice()
    {
        // Level 9 is one step before the seal. The normal window leads to 10, and only the step
        // window leads on to 11, so one test covers both kinds of upgrade.
        SetDataManager.Instance.SetData($"Slot_{GunSlot}", 9);
        SetItemCounts(Gold, 10_000, PartsItemId, 100, SealsItemId, 10);
        OpenEquipment();
        Game.Press<EquipmentUI>("btn_upLevel");
        Press<EquipUpLevelUI>("btn_upLevel");
        Assert.Equal(10, ShipSlotControl.GetSlotLevels(GunSlot));
        Press<EquipUpStepUI>("btn_upStep");
        Assert.Equal(11, ShipSlotControl.GetSlotLevels(GunSlot));
        Game.RunUntil(static () => WindowActions.FindWindow<EquipUpLevelUI>() is not null && WindowActions.FindWindow<EquipUpStepUI>() is null);
        // The consume column is a flat list of item id and count, such as 2003, 5, 2004, 1, which
        // Chunk cuts into pairs. A lookup is used because both rows may name the same item, and
        // because an item that neither names gives an empty group with the sum 0.
        var paid = SlotInfoDictionary.GetParam(10009)!.consume
            .Concat(SlotInfoDictionary.GetParam(10010)!.consume)
            .Chunk(2)
            .ToLookup(static pair => pair[0], static pair => pair[1]);
        Assert.Equal(
            (10_000 - paid[Gold].Sum(), 100 - paid[PartsItemId].Sum(), 10 - paid[SealsItemId].Sum()),
            (UserItemControl.GetItemNum(Gold), UserItemControl.GetItemNum(PartsItemId), UserItemControl.GetItemNum(SealsItemId)));

        // Chooses another slot on the equipment screen behind the window.
        Press<EquipUpLevelUI>("btn_return");
        Game.RunUntil(static () => WindowActions.FindWindow<EquipUpLevelUI>() is null);
        Game.Press<EquipmentUI>("btn_upLevel");
        // Waits until the window has really shown the gun slot, so that the first change below
        // starts from a known slot.
        Game.RunUntil(static () => SlotUpgradeUI.LastShownSlotIndex == GunSlot);
        var choices = WindowActions.FindWindow<EquipmentUI>()!.Get("EquipSlots").GetComponentsInChildren<Toggle>();
        // Goes to the next slot first and then back, so that each tap changes the selection.
        foreach (var slot in (int[])[GunSlot + 1, GunSlot])
        {
            Game.RunFrames(30);
            Game.Tap(choices[slot].SceneObject);
            Game.RunUntil(() => SlotUpgradeUI.LastShownSlotIndex == slot);
            // The tapped toggle must be on and must be the only one.
            Assert.Same(choices[slot], Assert.Single(choices, static choice => choice.IsOn));
        }

        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void AVideoLevelsUpTheSlotForWhichItWasStarted()
    {
        // Allows exactly two videos, one for each half of the test.
        DailyDataControl.I.SetData(LevelVideosKey, 2);
        OpenEquipment();
        Game.Press<EquipmentUI>("btn_upLevel");
        Press<EquipUpLevelUI>("btnADUpLevel");
        // Switches the window to the next slot while the video runs. The reward must still go to
        // the gun slot, so the slot has to be remembered at the press and not read from the window
        // at the end.
        WindowActions.FindWindow<EquipUpLevelUI>()!.ShowUpLevelUI(GunSlot + 1);
        EndVideo();
        Assert.Equal(
            (2, 1, 1),
            (ShipSlotControl.GetSlotLevels(GunSlot), ShipSlotControl.GetSlotLevels(GunSlot + 1), DailyDataControl.I.GetData(LevelVideosKey)));

        // This video is started for the second slot, which the window now shows. The window is
        // closed before the video ends, and the level must be granted all the same.
        Press<EquipUpLevelUI>("btnADUpLevel");
        Press<EquipUpLevelUI>("btn_return");
        Game.RunUntil(static () => WindowActions.FindWindow<EquipUpLevelUI>() is null);
        EndVideo();
        Assert.Equal(
            (2, 2, 0),
            (ShipSlotControl.GetSlotLevels(GunSlot), ShipSlotControl.GetSlotLevels(GunSlot + 1), DailyDataControl.I.GetData(LevelVideosKey)));

        // Nothing is left to pay with, so the press shows where to get more.
        Game.Press<EquipmentUI>("btn_upLevel");
        Press<EquipUpLevelUI>("btn_upLevel");
        Game.RunUntil(static () => WindowActions.FindWindow<LackingItemUI>() is not null);
        // The refused press must not have raised the level.
        Assert.Equal(2, ShipSlotControl.GetSlotLevels(GunSlot));
        Assert.Empty(Game.Errors);
    }

    // All slots before the tested slot are at the highest level.
    [Theory]
    [InlineData(GunSlot)]
    [InlineData(GunSlot + 2)]
    public void RedDotsLeadFromHomeToASlotThatCanLevelUp(int slot)
    {
        // Fills the earlier slots to the top so that the upgrade button has to skip them and
        // arrive at the tested slot.
        for (var before = 0; before < slot; before++)
            SetDataManager.Instance.SetData($"Slot_{before}", ConfigMgr.Instance.constSettingConfig.PartLevelMax);
        // Grants exactly the price of one level. That lights the badges, and paying it leaves
        // nothing for a second level, so they must go out again.
        SetItemCounts([.. ShipSlotControl.GetSlotInfoByIndex(slot)!.consume]);
        // Gives the badges time to follow the new item counts before they are read.
        Game.RunFrames(60);
        Assert.True(IsBadgeShown<HomeMenuUI>("HomeMenuWeapon"));
        OpenEquipment();
        Assert.True(IsBadgeShown<EquipmentUI>("btn_upLevel"));
        Game.Press<EquipmentUI>("btn_upLevel");
        Press<EquipUpLevelUI>("btn_upLevel");
        Assert.Equal(2, ShipSlotControl.GetSlotLevels(slot));
        Press<EquipUpLevelUI>("btn_return");
        Game.RunFrames(60);
        Assert.False(IsBadgeShown<EquipmentUI>("btn_upLevel"));
        Assert.False(IsBadgeShown<HomeMenuUI>("HomeMenuWeapon"));
    }

    [Fact]
    public void UpgradeWindowsSkipSlotsAndPiecesAtTheHighestLevel()
    {
        SetDataManager.Instance.SetData($"Slot_{GunSlot}", ConfigMgr.Instance.constSettingConfig.PartLevelMax);
        // Level 10 needs the step window, so the press below must open that window for the second
        // slot and not the plain level window.
        SetDataManager.Instance.SetData($"Slot_{GunSlot + 1}", 10);
        // These are part numbers, so they fill the gun slot and the one after it.
        foreach (var part in (int[])[GunSlot + 1, GunSlot + 2])
            EquipmentControl.AddEquipment(EquipmentDictionary.GetParamList().Find(row => row.part == part)!.id);
        // Walks over a copy, because wearing a piece takes it out of the bag while the loop runs.
        foreach (var piece in EquipmentControl.GetSortedLstByPart(0).ToArray())
            EquipmentControl.WearEquipment(piece);
        // Raises the worn gun to the Level of its table row, so that feeding has to pass it over
        // and start at the next slot.
        EquipmentControl.CurrentEquipment[GunSlot]!.Level = EquipmentControl.CurrentEquipment[GunSlot]!.equipment.Level;
        OpenEquipment();
        Game.Press<EquipmentUI>("btn_upLevel");
        // Accepts either window, so that a wrong choice of slot fails at the assertion below and
        // not as an endless wait.
        Game.RunUntil(static () => WindowActions.FindWindow<EquipUpStepUI>() is not null || WindowActions.FindWindow<EquipUpLevelUI>() is not null);
        Assert.Equal(GunSlot + 1, SlotUpgradeUI.LastShownSlotIndex);
        Press<EquipUpStepUI>("btn_return");
        Game.RunUntil(static () => WindowActions.FindWindow<EquipUpStepUI>() is null);
        Game.Press<EquipmentUI>("btn_decompose");
        Game.RunUntil(static () => WindowActions.FindWindow<EquipUpgradeUI>() is not null);
        Assert.Equal(GunSlot + 1, WindowActions.FindWindow<EquipUpgradeUI>()!.CurIndex);
    }

    [Fact]
    public void ScrappingABetterPieceAsksForConfirmation()
    {
        foreach (var rarity in (int[])[1, 2])
            EquipmentControl.AddEquipment(EquipmentDictionary.GetParamList().Find(row => row.part == GunSlot + 1 && row.Rare == rarity)!.id);
        OpenEquipment();
        Game.Press<EquipmentUI>("btn_split");
        Game.RunUntil(static () => WindowActions.FindWindow<EquipDecomposeUI>() is not null);
        Game.RunFrames(20);
        var tabs = WindowActions.FindWindow<EquipDecomposeUI>()!.Get("TogGroup").GetComponentsInChildren<Toggle>();
        Game.Tap(tabs[0].SceneObject);
        // The first tab switches all the others on with it.
        Assert.All(tabs, static tab => Assert.True(tab.IsOn));
        // Takes the common pieces out of the selection again. The values below are negated, so
        // false means selected: the rarer piece comes first and is still chosen, the common one is
        // not.
        Game.Tap(tabs[1].SceneObject);
        Assert.Equal([false, true], FindCells<EquipDecomposeUI>("Loop").Take(2).Select(static cell => !cell.selImg.ActiveSelf));
        Game.Press<EquipDecomposeUI>("ConfirmBtn");
        Game.RunUntil(static () => WindowActions.FindWindow<UniversalTipUI>() is not null);
        // The highlighted right button is the one that backs out, as the unchanged count of two
        // pieces shows after it is pressed.
        Assert.Equal(
            [ButtonLook.Plain, ButtonLook.Go],
            new[] { "btn_left", "btn_right" }.Select(static button => WindowActions.FindWindow<UniversalTipUI>()!.Get<KitButton>(button).Look));
        Game.Press<UniversalTipUI>("btn_right");
        Game.RunUntil(static () => WindowActions.FindWindow<UniversalTipUI>() is null);
        Assert.Equal(2, EquipmentControl.GetAllEquipment().Count);

        // The first press clears the selection, and the second one closes the window.
        Game.Press<EquipDecomposeUI>("CancelBtn");
        Assert.DoesNotContain(tabs, static tab => tab.IsOn);

        // The pieces that a tab selects come first, however little they are worth, and all others are pale.
        Game.Tap(tabs[1].SceneObject);
        Assert.Equal(
            [(1, false), (2, true)],
            FindCells<EquipDecomposeUI>("Loop").Take(2).Select(static cell => (cell.DisplayedEquipment!.equipment.Rare, cell.content.Alpha < 1)));
        Game.Press<EquipDecomposeUI>("CancelBtn");
        Game.Press<EquipDecomposeUI>("CancelBtn");
        Game.RunUntil(static () => WindowActions.FindWindow<EquipmentUI>() is not null);
        // Cancelling must neither use up a piece nor pay any gold.
        Assert.Equal((2, 0), (EquipmentControl.GetAllEquipment().Count, UserItemControl.GetItemNum(Gold)));
    }

    [Fact]
    public void TheEquipmentBookIsReusedAndHighlightsANewSuitOnce()
    {
        OpenEquipment();
        Game.Press<EquipmentUI>("btn_book");
        Game.RunUntil(static () => WindowActions.FindWindow<EquipBookUI>() is not null);
        Game.RunFrames(20);
        // Keeps the window object, so that later openings can be compared with it.
        var book = WindowActions.FindWindow<EquipBookUI>()!;
        Assert.Equal(
            ["Radiant  0/20", "Rare  0/20", "Fine  0/20", "Common  0/20"],
            book.Get("BookContent").GetComponentsInChildren<EquipBookItem>().Select(static row => row.Title.Content));
        Game.Press<EquipBookUI>("btn_return");
        Game.RunFrames(20);
        // Adds the pieces of the first suit while the book is hidden. The reopened book must count
        // them, going from 0/20 to 4/20 in the common row, which is the last of the four.
        Array.ForEach(EquipSuitDictionary.GetParamList()[0].suitIDArr, EquipmentControl.AddEquipment);
        // The first pass sees the suit as new and expects the effect, and the second pass expects
        // it to be gone.
        foreach (var isNew in (bool[])[true, false])
        {
            Game.Press<EquipmentUI>("btn_book");
            Game.RunFrames(20);
            Assert.Same(book, WindowActions.FindWindow<EquipBookUI>());
            Assert.Equal("Common  4/20", book.Get("BookContent").GetComponentsInChildren<EquipBookItem>()[3].Title.Content);
            Game.Tap(book.Get("btn_suit"));
            Game.RunFrames(30);
            Assert.Equal(isNew, book.Cells<suitItem>("SuitContent")[0].Get("effect").ActiveSelf);
            Game.Press<EquipBookUI>("btn_return");
            Game.RunFrames(20);
        }

        // Clearing the home screen must also drop the book, which closing alone only hides for
        // reuse.
        HomeControl.I.ClearHome();
        Assert.Null(WindowActions.FindWindow<EquipBookUI>());
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void UnlockingASlotEarlyIsPaidOnlyOnce()
    {
        var price = SlotUnockDictionary.GetParam(8)!.unlockDiamond;
        // Holds twice the price, so that a second charge would succeed and show up in the balance.
        SetItemCounts(Diamonds, 2 * price);
        var opened = 0;
        var window = FerroxEntry.GetModule<UIModule>().Show<EarlyUnLockTipUI>(8, (Action)(() => opened++))!;
        Game.RunUntil(() => window.isInstance);
        Game.RunFrames(20);
        // Both submits happen without a frame between them, before the window has a chance to
        // close.
        window.Get<Button>("ConfirmBtn").OnSubmit();
        window.Get<Button>("ConfirmBtn").OnSubmit();
        // The table counts slots from 1 and the check from 0, so row 8 opens index 7.
        Assert.Equal((price, 1, true), (UserItemControl.GetItemNum(Diamonds), opened, EquipmentControl.IsEquipSlotUnLock(7)));
    }

    [Fact]
    public void TheScrapListDoesNotMoveWhileRewardsDisappear()
    {
        // The player wears the best pieces, so the game doesn't ask whether the others are still needed.
        foreach (var row in EquipmentDictionary.GetParamList().Where(static row => row.Rare == 2).DistinctBy(static row => row.part))
        {
            EquipmentControl.AddEquipment(row.id);
            // Takes the last value as the piece just added, which relies on the order in which the
            // collection lists its pieces.
            EquipmentControl.SwitchEquipids(EquipmentControl.GetAllEquipment().Values.Last());
        }

        foreach (var row in EquipmentDictionary.GetParamList().Where(static row => row.Rare == 1).DistinctBy(static row => row.part))
            EquipmentControl.AddEquipment(row.id);
        OpenEquipment();
        Game.Press<EquipmentUI>("btn_split");
        Game.RunUntil(static () => WindowActions.FindWindow<EquipDecomposeUI>() is not null);
        Game.RunFrames(30);
        Game.Tap(FindVisibleCells()[0].SceneObject);
        Game.Press<EquipDecomposeUI>("ConfirmBtn");
        Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is not null);
        Assert.True(WindowActions.FindWindow<UniversalRewardUI>()!.IsSmall);
        Game.RunFrames(10);
        // Taps another cell while the small reward window is still up, to see whether that makes
        // the list jump.
        Game.Tap(FindVisibleCells()[3].SceneObject);
        Game.RunFrames(2);
        // Notes the visible order while the rewards are still shown, which the next line confirms.
        // The same order must hold after they are gone.
        var seen = FindVisibleCells().ConvertAll(static cell => cell.DisplayedEquipment!.EQID);
        Assert.NotNull(WindowActions.FindWindow<UniversalRewardUI>());
        Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is null);
        Game.RunFrames(60);
        Assert.Equal(seen, FindVisibleCells().ConvertAll(static cell => cell.DisplayedEquipment!.EQID));

        // Orders the cells as a reader sees them, since their order in the hierarchy need not
        // match the screen. Rounding Y to tenths keeps a row together: 12.34 and 12.31 both become
        // 123, and X then decides.
        static List<BagSlotInfo> FindVisibleCells()
            => [.. FindCells<EquipDecomposeUI>("Loop")
                .Where(static cell => cell.DisplayedEquipment is not null)
                .OrderByDescending(static cell => MathF.Round(cell.Transform.Position.Y * 10))
                .ThenBy(static cell => cell.Transform.Position.X)];
    }

    [Fact]
    public void UnlockingASlotEarlyUpdatesTheTotalsAtOnce()
    {
        const int Last = 8;
        SetItemCounts(Diamonds, SlotUnockDictionary.GetParam(Last)!.unlockDiamond);
        OpenEquipment();
        var screen = WindowActions.FindWindow<EquipmentUI>()!;
        // Child 8 belongs to slot index 7, the one checked after the purchase.
        Game.Tap(screen.Get("EquipSlots").Transform.GetChild(Last).GetComponentInChildren<KitCell>()!.SceneObject);
        Game.Press<EarlyUnLockTipUI>("ConfirmBtn");
        Game.RunFrames(60);
        Assert.True(EquipmentControl.IsEquipSlotUnLock(Last - 1));
        // Reads the totals before forcing an update. If the purchase had left old numbers on
        // screen, UpdateProp would change them and the comparison would fail.
        var shown = ReadTotals();
        screen.Get<EquipPropPartUI>("PropPart").UpdateProp();
        Assert.Equal(ReadTotals(), shown);

        string ReadTotals() => string.Join(' ', screen.Get("PropPart").GetComponentsInChildren<Text>().Select(static text => text.Content));
    }

    /// <summary>
    /// Takes item ids and wanted counts in turn, so the number of arguments must be even. It adds
    /// the difference to what the player owns, which may be negative: wanting 10 with 25 in hand
    /// adds -15. The message goes out once, after all counts are set.
    /// </summary>
    private static void SetItemCounts(params int[] pairs)
    {
        foreach (var pair in pairs.Chunk(2))
            UserItemControl.OnlyAddItem(pair[0], pair[1] - UserItemControl.GetItemNum(pair[0]));
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }

    /// <summary>
    /// Includes inactive objects in the search, because a hidden badge would otherwise not be found
    /// and the call would fail instead of returning false. The window must already be open.
    /// </summary>
    private static bool IsBadgeShown<TWindow>(string badgeOf) where TWindow : BaseUI
        => WindowActions.FindWindow<TWindow>()!.Get(badgeOf).GetComponentInChildren<KitBadge>(includeInactive: true)!.SceneObject.ActiveSelf;

    private static List<BagSlotInfo> FindCells<TWindow>(string list) where TWindow : BaseUI
        => WindowActions.FindWindow<TWindow>()!.Get(list).GetComponentsInChildren<BagSlotInfo>();

    // Ends the video, and waits until another one may begin.
    private void EndVideo()
    {
        Game.RunFrames(60);
        // Plays the part of the platform by sending the message that reports a finished video.
        VexaSDKManager.Instance.SceneObject.CallOnComponents("afterVideo", """{"videoFlag":"0","result":"0"}""");
        Game.RunFrames(300);
    }

    // These two windows take no presses while they fade in.
    private void Press<TWindow>(string button) where TWindow : SlotUpgradeUI
    {
        // The null-conditional call lets the wait begin before the window exists.
        Game.RunUntil(static () => WindowActions.FindWindow<TWindow>()?.Get<CanvasGroup>("canvasGroup") is { IsInteractable: true });
        Game.Press<TWindow>(button);
    }

    private void OpenEquipment()
    {
        Game.Press<HomeMenuUI>("HomeMenuWeapon");
        Game.RunUntil(static () => WindowActions.FindWindow<EquipmentUI>() is not null);
        // Lets the screen settle before a test taps its cells.
        Game.RunFrames(30);
    }
}
