/*
 * Checks that a test battle uses the enemy team chosen for it and copes with ids that don't exist.
 * Each test calls ChooseEnemyTeam before it enters the battle in TestMode, then runs frames until
 * GetTeams finds teams in the stage. The PlayerRun holds the game with its log and errors, and is
 * disposed after the test.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Tests the test mode, in which developers look at one enemy team or weapon again and again.</summary>
public sealed class TestBattleTests : IDisposable
{
    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheTestModeRepeatsATeamAndThenAllWavesWithRisingStrength()
    {
        // Takes the second team, because the first one would also come if the choice were ignored.
        var team = EnemyTeamDictionary.GetParamList()[1];
        var weapon = WeaponDictionary.GetParamList()[0].id;
        // The sum is taken again at the end, because the rising strength must leave the HpCoe
        // values in the stage table as they were.
        var strength = StageDictionary.GetParamList().SelectMany(static stage => stage.enemyTeamIDs).Sum(static wave => wave.HpCoe);
        TestBattle.ChooseEnemyTeam(team.id, weapon);
        HomeControl.I.EnterBattle(1001, [], BattleMode.TestMode);
        for (var round = 0; round < 2; round++)
        {
            player.Game.RunUntil(() => TestModelControl.I.WaveIndex == round && GetTeams().Count > 0);
            Assert.Equal(team.id, Assert.Single(GetTeams()).MyTeam.id);
            // ToArray fixes the set of enemies first, so that destroying them can't disturb the
            // loop.
            foreach (var enemy in Stage_EnemyControl.GetAliveEnemy().ToArray())
                enemy.AutoDestroy();
        }

        TestModelControl.I.SetFakeEndless();
        player.Game.RunUntil(static () => StageConstData.GetStageData("EnemyHPCoe") == 2000);
        Assert.Equal(strength, StageDictionary.GetParamList().SelectMany(static stage => stage.enemyTeamIDs).Sum(static wave => wave.HpCoe));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void UnknownIdsAreLoggedAndTheTestBattleStillStarts()
    {
        TestBattle.ChooseEnemyTeam(77, 78, WeaponDictionary.GetParamList()[0].id);
        HomeControl.I.EnterBattle(1001, [], BattleMode.TestMode);
        player.Game.RunUntil(static () => GetTeams().Count > 0);
        // Team 77 has no row, so the first row of the table takes its place.
        Assert.Equal(EnemyTeamDictionary.GetParamList()[0].id, GetTeams()[0].MyTeam.id);
        Assert.Equal(
            ["The table EnemyTeam has no row 77", "The table Weapon has no row 78"],
            player.Game.LogLines.Where(static line => line.Contains(" has no row ")).Select(static line => line.Split(',')[0]));
        Assert.Empty(player.Game.Errors);
    }

    private static List<EnemyTeamControl> GetTeams() => Stage_EnemyControl.GetAllEnemyTeamControl();
}
