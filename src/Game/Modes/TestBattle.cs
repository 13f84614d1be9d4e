using System.Collections;

namespace Proj_pavik;

/// <summary>The battle that was asked for when the program was started: the horde, or in the test mode a team of enemies, weapons, or both.</summary>
public static class TestBattle
{
    private const int FirstStage = 1001;
    private const int HordeStage = 141001;
    private const int Rounds = 1000;
    private const float Downwards = 180;

    public static bool IsWanted => Chosen.IsHorde || Chosen.Team != 0 || Chosen.Weapons.Length > 0;

    private static Choice Chosen => PerRun<Choice>.Instance;

    /// <param name="team">A row of <see cref="EnemyTeam"/>; the first one comes when there is none of that number.</param>
    /// <param name="weapons">Rows of <see cref="Weapon"/>, which are fired together; none, or 0, for those that the ships have.</param>
    public static void Choose(int team, params int[] weapons) => (Chosen.Team, Chosen.Weapons) = (team, [.. weapons.Where(static weapon => weapon != 0)]);

    public static void ChooseHorde() => Chosen.IsHorde = true;

    /// <summary>Returns the battle's mode.</summary>
    internal static BattleMode MakeReady()
    {
        var (mode, stage) = Chosen.IsHorde ? (BattleMode.Horde, HordeStage) : (BattleMode.TestMode, FirstStage);
        HomeDataCenter.CurMission = MissionDictionary.GetParam(stage);
        StageDataManager.InitBattleData(mode, StageDictionary.GetParam(stage), StageDataManager.GetCurrentUseShip(), [0], []);
        return mode;
    }

    internal static void Play()
    {
        if (!IsWanted || StageDictionary.GetNewParam(FirstStage) is not { } stage)
            return;
        var team = EnemyTeamDictionary.Contain(Chosen.Team) ? Chosen.Team : EnemyTeamDictionary.GetParamList()[0].id;
        if (Chosen.Team != 0 && Chosen.Team != team)
            Log.Warning($"EnemyTeam has no row {Chosen.Team}: {team} comes in its place.");
        var weapons = Chosen.Weapons.Where(WeaponDictionary.Contain).ToArray();
        foreach (var missing in Chosen.Weapons.Except(weapons))
            Log.Warning($"Weapon has no row {missing}: it is left out.");
        var wave = new ChildWaveArray { ChildWaves = [new ChildWave { EnemyTeamID = team }] };
        (stage.waveCount, stage.dropinfos) = (Rounds, []);
        stage.enemyTeamIDs = [.. Enumerable.Repeat(wave, Rounds)];
        stage.WaitTimes = [.. Enumerable.Repeat(1, Rounds)];
        if (weapons.Length > 0 && WeaponDictionary.GetParam(weapons[0]) is { } first)
            AssetLoader.Instance.AsyncLoadPrefab("Bullet/" + first.bulletName, bullet => Arm(weapons, bullet is null ? first.Angel == Downwards : bullet.Layer == GlobalConst.EnemybulletLayer));
        TestModelControl.I.SetLevelAndWave(stage.id, 1, 0, false, stage);
    }

    // Whose weapon it is shows in whom its bullets strike. One without bullets is an enemy's if it looks down.
    private static void Arm(int[] rows, bool isHostile)
    {
        WeaponInfo[] weapons = [.. rows.Select(static row => new WeaponInfo { id = row })];
        if (isHostile)
            StageSingleControl.Instance.StartRoutine(ArmEnemies(weapons));
        else if (StageDataManager.RuntimePlayer is { } ship)
        {
            ship.GetShipView().DestroyAllWeapon(releaseBullets: true);
            new WeaponLoader().Init(weapons, ship.GetShipView().Transform, ship, false, null);
        }
    }

    private static IEnumerator ArmEnemies(WeaponInfo[] weapons)
    {
        var armed = new HashSet<RunTimeShipData>();
        while (true)
        {
            foreach (var enemy in Stage_EnemyControl.GetAliveEnemy())
                if (enemy.runTimeShip is { } ship && armed.Add(ship))
                    enemy.InitAllWeapon(weapons);
            yield return null;
        }
    }

    private sealed class Choice
    {
        public bool IsHorde;
        public int Team;
        public int[] Weapons = [];
    }
}
