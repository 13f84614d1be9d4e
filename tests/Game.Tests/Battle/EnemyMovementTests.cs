/*
 * Spawns small teams of enemies whose rows list movement steps, runs a set number of frames, and
 * checks where the ships are, how they are turned and whether they still belong to their places. A
 * team keeps one place per ship, and the place holds the ship as its View. Ships normally sit
 * under their place's transform, but leave it for a sortie or while frozen and must come back.
 * Most tests finish with a step of kind 101, which doesn't move, so the result of the step before
 * it stays visible.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class EnemyMovementTests : IDisposable
{
    /// <summary>
    /// Ships on this path are at y -6 after two seconds and reach its end, y -12, after four.
    /// </summary>
    private const string DownwardPath = "0|4|2|1|0|0|0|0|0|0|-4|0|0|-8|0|0|-12|0|1|1";

    private readonly SandboxBattle battle = new();

    public void Dispose() => battle.Dispose();

    // The last three values: after how many seconds the test looks at the first ship, and where that must be. The pause at the beginning must not count.
    [Theory]
    [InlineData(102, 2, "6,4,0", "", 1, 3, 2)]
    [InlineData(103, 5, "2,0,1", "", 1, 2, 0)]
    [InlineData(103, 5, "2,0,1", "", 3, -2, 0)]
    [InlineData(104, 1, "3,4,0", "", 1.1, 3, 4)]
    [InlineData(105, 9, "0,5,1,2,3,5,0,9", "", 2, 0, 2.5)]
    [InlineData(105, 9, "0,5,1,2,3,5,0,9", "", 5.1, 3, 5)]
    [InlineData(106, 0, "4,0,0,1", DownwardPath, 2, 0, -6)]
    [InlineData(107, 0, "4,0,0,1,1,1", DownwardPath, 2, 0, -6)]
    [InlineData(108, 1, "0,-3,0", "", 1.1, 0, -3)]
    [InlineData(110, 0, "2,0,0,1,1", "0|0|0|-10", 1, 0, -5)]
    [InlineData(111, 9, "1,0,1", "", 1, 2, 0)]
    [InlineData(112, 0, "4,1,0,0,0,0,0,-1,0,1,0", DownwardPath, 4.1, -1, -12)]
    [InlineData(121, 1, "5,0,0.5", "", 1.6, 5, 0)]
    [InlineData(153, 9, "9,1,1,10", "", 1, 0, -10)]
    [InlineData(153, 9, "1,0.1,1,99", "", 1, 0, -4)]
    [InlineData(154, 9, "0,1,20,0,0", "", 2, 0, -40)]
    [InlineData(301, 4, "1,5,5,10,0", "90;90", 3.5, 10, 0)]
    public void EveryKindOfMovementStepLeadsToThePlaceInItsRow(int kind, float seconds, string values, string curve, double after, float x, float y)
    {
        // The step under test is followed by one that holds still, so a check after its end sees
        // the place it led to.
        var team = SandboxBattle.SpawnTeam(2, "",
            $$""" "moveActionType":{{kind}},"MoveTime":{{seconds}},"values":[{{values}}],"Curve":"{{curve}}" """,
            """ "moveActionType":101 """);
        // Frames go on while game time stands still. A step that counted frames or real time would
        // be a second ahead afterwards.
        Time.Scale = 0;
        battle.Game.RunFrames(60);
        Time.Scale = 1;
        // The extra frame covers the start and any rounding: 1.1 seconds become 66 + 1 = 67
        // frames.
        battle.Game.RunFrames((int)(after * 60) + 1);
        var place = team.EnemyTransArray[0]!.EnemyTrans!.Position;
        Assert.True(Vector3.Distance(place, new Vector3(x, y, 0)) < 0.4, $"{place}");
        Assert.Empty(battle.Game.Errors);
    }

    [Theory]
    [InlineData(106, "0|4|2|1|0|0|0|0|0|0|-0,5|0|0|-8|0|0|-12|0|1|1")]
    [InlineData(110, "0|0|0|-0,5")]
    public void AMovementStepWithADecimalCommaInItsCurveIsLeftOut(int kind, string curve)
    {
        // The curve uses a comma where a decimal point belongs. The row must cause one logged
        // error instead of a wrong path or an exception.
        SandboxBattle.SpawnTeam(1, "", $$""" "moveActionType":{{kind}},"values":[2,0,0,1,1],"Curve":"{{curve}}" """, """ "moveActionType":101 """);
        battle.Game.RunFrames();
        Assert.Contains("is left out", Assert.Single(battle.Game.Errors));
    }

    // The ship begins 10 units beside the middle of its team, turned to 350 degrees, with the player to its right.
    [Theory]
    [InlineData(51, 1, "0,0,10", 0.5, 10, 0, 0)]
    [InlineData(51, 1, "0,0,10", 1.1, 10, 0, 10)]
    [InlineData(52, 9, "9,0", 3, 10, 0, 90)]
    [InlineData(52, 9, "9,45", 3, 10, 0, 45)]
    [InlineData(53, 2, "90,5", 1, 10, 0, 80)]
    [InlineData(53, 2, "90,5", 2.1, 10, 0, 5)]
    [InlineData(53, 2, "90,5,1", 1, 0, 10, 80)]
    public void TurningStepsRotateShipsAsTheirRowsSay(int kind, float seconds, string values, double after, float x, float y, float angle)
    {
        // The two steps before the tested one set the angle to 350 and move the ship 10 to the
        // right. Turning by 90 per second then gives 440, which is 80. With a third value of 1,
        // the ship also travels a quarter circle around the middle, from (10, 0) to (0, 10).
        var team = SandboxBattle.SpawnTeam(1,
            ""","StartPos":{"x":-500,"y":-500}""",
            """ "moveActionType":51,"values":[0,0,350] """,
            """ "moveActionType":2,"values":[10,0] """,
            $$""" "moveActionType":{{kind}},"MoveTime":{{seconds}},"values":[{{values}}] """, """ "moveActionType":101 """);
        // Two extra frames leave time for the preparing steps.
        battle.Game.RunFrames((int)(after * 60) + 2);
        var ship = team.EnemyTransArray[0]!.EnemyTrans!;
        Assert.True(Vector3.Distance(ship.Position, new Vector3(x - 500, y - 500, 0)) < 1, $"{ship.Position}");
        // The angle between two rotations is compared, so 359 and 1 count as close.
        Assert.True(Rotations.Angle(ship.Rotation, Rotations.AboutZ(angle)) < 4, $"{ship.EulerAngles}");
    }

    [Fact]
    public void AShipOnItsFinalChargeIsRemovedOutsideTheField()
    {
        // The ship begins above the field and first turns to the player. A ship that charges is removed once it has been outside the field for too long,
        // but not while it still turns.
        var team = SandboxBattle.SpawnTeam(1, ""","StartPos":{"x":0,"y":110}""",
            """ "moveActionType":101,"MoveTime":0.1 """,
            """ "moveActionType":151,"MoveTime":1,"values":[100,0.5,0] """);
        // Both are kept now, because the place lets go of the ship when it is removed.
        var (slot, ship) = (team.AliveEnemy[0], team.AliveEnemy[0].View!);
        battle.Game.RunFrames(60);
        // The team counts as ended once its last ship is on the final charge, although the ship
        // itself still flies.
        Assert.Equal((1, 0), (battle.EndedTeamCount, battle.GoneEnemies.Count));
        Assert.InRange(ship.GetPos().Y, 80, 105);

        battle.Game.RunFrames(160);
        Assert.Equal([(false, SandboxBattle.EnemyId)], battle.GoneEnemies);
        Assert.False(slot.IsAlive());
        // The component that flew the charge must be gone from the ship, or it would go on
        // steering it.
        Assert.Null(ship.GetComponent<Sortie>());
        Assert.Empty(battle.Game.Errors);
    }

    // In the second case, the ship begins exactly where the game takes the player to be, so it has no direction to fly.
    [Theory]
    [InlineData(0)]
    [InlineData(-500)]
    public void AShipComesBackFromItsSortie(float y)
    {
        var team = SandboxBattle.SpawnTeam(1,
            $$""","StartPos":{"x":0,"y":{{y}}}""",
            """ "moveActionType":152,"values":[1000,50,0,0] """,
            """ "moveActionType":104,"values":[7,0,0] """,
            """ "moveActionType":101 """);
        var ship = team.AliveEnemy[0].View!;
        battle.Game.RunFrames(60);
        ship.Freeze(1);
        var held = ship.GetPos();
        // 55 frames are less than the freeze of one second, so the ship must not have moved at
        // all, even in the middle of a sortie.
        battle.Game.RunFrames(55);
        Assert.Equal(held, ship.GetPos());
        battle.Game.RunFrames(240);
        // The ship has to be back under its place, and the place has meanwhile moved on to x 7.
        Assert.Equal((new Vector3(7, y, 0), team.AliveEnemy[0].Transform), (ship.GetPos(), ship.Transform.Parent));
    }

    [Fact]
    public void AReturningShipCanBeSentOnAFinalCharge()
    {
        PlayerShipFactory.Create();
        // The player stands in the middle, which gives the sortie and the charge a fixed point to
        // fly to.
        StageDataManager.PlayerTrans!.Position = Vector3.Zero;
        SandboxBattle.SpawnTeam(1, ""","StartPos":{"x":0,"y":60}""",
            """ "moveActionType":152,"values":[200,50,0,0],"NeedWaitFinsih":false """,
            """ "moveActionType":101,"MoveTime":1 """,
            """ "moveActionType":151,"MoveTime":1,"values":[200,0,0] """);
        // The first step doesn't hold up the next, so the final charge begins after about a
        // second, while the ship is still on its sortie. Only one entry may result, not one for
        // each flight.
        battle.Game.RunFrames(240);
        Assert.Equal([(false, SandboxBattle.EnemyId)], battle.GoneEnemies);
    }

    [Fact]
    public void ASortieWaitsUntilAFrozenShipCanFlyAgain()
    {
        var team = SandboxBattle.SpawnTeam(1, "",
            """ "moveActionType":101,"MoveTime":0.1 """,
            """ "moveActionType":152,"values":[100,50,0,0] """,
            """ "moveActionType":101 """);
        // The sortie is due after 0.1 seconds but the freeze lasts 0.5, or 30 frames. At frame 20
        // the ship must still wait, and at frame 40 it must have left.
        team.AliveEnemy[0].View!.Freeze(0.5f);
        battle.Game.RunFrames(20);
        Assert.False(team.AliveEnemy[0].IsOnSortie);
        battle.Game.RunFrames(20);
        Assert.True(team.AliveEnemy[0].IsOnSortie);
    }

    [Fact]
    public void ATeamGoesOnWhenAShipDiesOnItsSortie()
    {
        var team = SandboxBattle.SpawnTeam(2, "", """ "moveActionType":152,"values":[100,50,0,0] """, """ "moveActionType":104,"values":[7,0,0] """);
        battle.Game.RunFrames(60);
        team.AliveEnemy.Find(static place => place.IsOnSortie)!.View!.AutoDestroy();
        // The dead ship can no longer report its return. If the team waited for it, the survivor
        // would not be at x 7.
        battle.Game.RunFrames(3);
        Assert.Equal(7, Assert.Single(team.AliveEnemy).View!.GetPos().X);
    }

    [Fact]
    public void MovementStepsCanRepeatWithoutFreezingTheGame()
    {
        // The log is the only trace of the order of steps here, so it has to be on before the team
        // spawns.
        Utils_Log.OpenBattleLog = true;
        SandboxBattle.SpawnTeam(1, "",
            """ "moveActionType":101,"MoveTime":0.1 """,
            """ "moveActionType":2,"values":[0,0] """,
            """ "moveActionType":201,"values":[0,2] """,
            """ "moveActionType":1,"values":[1,1,1] """);
        battle.Game.RunFrames(60);
        string[] round = ["NotMove", "FixedPosFormation", "ReIndexAction"];
        // The step of kind 201 goes back to index 0 twice. With the first pass this makes three
        // rounds before the last step begins.
        Assert.Equal(
            [.. round, .. round, .. round, "RectangleFormation"],
            battle.Game.LogLines.Where(static line => line.Contains("InsMoveAction:")).Select(static line => line[(line.LastIndexOf(':') + 1)..]));

        Utils_Log.OpenBattleLog = false;
        // This step leads back to itself a million times and takes no time. There is nothing to
        // assert: the test passes if the ten frames come to an end, which needs the repeats to be
        // spread over frames.
        SandboxBattle.SpawnTeam(1, "", """ "moveActionType":201,"values":[0,1000000] """);
        battle.Game.RunFrames(10);
    }

    [Fact]
    public void AFrozenShipStaysAndFliesBackToItsPlace()
    {
        var team = SandboxBattle.SpawnTeam(1, "", """ "moveActionType":102,"MoveTime":1,"values":[30,0,0] """, """ "moveActionType":101 """);
        var ship = team.AliveEnemy[0].EnemyTrans!;
        Stage_EnemyControl.GetAliveEnemy()[0].Freeze(1);
        // While the ship is frozen for one second, its place travels the whole way to x 30 without
        // it.
        battle.Game.RunFrames(60);
        Assert.Equal(Vector3.Zero, ship.Position);
        battle.Game.RunFrames(30);
        // Half a second later the ship is on its way back. It must fly there and not jump.
        Assert.InRange(ship.Position.X, 10, 20);
        battle.Game.RunFrames(60);
        Assert.Equal((30f, team.AliveEnemy[0].Transform), (ship.Position.X, ship.Parent));
    }

    [Fact]
    public void SurvivingShipsCloseTheGapsInTheirTeam()
    {
        var team = SandboxBattle.SpawnTeam(4, ""","IndentSpeed":30""", """ "moveActionType":2,"values":[0,0,10,0,20,0,30,0] """, """ "moveActionType":101 """);
        battle.Game.RunFrames(2);
        // The ships are copied out first, because the list shrinks when ships are removed and its
        // indexes shift.
        var ships = team.AliveEnemy.ConvertAll(static place => place.View!);
        ships[0].AutoDestroy();
        ships[2].AutoDestroy();
        // The ships at 10 and 30 move up to 0 and 10. At a speed of 30 the longer way of 20 takes
        // 40 frames, so 60 are enough.
        battle.Game.RunFrames(60);
        Assert.Equal([0f, 10], new[] { ships[1], ships[3] }.Select(static ship => ship.GetPos().X));
        Assert.Equal([ships[1], ships[3]], team.AliveEnemy.Select(static place => place.View));
    }
}
