using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>The infinity mode as a player goes through it, from home and back.</summary>
public sealed class InfinityRunTests : IDisposable
{
    private const int Harder = 2;
    private const int MostFrames = 60 * 600;
    private const int BoxesOfRun = 9;

    private readonly PlayerRun player = new();

    public InfinityRunTests()
    {
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.InfinityMode))!);
        Training.RaiseTo(InfinityStageDictionary.GetParam(Harder)!.playerRank);
    }

    public void Dispose() => player.Dispose();

    private static ChallengeControl Challenge => ChallengeControl.I;

    [Fact]
    public void AWonRunBringsBoxesThatAreOpenedAndTakenOnce()
    {
        FlyOut();
        Assert.Equal((170002, Harder), (StageConstData.C_Stage!.id, Challenge.GetInfinityLastDif()));
        FlyUntil(static () => WindowHands.Find<InfinityWinUI>() is not null);
        player.Game.Press<InfinityWinUI>("btnlingqu");
        player.Game.ComeHome();

        OpenBoxes();
        Assert.Equal((BoxesOfRun, 0, false), (Challenge.GetInfinityBoxLeft(), Challenge.InfinityBoxData.Count, Challenge.GetBoxShowMsg()));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void BoxesOfARunThatWasLeftWaitUntilTheyAreOpened()
    {
        FlyOut();
        FlyUntil(static () => Model17Control.I.WaveIndex > 4);
        player.Game.Press<BattlePlayerStateUI>("PauseButton");
        player.Game.Press<PauseUI>("btnExit");
        player.Game.Press<UniversalTipUI>("btn_right");
        player.Game.FrameUntil(static () => WindowHands.Find<InfinityRewardUI>() is not null);
        player.Return();
        PressEntry();
        player.Game.Press<BetaModeUI>("Btn_Infinity");
        OpenBoxes();
        Assert.Equal(2, Challenge.GetInfinityBoxLeft());
        Assert.Empty(player.Game.Errors);
    }

    private void FlyOut()
    {
        PressEntry();
        player.Game.Press<BetaModeUI>("Btn_Infinity");
        player.Game.FrameUntil(static () => WindowHands.Find<InfinityModelUI>()?.Get("Content_Diff").Transform.ChildCount > Harder);
        player.Game.Frame(30);
        player.Game.Tap(WindowHands.Find<InfinityModelUI>()!.Get("Content_Diff").Transform.GetChild(Harder - 1).SceneObject);
        player.Game.Press<InfinityModelUI>("Btn_Challenge");
        player.Game.Press<FightPrepareUI>("fightBtn");
        player.Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
    }

    // Nobody who comes stays for long.
    private void FlyUntil(Func<bool> isOver)
    {
        var offers = new OfferTap();
        for (var frame = 0; !isOver(); frame++)
        {
            Assert.True(frame < MostFrames, $"Wave {Model17Control.I.WaveIndex} does not end.");
            player.Game.Frame(1, offers.Play());
            StageDataManager.RuntimePlayer?.SwitchDivineShield(true);
            if (frame % 30 == 0)
                Stage_EnemyControl.GetAliveEnemy().ToList().ForEach(static enemy => enemy.runTimeShip!.OnKillSelf());
        }
    }

    private void OpenBoxes()
    {
        player.Game.Press<InfinityRewardUI>("Btn_Open");
        // The second of two taps comes too early to miss what was in them.
        player.Game.Press<InfinityRewardUI>("Btn_Obtain");
        player.Game.Frame(60);
        player.Game.Press<InfinityRewardUI>("Btn_Obtain");
        player.Game.FrameUntil(static () => WindowHands.Find<InfinityRewardUI>() is null);
    }

    private void PressEntry()
    {
        WindowHands.Find<UserStateUI>()!.SwitchBtnList(true);
        player.Game.Press<UserStateUI>("btn_MultiPlayer");
    }
}
