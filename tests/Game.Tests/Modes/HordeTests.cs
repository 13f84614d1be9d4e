/*
 * Starts in a horde battle, because the PlayerRun is prepared with TestBattle.ChooseHorde. The
 * tests steer the ship by touches and judge the horde by its distance from the ship. Sixty frames
 * make a second, so frame counts stand for times. The distance helpers read the static state of
 * the running battle and need a ship and living enemies.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests the battle against the horde, from the program's option that starts it to the return home.</summary>
public sealed class HordeTests : IDisposable
{
    private const int HordeStageId = 141001;

    private readonly PlayerRun player = new(prepare: TestBattle.ChooseHorde, isNew: true);

    private static Vector2 ShipPosition => StageDataManager.GetPlayerPos().AsVector2();

    /// <summary>
    /// The errors are checked after the game is disposed, so those raised while it closes count
    /// too.
    /// </summary>
    public void Dispose()
    {
        player.Dispose();
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheHordeClosesInFromAllSidesExceptWhilePaused()
    {
        player.Game.RunUntil(static () => Stage_EnemyControl.GetAliveEnemy().Count >= 300);
        Assert.All(Stage_EnemyControl.GetAliveEnemy(), static enemy => Assert.True(GetShipDistance(enemy) > 100));
        foreach (var (x, y) in new[] { (1, 1), (1, -1), (-1, 1), (-1, -1) })
            Assert.Contains(
                Stage_EnemyControl.GetAliveEnemy(),
                enemy => Math.Sign(enemy.GetPos().X - ShipPosition.X) == x && Math.Sign(enemy.GetPos().Y - ShipPosition.Y) == y);

        // In so short a time, a third of a second, no enemy comes or falls. Some enemies keep back to make room for others.
        var before = GetMeanEnemyDistance();
        player.Game.RunFrames(20);
        // A positive difference means that the horde has come closer.
        Assert.InRange(before - GetMeanEnemyDistance(), 2.5f, 6);

        MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, true, true);
        // Two frames let the pause take effect before the distance is measured.
        player.Game.RunFrames(2);
        before = GetMeanEnemyDistance();
        player.Game.RunFrames(120);
        Assert.Equal(before, GetMeanEnemyDistance());
        MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, false, false);
        player.Game.RunFrames(20);
        // The distance from the pause is still the reference, so the horde must go on at its
        // former pace without a jump.
        Assert.InRange(before - GetMeanEnemyDistance(), 2.5f, 6);
    }

    [Fact]
    public void TheShipFollowsTheFingerAndCannotEscapeTheHorde()
    {
        var camera = GlobalConstData.BattleSceneCamera!.Transform;
        var begin = ShipPosition;
        // The middle of the screen is at (540, 960) and y runs downwards, so this touch lies
        // equally far to the right and up. The ship must then gain as much in x as in y, 90 units
        // in all during these 60 frames.
        player.Game.RunFrames(1, new InputEvent(InputKind.PointerDown, new Vector2(540 + 300, 960 - 300)));
        player.Game.RunFrames(59);
        Assert.Equal(90, (ShipPosition - begin).Length(), 1f);
        Assert.Equal(ShipPosition.X - begin.X, ShipPosition.Y - begin.Y, 0.1f);
        Assert.Equal(ShipPosition, camera.Position.AsVector2());

        // Near the middle of the screen, the finger turns the ship but hardly moves it.
        begin = ShipPosition;
        player.Game.RunFrames(1, new InputEvent(InputKind.PointerMove, new Vector2(540 - 25, 960)));
        player.Game.RunFrames(59);
        // At 25 pixels from the middle, the ship moves about 9 units in a second instead of 90.
        Assert.Equal(-9, (ShipPosition - begin).X, 0.5f);

        // The shield keeps the ship alive during the long flight, in which it can't avoid the
        // enemies.
        StageDataManager.RuntimePlayer!.SwitchDivineShield(true);
        player.Game.RunFrames(1, new InputEvent(InputKind.PointerMove, new Vector2(540, 100)));
        // In 40 seconds at 90 units a second the ship covers about 3600 units, so the limit of
        // 3000 leaves some room.
        player.Game.RunFrames(40 * 60);
        Assert.True(ShipPosition.Y > 3000);
        Assert.InRange(Stage_EnemyControl.GetAliveEnemy().Count(static enemy => GetShipDistance(enemy) < 200), 100, 1000);
    }

    [Fact]
    public void AnIdleShipIsDefeatedAndThePlayerReturnsHome()
    {
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.GameFinish));
        Assert.True(StageConstData.BattleScore > 50);
        player.Game.Press<DefeatUI>("btnConfirm");
        player.Game.RunUntilHome();
        // Neither enemies nor the battle's manager may outlast the return home.
        Assert.Empty(Stage_EnemyControl.GetAliveEnemy());
        Assert.Null(GameMainManager.Instance);
    }

    [Theory]
    [InlineData(2000)]
    [InlineData(60000)]
    public void AFightingShipSurvivesAtLeastAMinute(int power)
    {
        // Ends the battle that the PlayerRun began, because the power has to be raised at home
        // before a new one starts.
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 0);
        player.Game.RunUntilHome();
        PowerBoost.RaisePowerTo(power);
        HomeControl.I.EnterBattle(HordeStageId, [], BattleMode.Horde);
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        var pilot = new HordePilot();
        // The limit of 240 seconds stops a battle that would not end. Such a battle still fails
        // below, because more than 200 seconds would mean that the horde is too weak.
        while (GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle) && StageConstData.StartTime < 240)
            player.Game.RunFrames(1, pilot.GetNextInput());
        Assert.InRange(StageConstData.StartTime, 60, 200);
    }

    /// <summary>
    /// Average throws if no enemy is alive, so the horde must have appeared first.
    /// </summary>
    private static float GetMeanEnemyDistance() => Stage_EnemyControl.GetAliveEnemy().Average(GetShipDistance);

    private static float GetShipDistance(ShipView_Enemy enemy) => Vector2.Distance(enemy.GetPos().AsVector2(), ShipPosition);
}
