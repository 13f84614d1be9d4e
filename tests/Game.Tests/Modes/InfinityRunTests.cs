/*
 * Plays runs of the infinity mode through the game's own windows, with a new player for each test,
 * and checks the boxes, cards, difficulties and saves that come of them. StartRun goes through
 * ChooseDifficulty to a running battle, PlayUntil plays it until a condition holds, and OpenBoxes
 * takes the rewards. The helpers press buttons in the open windows, so they must be called in that
 * order. What a test checks is read from singletons such as ChallengeControl and, for saves, from
 * the file on disk.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests the infinity mode as a player uses it, from home and back.</summary>
public sealed class InfinityRunTests : IDisposable
{
    private const int HarderDifficulty = 2;
    /// <summary>
    /// At 60 frames a second, these 36,000 frames are ten minutes of game time. PlayUntil fails a
    /// test that takes longer.
    /// </summary>
    private const int MaxFrames = 60 * 600;
    private const int BoxesPerRun = 8;

    private readonly PlayerRun player = new();

    /// <summary>
    /// Power is raised just to what difficulty 2 asks for, so difficulty 2 can be started and
    /// difficulty 3 cannot. ADifficultyAboveThePlayersPowerCannotBeStarted relies on this limit, so
    /// a higher value here would break it.
    /// </summary>
    public InfinityRunTests()
    {
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.InfinityMode))!);
        PowerBoost.RaisePowerTo(InfinityStageDictionary.GetParam(HarderDifficulty)!.playerRank);
    }

    public void Dispose() => player.Dispose();

    private static ChallengeControl ChallengeControl => ChallengeControl.I;

    [Fact]
    public void TheBoxesOfAWonRunCanBeOpenedOnce()
    {
        StartRun();
        Assert.Equal((170002, HarderDifficulty), (StageConstData.C_Stage!.id, ChallengeControl.GetInfinityLastDif()));
        PlayUntil(static () => WindowActions.FindWindow<InfinityWinUI>() is not null);
        player.Game.Press<InfinityWinUI>("btnlingqu");
        player.Game.RunUntilHome();

        OpenBoxes();
        // GetInfinityBoxLeft counts up: it is 8 after the eight boxes of a run have been opened,
        // not the number that may still be opened. InfinityBoxData holds the boxes that wait, so
        // it must be empty now.
        Assert.Equal(
            (BoxesPerRun, 0, false),
            (ChallengeControl.GetInfinityBoxLeft(), ChallengeControl.InfinityBoxData.Count, ChallengeControl.GetBoxShowMsg()));
        // After a win, the game chooses the difficulty again, even if the player has chosen one by hand before.
        PowerBoost.RaisePowerTo(InfinityStageDictionary.GetParam(HarderDifficulty + 1)!.playerRank);
        Assert.Equal(HarderDifficulty + 1, ChallengeControl.InfintyCurSelected);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void BoxesOfAnAbandonedRunWaitToBeOpened()
    {
        StartRun();
        PlayUntil(static () => Model17Control.I.WaveIndex > 4);
        player.Game.Press<BattlePlayerStateUI>("PauseButton");
        player.Game.Press<PauseUI>("btnExit");
        player.Game.Press<UniversalTipUI>("btn_left");
        player.Game.RunUntil(static () => WindowActions.FindWindow<InfinityRewardUI>() is not null);
        player.CloseAndRestart();
        OpenBattleModeMenu();
        // With boxes waiting, this button leads to InfinityRewardUI and not to the choice of
        // difficulty, which is why OpenBoxes can follow directly.
        player.Game.Press<BetaModeUI>("Btn_Infinity");
        OpenBoxes();
        Assert.Equal(2, ChallengeControl.GetInfinityBoxLeft());
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// The three boxes are put in storage without a battle, and their window is already open when
    /// the clock moves on by a day. Opening them afterwards must leave the counter of the new day
    /// at 0, not at 3.
    /// </summary>
    [Fact]
    public void YesterdaysBoxesDoNotCountAgainstTodaysLimit()
    {
        foreach (var box in (int[])[1074, 1074, 1075])
            ChallengeControl.SetTempBoxData(new UserItemData(box, 1), clear: false);
        OpenBattleModeMenu();
        player.Game.Press<BetaModeUI>("Btn_Infinity");
        player.Game.RunUntil(static () => WindowActions.FindWindow<InfinityRewardUI>() is not null);
        Runtime.Current.Device.UtcNow += TimeSpan.FromDays(1);
        CountdownControl.I.RefreshTimeScale();
        player.Game.RunFrames(130);
        OpenBoxes();
        Assert.Equal((0, 0), (ChallengeControl.GetInfinityBoxLeft(), ChallengeControl.InfinityBoxData.Count));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void BoxesAndTheirContentsAreSavedAsSoonAsShown()
    {
        StartRun();
        PlayUntil(static () => WindowActions.FindWindow<BattlePlayerStateUI>()?.Get<Text>("BoxText").Content == "2");
        player.CloseAndRestart(isKilled: true);
        OpenBattleModeMenu();
        player.Game.Press<BetaModeUI>("Btn_Infinity");
        player.Game.RunUntil(static () => WindowActions.FindWindow<InfinityRewardUI>() is not null);
        // An offer may close the window with the boxes. Then the player is back in the window that starts the next run.
        WindowActions.FindWindow<InfinityRewardUI>()!.CloseByWeight(0);
        // While boxes wait, the button for a new run brings their window back, so the next press
        // finds Btn_Open there.
        player.Game.Press<InfinityModelUI>("Btn_Challenge");

        var before = ItemInventory.CountItems();
        player.Game.Press<InfinityRewardUI>("Btn_Open");
        // ToList fixes the gains before the restart. A lazy sequence would be read again
        // afterwards, and the comparison would then prove nothing. Btn_Obtain is not pressed, so
        // opening alone must have saved the contents.
        var seen = ItemInventory.DescribeGains(before).ToList();
        player.CloseAndRestart(isKilled: true);
        Assert.NotEmpty(seen);
        Assert.Equal(seen, ItemInventory.DescribeGains(before));
        Assert.Equal((2, 0), (ChallengeControl.GetInfinityBoxLeft(), ChallengeControl.InfinityBoxData.Count));
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// With no box taken today, the preparation shows three kinds of box. With 10 taken, none is
    /// left to win, and the whole loot part must be hidden, not just empty.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { "item_ultraBox", "item_rareBox", "item_plainBox" })]
    [InlineData(10, new string[0])]
    public void ThePreparationShowsTheBoxesThatARunCanBring(int taken, string[] boxes)
    {
        ChallengeControl.AddInfinityBoxLeft(taken);
        ChooseDifficulty(HarderDifficulty);
        player.Game.Press<InfinityModelUI>("Btn_Challenge");
        player.Game.RunUntil(static () => WindowActions.FindWindow<FightPrepareUI>() is not null);
        player.Game.RunFrames(30);
        var loot = WindowActions.FindWindow<FightPrepareUI>()!.Get("DorpPart");
        Assert.Equal(boxes.Length > 0, loot.ActiveSelf);
        Assert.Equal(boxes, loot.GetComponentsInChildren<KitCell>().Select(static cell => cell.Icon.Sprite!.Name));
    }

    [Fact]
    public void EachCardOfferHasOneCardOfEachType()
    {
        StartRun();
        // Goes through the waves of all difficulties in the order of the table within one battle,
        // without fighting them. The reset below depends on that order, because it happens at a
        // wave whose id is a multiple of 10,000.
        foreach (var wave in InfinityWaveDictionary.GetParamList().Where(static wave => wave.overBuff.Length > 0))
        {
            // In each difficulty, all cards can be taken anew.
            if (wave.id % 10_000 == 0)
                BattleBuffDictionary.GetParamList().ForEach(static card => StageConstData.SetStageData(StrConst.BattleBuffId_ + card.id, 0));
            BattleBuffControl.I.SetInfinityBFData(wave.overBuff);
            BattleBuffControl.I.ShowBattleBuffUI();
            var cards = BattleBuffControl.I.SelectIds.ConvertAll(static card => BattleBuffDictionary.GetParam(card)!);
            Assert.Equal([1, 2, 3], cards.Select(static card => card.Type).Order());
            // Takes the card of type 3 from each offer, so later offers are drawn while more and
            // more of these cards are used up. They must still contain one of each type.
            BattleBuffControl.I.AddBattleBuffTimes(cards.Find(static card => card.Type == 3)!.id);
            BattleBuffControl.I.HideBattleBuffUI();
        }
    }

    [Fact]
    public void ADifficultyAboveThePlayersPowerCannotBeStarted()
    {
        var window = ChooseDifficulty(HarderDifficulty + 1);
        player.Game.Press<InfinityModelUI>("Btn_Challenge");
        player.Game.RunFrames(30);
        Assert.Null(WindowActions.FindWindow<FightPrepareUI>());
        // The last difficulty stays 1 because no run has begun, while the selection has moved to
        // 3. The two values must not be mixed up.
        Assert.Equal((1, HarderDifficulty + 1), (ChallengeControl.GetInfinityLastDif(), ChallengeControl.InfintyCurSelected));
        Assert.Contains(PowerFormatter.Format(InfinityStageDictionary.GetParam(HarderDifficulty + 1)!.playerRank), window.Get<Text>("Txt_Power").Content);
        var difficulties = window.Get<ScrollView>("SV_Diff");
        Assert.Equal((1282, true), (difficulties.Content!.Width, difficulties.ScrollsHorizontally));
        Assert.False(window.Get<ScrollView>("SV_Reward").ScrollsVertically);
    }

    [Fact]
    public void TheNextLevelOfTheLadderBeginsByItselfAfterAWin()
    {
        var ladder = NewInfinityControl.I;
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(ConfigMgr.Instance.constSettingConfig.AutoBattleUnlock)!);
        PowerBoost.RaisePowerTo((int)ladder.GetNextMissionRank() * 2);
        HomeControl.I.EnterBattle(ladder.GetCurConfig()!.TargetMission, [], BattleMode.NewInfinity);
        AwaitBattle();
        PlayUntil(static () => WindowActions.FindWindow<InfinityWinUI>() is not null);
        // Read while the result is shown and before it closes by itself. No button is pressed, so
        // more gold in the next battle shows that the reward was paid on the way there.
        var gold = UserItemControl.I.GetItemNum(Gold);
        player.Game.RunUntil(static () => WindowActions.FindWindow<InfinityWinUI>() is null);
        AwaitBattle();
        Assert.Equal((190002, 1, true), (StageConstData.C_Stage!.id, ladder.GetNIMaxLevel(), UserItemControl.I.GetItemNum(Gold) > gold));
        PlayUntil(static () => WindowActions.FindWindow<InfinityWinUI>() is not null);
        player.Game.Press<InfinityWinUI>("Btn_Quit");
        player.Game.RunUntilHome();
        Assert.Empty(TempDataManager.Instance.GetMyTempPackages());
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// Leaves the window open with the wanted difficulty selected. Difficulties count from 1 and
    /// cells from 0, so difficulty 2 is cell 1. The frames before the tap let the list settle, and
    /// those after it let the tap take effect.
    /// </summary>
    private InfinityModelUI ChooseDifficulty(int difficulty)
    {
        OpenBattleModeMenu();
        player.Game.Press<BetaModeUI>("Btn_Infinity");
        player.Game.RunUntil(static () => WindowActions.FindWindow<InfinityModelUI>() is not null);
        player.Game.RunFrames(30);
        var window = WindowActions.FindWindow<InfinityModelUI>()!;
        player.Game.Tap(window.Cells<InfinityDifItem>("SV_Diff")[difficulty - 1].gameObject);
        player.Game.RunFrames(2);
        return window;
    }

    private void StartRun()
    {
        ChooseDifficulty(HarderDifficulty);
        player.Game.Press<InfinityModelUI>("Btn_Challenge");
        player.Game.Press<FightPrepareUI>("fightBtn");
        AwaitBattle();
    }

    private void AwaitBattle() => player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));

    // Destroys all enemies twice a second.
    private void PlayUntil(Func<bool> isOver)
    {
        // The score is compared from frame to frame, starting at 0, so one call may cover only one
        // battle. The shield is renewed in each frame to keep the player alive, and is skipped
        // while there is no ship.
        var offers = new OfferDismisser();
        for (var (frame, score) = (0, 0); !isOver(); frame++)
        {
            Assert.True(frame < MaxFrames, "The battle does not end.");
            player.Game.RunFrames(1, offers.GetNextInput());
            Assert.True(StageConstData.BattleScore >= score, "The score falls.");
            score = StageConstData.BattleScore;
            StageDataManager.RuntimePlayer?.SwitchDivineShield(true);
            if (frame % 30 == 0)
                Stage_EnemyControl.GetAliveEnemy().ToList().ForEach(static enemy => enemy.runTimeShip!.OnKillSelf());
        }
    }

    private void OpenBoxes()
    {
        player.Game.Press<InfinityRewardUI>("Btn_Open");
        // A double tap must not close the window before the player has seen what was in the boxes.
        player.Game.Tap(WindowActions.FindWindow<InfinityRewardUI>()!.Get("Btn_Obtain"));
        player.Game.RunFrames(60);
        // Counted after the opening has been saved, so that the difference is what Btn_Obtain
        // alone causes. It has to be exactly one save.
        var saves = CountSaves();
        player.Game.Press<InfinityRewardUI>("Btn_Obtain");
        Assert.Equal(saves + 1, CountSaves());
        player.Game.RunUntil(static () => WindowActions.FindWindow<InfinityRewardUI>() is null);
    }

    /// <summary>
    /// Reads the counter from the file and not from memory, so only a save that has reached the
    /// disk counts.
    /// </summary>
    private static int CountSaves()
        => CloudSaveManager.CloudData_Save.Create(FileCryptoHelper.ReadLocalDataFile(nameof(CloudSaveManager), isOfUser: true))!.VersionSaveTime;

    private void OpenBattleModeMenu()
    {
        WindowActions.FindWindow<UserStateUI>()!.SwitchBtnList(true);
        player.Game.PressEntryInGroup("btn_vipEnterItem", "btn_MultiPlayer");
    }
}
