using System.Collections;

namespace Proj_pavik;

/// <summary>The battle that a developer has chosen with an option of the program: the horde, or a test of enemies, of weapons, or of both.</summary>
public static class TestBattle
{
    private const int FirstStageId = 1001;
    private const int HordeStageId = 141001;
    private const int WaveRepeatCount = 1000;
    private const float DownwardsAngle = 180;

    public static bool IsRequested => CurrentChoice.IsHorde || CurrentChoice.TeamId != 0 || CurrentChoice.WeaponIds.Length > 0;

    private static Choice CurrentChoice => PerRun<Choice>.Instance;

    /// <param name="team">A row of <see cref="EnemyTeam"/>. If there is no such row, the first one is used.</param>
    /// <param name="weapons">Rows of <see cref="Weapon"/>, which shoot together. Without any, or with 0, the ships keep their own weapons.</param>
    public static void ChooseEnemyTeam(int team, params int[] weapons)
    {
        CurrentChoice.TeamId = team;
        CurrentChoice.WeaponIds = [.. weapons.Where(static weapon => weapon != 0)];
    }

    public static void ChooseHorde() => CurrentChoice.IsHorde = true;

    /// <summary>Prepares the battle, and returns its mode.</summary>
    internal static BattleMode PrepareBattle()
    {
        var (mode, stage) = CurrentChoice.IsHorde ? (BattleMode.Horde, HordeStageId) : (BattleMode.TestMode, FirstStageId);
        HomeDataCenter.CurMission = MissionDictionary.GetParam(stage);
        StageDataManager.InitBattleData(mode, StageDictionary.GetParam(stage), StageDataManager.GetCurrentUseShip(), [0], []);
        return mode;
    }

    internal static void Play()
    {
        if (!IsRequested || StageDictionary.GetNewParam(FirstStageId) is not { } stage)
            return;
        var team = EnemyTeamDictionary.Contain(CurrentChoice.TeamId) ? CurrentChoice.TeamId : EnemyTeamDictionary.GetParamList()[0].id;
        if (CurrentChoice.TeamId != 0 && CurrentChoice.TeamId != team)
            Log.Warning($"The table EnemyTeam has no row {CurrentChoice.TeamId}, so the player fights team {team} instead.");
        var weapons = CurrentChoice.WeaponIds.Where(WeaponDictionary.Contain).ToArray();
        foreach (var missing in CurrentChoice.WeaponIds.Except(weapons))
            Log.Warning($"The table Weapon has no row {missing}, so the battle leaves this weapon out.");
        var wave = new ChildWaveArray { ChildWaves = [new ChildWave { EnemyTeamID = team }] };
        stage.waveCount = WaveRepeatCount;
        stage.dropinfos = [];
        stage.enemyTeamIDs = [.. Enumerable.Repeat(wave, WaveRepeatCount)];
        stage.WaitTimes = [.. Enumerable.Repeat(1, WaveRepeatCount)];
        if (weapons.Length > 0 && WeaponDictionary.GetParam(weapons[0]) is { } first)
            AssetLoader.Instance.AsyncLoadPrefab("Bullet/" + first.bulletName, bullet => EquipWeapons(weapons, IsEnemyWeapon(first, bullet)));
        TestModelControl.I.SetLevelAndWave(stage.id, 1, 0, false, stage);
    }

    // The layer of its bullets tells whether a weapon is made for enemies. A weapon without bullets is given to enemies if it points down.
    private static bool IsEnemyWeapon(Weapon weapon, SceneObject? bullet)
        => bullet is null ? weapon.Angel == DownwardsAngle : bullet.Layer == GlobalConst.EnemybulletLayer;

    private static void EquipWeapons(int[] rows, bool isHostile)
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
        public int TeamId;
        public int[] WeaponIds = [];
    }
}
