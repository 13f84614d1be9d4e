using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests the infinity mode as a player uses it, from home and back.</summary>
public sealed class InfinityRunTests : IDisposable
{
    private const int Harder = 2;
    private const int MostFrames = 60 * 600;
    private const int BoxesOfRun = 8;

    private readonly PlayerRun player = new();

    public InfinityRunTests()
    {
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.InfinityMode))!);
        PowerBoost.RaisePowerTo(InfinityStageDictionary.GetParam(Harder)!.playerRank);
    }

    public void Dispose() => player.Dispose();

    private static ChallengeControl Challenge => ChallengeControl.I;

    [Fact]
    public void TheBoxesOfAWonRunCanBeOpenedOnce()
    {
        FlyOut();
        Assert.Equal((170002, Harder), (StageConstData.C_Stage!.id, Challenge.GetInfinityLastDif()));
        FlyUntil(static () => WindowHands.Find<InfinityWinUI>() is not null);
        player.Game.Press<InfinityWinUI>("btnlingqu");
        player.Game.ComeHome();

        OpenBoxes();
        Assert.Equal((BoxesOfRun, 0, false), (Challenge.GetInfinityBoxLeft(), Challenge.InfinityBoxData.Count, Challenge.GetBoxShowMsg()));
        // After a win, the game chooses the difficulty again, even if the player has chosen one by hand before.
        PowerBoost.RaisePowerTo(InfinityStageDictionary.GetParam(Harder + 1)!.playerRank);
        Assert.Equal(Harder + 1, Challenge.InfintyCurSelected);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void BoxesOfAnAbandonedRunWaitToBeOpened()
    {
        FlyOut();
        FlyUntil(static () => Model17Control.I.WaveIndex > 4);
        player.Game.Press<BattlePlayerStateUI>("PauseButton");
        player.Game.Press<PauseUI>("btnExit");
        player.Game.Press<UniversalTipUI>("btn_left");
        player.Game.FrameUntil(static () => WindowHands.Find<InfinityRewardUI>() is not null);
        player.Return();
        PressEntry();
        player.Game.Press<BetaModeUI>("Btn_Infinity");
        OpenBoxes();
        Assert.Equal(2, Challenge.GetInfinityBoxLeft());
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void YesterdaysBoxesDoNotCountAgainstTodaysLimit()
    {
        foreach (var box in (int[])[1074, 1074, 1075])
            Challenge.SetTempBoxData(new UserItemData(box, 1), clear: false);
        PressEntry();
        player.Game.Press<BetaModeUI>("Btn_Infinity");
        player.Game.FrameUntil(static () => WindowHands.Find<InfinityRewardUI>() is not null);
        Runtime.Current.Device.UtcNow += TimeSpan.FromDays(1);
        CountdownControl.I.RefreshTimeScale();
        player.Game.Frame(130);
        OpenBoxes();
        Assert.Equal((0, 0), (Challenge.GetInfinityBoxLeft(), Challenge.InfinityBoxData.Count));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void BoxesAndTheirContentsAreSavedAsSoonAsShown()
    {
        FlyOut();
        FlyUntil(static () => WindowHands.Find<BattlePlayerStateUI>()?.Get<Text>("BoxText").Content == "2");
        player.Return(isKilled: true);
        PressEntry();
        player.Game.Press<BetaModeUI>("Btn_Infinity");
        player.Game.FrameUntil(static () => WindowHands.Find<InfinityRewardUI>() is not null);
        // An offer may close the window with the boxes. Then the player is back in the window that starts the next run.
        WindowHands.Find<InfinityRewardUI>()!.CloseByWeight(0);
        player.Game.Press<InfinityModelUI>("Btn_Challenge");

        var before = ItemInventory.Count();
        player.Game.Press<InfinityRewardUI>("Btn_Open");
        var seen = ItemInventory.DescribeGains(before).ToList();
        player.Return(isKilled: true);
        Assert.NotEmpty(seen);
        Assert.Equal(seen, ItemInventory.DescribeGains(before));
        Assert.Equal((2, 0), (Challenge.GetInfinityBoxLeft(), Challenge.InfinityBoxData.Count));
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData(0, new[] { "item_ultraBox", "item_rareBox", "item_plainBox" })]
    [InlineData(10, new string[0])]
    public void ThePreparationShowsTheBoxesThatARunCanBring(int taken, string[] boxes)
    {
        Challenge.AddInfinityBoxLeft(taken);
        Choose(Harder);
        player.Game.Press<InfinityModelUI>("Btn_Challenge");
        player.Game.FrameUntil(static () => WindowHands.Find<FightPrepareUI>() is not null);
        player.Game.Frame(30);
        var loot = WindowHands.Find<FightPrepareUI>()!.Get("DorpPart");
        Assert.Equal(boxes.Length > 0, loot.ActiveSelf);
        Assert.Equal(boxes, loot.GetComponentsInChildren<KitCell>().Select(static cell => cell.Icon.Sprite!.Name));
    }

    [Fact]
    public void EachCardOfferHasOneCardOfEachType()
    {
        FlyOut();
        foreach (var wave in InfinityWaveDictionary.GetParamList().Where(static wave => wave.overBuff.Length > 0))
        {
            // In each difficulty, all cards can be taken anew.
            if (wave.id % 10_000 == 0)
                BattleBuffDictionary.GetParamList().ForEach(static card => StageConstData.SetStageData(StrConst.BattleBuffId_ + card.id, 0));
            BattleBuffControl.I.SetInfinityBFData(wave.overBuff);
            BattleBuffControl.I.ShowBattleBuffUI();
            var cards = BattleBuffControl.I.SelectIds.ConvertAll(static card => BattleBuffDictionary.GetParam(card)!);
            Assert.Equal([1, 2, 3], cards.Select(static card => card.Type).Order());
            BattleBuffControl.I.AddBattleBuffTimes(cards.Find(static card => card.Type == 3)!.id);
            BattleBuffControl.I.HideBattleBuffUI();
        }
    }

    [Fact]
    public void ADifficultyAboveThePlayersPowerCannotBeStarted()
    {
        var window = Choose(Harder + 1);
        player.Game.Press<InfinityModelUI>("Btn_Challenge");
        player.Game.Frame(30);
        Assert.Null(WindowHands.Find<FightPrepareUI>());
        Assert.Equal((1, Harder + 1), (Challenge.GetInfinityLastDif(), Challenge.InfintyCurSelected));
        Assert.Contains(PowerText.Write(InfinityStageDictionary.GetParam(Harder + 1)!.playerRank), window.Get<Text>("Txt_Power").Content);
        Assert.Equal(
            (1282, true, false),
            (window.Get<ScrollView>("SV_Diff").Content!.Width, window.Get<ScrollView>("SV_Diff").Horizontal, window.Get<ScrollView>("SV_Reward").Vertical));
    }

    [Fact]
    public void TheNextLevelOfTheLadderBeginsByItselfAfterAWin()
    {
        var ladder = NewInfinityControl.I;
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(ConfigMgr.Instance.constSettingConfig.AutoBattleUnlock)!);
        PowerBoost.RaisePowerTo((int)ladder.GetNextMissionRank() * 2);
        HomeControl.I.EnterBattle(ladder.GetCurConfig()!.TargetMission, [], BattleMode.NewInfinity);
        AwaitBattle();
        FlyUntil(static () => WindowHands.Find<InfinityWinUI>() is not null);
        var gold = UserItemControl.I.GetItemNum(Gold);
        player.Game.FrameUntil(static () => WindowHands.Find<InfinityWinUI>() is null);
        AwaitBattle();
        Assert.Equal((190002, 1, true), (StageConstData.C_Stage!.id, ladder.GetNIMaxLevel(), UserItemControl.I.GetItemNum(Gold) > gold));
        FlyUntil(static () => WindowHands.Find<InfinityWinUI>() is not null);
        player.Game.Press<InfinityWinUI>("Btn_Quit");
        player.Game.ComeHome();
        Assert.Empty(TempDataManager.Instance.GetMyTempPackages());
        Assert.Empty(player.Game.Errors);
    }

    private InfinityModelUI Choose(int difficulty)
    {
        PressEntry();
        player.Game.Press<BetaModeUI>("Btn_Infinity");
        player.Game.FrameUntil(static () => WindowHands.Find<InfinityModelUI>() is not null);
        player.Game.Frame(30);
        var window = WindowHands.Find<InfinityModelUI>()!;
        player.Game.Tap(window.Cells<InfinityDifItem>("SV_Diff")[difficulty - 1].gameObject);
        player.Game.Frame(2);
        return window;
    }

    private void FlyOut()
    {
        Choose(Harder);
        player.Game.Press<InfinityModelUI>("Btn_Challenge");
        player.Game.Press<FightPrepareUI>("fightBtn");
        AwaitBattle();
    }

    private void AwaitBattle() => player.Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));

    // Destroys all enemies twice a second.
    private void FlyUntil(Func<bool> isOver)
    {
        var offers = new OfferDismisser();
        for (var (frame, score) = (0, 0); !isOver(); frame++)
        {
            Assert.True(frame < MostFrames, "The battle does not end.");
            player.Game.Frame(1, offers.Play());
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
        player.Game.Tap(WindowHands.Find<InfinityRewardUI>()!.Get("Btn_Obtain"));
        player.Game.Frame(60);
        var saves = CountSaves();
        player.Game.Press<InfinityRewardUI>("Btn_Obtain");
        Assert.Equal(saves + 1, CountSaves());
        player.Game.FrameUntil(static () => WindowHands.Find<InfinityRewardUI>() is null);
    }

    private static int CountSaves()
        => CloudSaveManager.CloudData_Save.Create(FileCryptoHelper.ReadLocalDataFile(nameof(CloudSaveManager), isOfUser: true))!.VersionSaveTime;

    private void PressEntry()
    {
        WindowHands.Find<UserStateUI>()!.SwitchBtnList(true);
        player.Game.PressInGroup("btn_vipEnterItem", "btn_MultiPlayer");
    }
}
