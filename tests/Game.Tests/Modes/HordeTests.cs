using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests the battle against the horde, from the program's option that starts it to the return home.</summary>
public sealed class HordeTests : IDisposable
{
    private const int HordeStage = 141001;

    private readonly PlayerRun player = new(prepare: TestBattle.ChooseHorde, isNew: true);

    private static Vector2 Ship => StageDataManager.GetPlayerPos().AsVector2();

    public void Dispose()
    {
        player.Dispose();
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheHordeClosesInFromAllSidesExceptWhilePaused()
    {
        player.Game.FrameUntil(static () => Stage_EnemyControl.GetAliveEnemy().Count >= 300);
        Assert.All(Stage_EnemyControl.GetAliveEnemy(), static enemy => Assert.True(Distance(enemy) > 100));
        foreach (var (x, y) in new[] { (1, 1), (1, -1), (-1, 1), (-1, -1) })
            Assert.Contains(
                Stage_EnemyControl.GetAliveEnemy(),
                enemy => Math.Sign(enemy.GetPos().X - Ship.X) == x && Math.Sign(enemy.GetPos().Y - Ship.Y) == y);

        // In so short a time, a third of a second, no enemy comes or falls. Some enemies keep back to make room for others.
        var before = MeanDistance();
        player.Game.Frame(20);
        Assert.InRange(before - MeanDistance(), 2.5f, 6);

        MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, true, true);
        player.Game.Frame(2);
        before = MeanDistance();
        player.Game.Frame(120);
        Assert.Equal(before, MeanDistance());
        MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, false, false);
        player.Game.Frame(20);
        Assert.InRange(before - MeanDistance(), 2.5f, 6);
    }

    [Fact]
    public void TheShipFollowsTheFingerAndCannotEscapeTheHorde()
    {
        var camera = GlobalConstData.BattleSceneCamera!.Transform;
        var begin = Ship;
        player.Game.Frame(1, new InputEvent(InputKind.Down, new Vector2(540 + 300, 960 - 300)));
        player.Game.Frame(59);
        Assert.Equal(90, (Ship - begin).Length(), 1f);
        Assert.Equal(Ship.X - begin.X, Ship.Y - begin.Y, 0.1f);
        Assert.Equal(Ship, camera.Position.AsVector2());

        // Near the middle of the screen, the finger turns the ship but hardly moves it.
        begin = Ship;
        player.Game.Frame(1, new InputEvent(InputKind.Move, new Vector2(540 - 25, 960)));
        player.Game.Frame(59);
        Assert.Equal(-9, (Ship - begin).X, 0.5f);

        StageDataManager.RuntimePlayer!.SwitchDivineShield(true);
        player.Game.Frame(1, new InputEvent(InputKind.Move, new Vector2(540, 100)));
        player.Game.Frame(40 * 60);
        Assert.True(Ship.Y > 3000);
        Assert.InRange(Stage_EnemyControl.GetAliveEnemy().Count(static enemy => Distance(enemy) < 200), 100, 1000);
    }

    [Fact]
    public void AnIdleShipIsDefeatedAndThePlayerReturnsHome()
    {
        player.Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.GameFinish));
        Assert.True(StageConstData.BattleScore > 50);
        player.Game.Press<DefeatUI>("btnConfirm");
        player.Game.ComeHome();
        Assert.Empty(Stage_EnemyControl.GetAliveEnemy());
        Assert.Null(GameMainManager.Instance);
    }

    [Theory]
    [InlineData(2000)]
    [InlineData(60000)]
    public void AFightingShipSurvivesAtLeastAMinute(int power)
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 0);
        player.Game.ComeHome();
        PowerBoost.RaisePowerTo(power);
        HomeControl.I.EnterBattle(HordeStage, [], BattleMode.Horde);
        player.Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        var pilot = new HordePilot();
        while (GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle) && StageConstData.StartTime < 240)
            player.Game.Frame(1, pilot.Play());
        Assert.InRange(StageConstData.StartTime, 60, 200);
    }

    private static float MeanDistance() => Stage_EnemyControl.GetAliveEnemy().Average(Distance);

    private static float Distance(ShipView_Enemy enemy) => Vector2.Distance(enemy.GetPos().AsVector2(), Ship);
}
