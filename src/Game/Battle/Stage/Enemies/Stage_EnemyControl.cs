using System.Collections;

namespace Proj_pavik;

/// <summary>Creates the enemies of a battle, and lists all that are alive.</summary>
/// <remarks>To look for a target, loop over <see cref="GetAliveEnemy"/> instead of searching the scene.</remarks>
public static class Stage_EnemyControl
{
    private const string ShipFolder = "Ship_Enemy/";
    private const string ExplosionEffectPath = "Effect/Scene/PaVik_eff_jingyingguai_siwang";
    private const int FramesBetweenExplosions = 5;

    // In automatic play, the ship does not follow enemies with a higher Risk than this.
    private const int MaxTargetRisk = 99;

    /// <summary>A dummy ship, for high actions that are run on a whole team and not on one ship.</summary>
    public static RunTimeShipData EmptyShipData => Registry.EmptyShipData;

    private static EnemyRegistry Registry => PerGame<EnemyRegistry>.Instance;

    /// <summary>Makes a team of enemies, and returns its object. The ships of the team must already be loaded.</summary>
    /// <param name="sendLittleWaveFinish">Whether the next wave has to wait for the end of this team. A team without a row ends at once.</param>
    public static SceneObject InsEnemyTeam(int teamId, bool sendLittleWaveFinish = true)
    {
        Utils_Log.Log(LogEnum.BattleEnemy, "生成怪物组：" + teamId);
        var row = EnemyTeamDictionary.GetParam(teamId) ?? new EnemyTeam { id = teamId };
        return CreateTeam(row, sendLittleWaveFinish, Vector3.Zero).SceneObject;
    }

    /// <summary>Loads the ships of the team, and then makes the team.</summary>
    public static void InsEnemyTeam_Temp(int teamId, bool unused, Vector3 position)
    {
        if (FindTeamRow(teamId) is { } row)
            LoadShipTemplates(row, () => CreateTeam(row, false, position));
    }

    /// <summary>Loads the ships of the team, and then makes the team on a boss that carries it.</summary>
    /// <param name="syncHp">Whether damage to the team also harms the boss.</param>
    /// <param name="indexs">The mounts of the boss on which the enemies of the team appear. If this is null, they appear in the middle of the boss.</param>
    public static void InsEnemyTeam_Temp(bool syncHp, int teamId, BossViewControl? bvc, int[]? indexs, Vector3 position)
    {
        if (FindTeamRow(teamId) is not { } row)
            return;
        LoadShipTemplates(row, () =>
        {
            // The boss may have died while the ships were being loaded.
            var boss = bvc?.GetComponentInParent<ShipView_Enemy>()?.runTimeShip;
            if (bvc is not null && boss is null)
                return;
            var team = CreateTeam(row, false, position, bvc, indexs);
            if (syncHp)
                team.AddHPChange(boss);
        });
    }

    /// <summary>Makes one enemy, whose ship must already be loaded. Returns the place that carries the enemy, or null if its row or ship is missing.</summary>
    public static MoveEnemy? InsEnemyShip(int enemyID, Vector3 pos, Transform? pTrans, OnHeroZeroEvent? onDied, bool NeedSendWaveClear = false)
    {
        // An earlier attempt to make this enemy has failed, and the mistake is already in the log.
        if (Registry.MissingEnemyIds.Contains(enemyID))
            return null;
        var row = EnemyConfigDictionary.GetParam(enemyID);
        if (row is null || CreateView(row) is not { } view)
        {
            Registry.MissingEnemyIds.Add(enemyID);
            return null;
        }

        var place = new SceneObject(nameof(MoveEnemy)).AddComponent<MoveEnemy>();
        view.Transform.SetParent(place.Transform);
        view.Transform.LocalPosition = Vector3.Zero;
        place.SetEnemyTrans(row.IsBoss == 1, pos, pTrans, view.Transform);
        view.InitShipView(row, place, onDied);
        EnemyAddStageBuff(view);
        view.NeedSendKill = NeedSendWaveClear && row.Targetable == 1;
        if (view.runTimeShip is not null && row.Targetable == 1)
            Registry.Alive.Add(view);
        return place;
    }

    /// <summary>Loads the ship, and then makes the enemy.</summary>
    public static void InsEnemyShipTemp(int enemyID, Vector3 pos, Transform? pTrans, OnHeroZeroEvent? onDied, bool NeedSendWaveClear = false)
    {
        if (EnemyConfigDictionary.GetParam(enemyID) is { } row)
            AssetLoader.Instance.AsyncAddPrefabToDic(ShipFolder + row.Prefab, () =>
            {
                if (IsBattleOn())
                    InsEnemyShip(enemyID, pos, pTrans.IsAlive() ? pTrans : null, onDied, NeedSendWaveClear);
            });
    }

    /// <summary>Returns how many enemies the stage has. Enemies at which weapons cannot aim do not count.</summary>
    public static int GetStageEnemyCount(Stage? stage)
    {
        var count = 0;
        foreach (var wave in stage?.enemyTeamIDs ?? [])
            foreach (var child in wave.ChildWaves)
                if (EnemyTeamDictionary.Contain(child.EnemyTeamID) && EnemyTeamDictionary.GetParam(child.EnemyTeamID) is { } team)
                    count += team.enemyIDs.Count(static id => EnemyConfigDictionary.Contain(id) && EnemyConfigDictionary.GetParam(id)?.Targetable == 1);
        return count;
    }

    /// <summary>Removes all enemies at which weapons can aim. Enemies at which weapons cannot aim stay, and so do their teams.</summary>
    public static void ClearAllEnemy()
    {
        foreach (var enemy in Registry.Alive.ToArray())
        {
            try
            {
                if (enemy.runTimeShip is RunTimeShip_E ship)
                    ship.ForceClear();
                else
                    enemy.AutoDestroy();
            }
            catch (Exception failure)
            {
                Log.Exception(failure, $"ClearAllEnemy1 error: enemy {enemy.m_EnemyConfig?.id}");
            }
        }

        Init();
    }

    /// <summary>Shows a chain of explosions.</summary>
    public static void MultBoom(Vector3 position, float scale) => NewObjectPoolMgr.Instance.StartRoutine(IE_MultBoom(position, scale));

    /// <summary>Returns the living enemies that can be aimed at, the oldest first.</summary>
    /// <remarks>Enemies that die leave the list, so a loop that harms enemies has to run backwards or over a copy.</remarks>
    public static List<ShipView_Enemy> GetAliveEnemy() => Registry.Alive;

    public static ShipView_Enemy? GetRandomAliveEnemyship() => PickRandomEnemy(Registry.Alive);

    public static ShipView_Enemy? GetRandomAliveEnemyShipByRange(float range, Vector2 point) => PickRandomEnemy(FindEnemiesInRange(range, point));

    /// <summary>Returns the enemy that the player's ship should follow in automatic play: one of the least dangerous in range.</summary>
    public static ShipView_Enemy? GetAutoBattleTarget(float range, Vector2 point)
    {
        var candidates = FindEnemiesInRange(range, point);
        var lowest = MaxTargetRisk;
        foreach (var enemy in candidates)
            lowest = Math.Min(lowest, GetRisk(enemy));
        for (var i = candidates.Count - 1; i >= 0; i--)
            if (GetRisk(candidates[i]) > lowest)
                candidates.RemoveAt(i);
        return PickRandomEnemy(candidates);
    }

    /// <summary>Returns a random enemy, and another one with each call until all had their turn.</summary>
    public static SceneObject? GetDifRandomAliveEnemyShip()
    {
        var unpicked = Registry.UnpickedEnemies;
        if (unpicked.Count == 0)
            unpicked.AddRange(Registry.Alive);
        if (PickRandomEnemy(unpicked) is not { } enemy)
            return null;
        unpicked.Remove(enemy);
        return enemy.CheckCollider2D() ? enemy.RandomCollider() : enemy.SceneObject;
    }

    public static ShipView_Enemy? GetTargetEnemy(int enemyID)
    {
        foreach (var enemy in Registry.Alive)
            if (enemy.m_EnemyConfig?.id == enemyID)
                return enemy;
        return null;
    }

    public static void RemoveEnemyAtAlive(ShipView_Enemy enemy)
    {
        Registry.Alive.Remove(enemy);
        Registry.UnpickedEnemies.Remove(enemy);
    }

    public static void AddEnemyHpPer(float percent)
    {
        foreach (var enemy in Registry.Alive.ToArray())
            enemy.RecoverHp(percent);
    }

    public static void AddEnemyControl(EnemyTeamControl team) => Registry.Teams.Add(team);

    public static void RemoveEnemyControl(EnemyTeamControl team) => Registry.Teams.Remove(team);

    public static List<EnemyTeamControl> GetAllEnemyTeamControl() => Registry.Teams;

    public static EnemyTeamControl? GetAllEnemyControlByName(string name) => Registry.Teams.Find(team => team.Name == name);

    public static void LogAllEnemyTeamControl() => Registry.Teams.ForEach(static team => team.LogInfo());

    /// <summary>Forgets all enemies of the last battle.</summary>
    public static void Init()
    {
        Registry.Alive.Clear();
        Registry.UnpickedEnemies.Clear();
        Registry.Teams.Clear();
        Registry.MissingEnemyIds.Clear();
    }

    /// <summary>Returns whether new enemies may still appear in the battle.</summary>
    internal static bool IsBattleOn() => GlobalConstData.BwtweenBattleStatus(BattleEnum.ReadyBattle, BattleEnum.Settle);

    private static ShipView_Enemy? CreateView(EnemyConfig row)
    {
        var path = ShipFolder + row.Prefab;
        if (AssetLoader.Instance.PrefabDic.GetValueOrDefault(path) is null)
        {
            Log.Error("tempGo为空，path: " + path);
            return null;
        }

        var pool = NewObjectPoolMgr.Instance.EnemyPool;
        var made = pool.GetPoolObject(path, Vector3.Zero, new Vector3(row.Scale), null);
        if (made is null or ShipView_Enemy)
            return (ShipView_Enemy?)made;
        Log.Error($"Enemy {row.id} is left out, because its template '{made.Name}' has a {made.GetType().Name} and no {nameof(ShipView_Enemy)}.");
        pool.Release(made);
        return null;
    }

    private static void EnemyAddStageBuff(ShipView_Enemy enemy)
    {
        foreach (var effect in StageConstData.C_Stage?.EnemyEffect ?? [])
            BattleActionInterpreter.InterpreterHighAction(enemy.runTimeShip, HighActionDictionary.GetParam(effect));
    }

    private static EnemyTeamControl CreateTeam(EnemyTeam row, bool sendLittleWaveFinish, Vector3 position, BossViewControl? bvc = null, int[]? indexs = null)
    {
        var team = new SceneObject(nameof(EnemyTeam)).AddComponent<EnemyTeamControl>();
        team.InitTeamMove(row, sendLittleWaveFinish, position, bvc, indexs);
        return team;
    }

    private static EnemyTeam? FindTeamRow(int teamId)
    {
        Utils_Log.Log(LogEnum.BattleEnemy, "召唤怪物组：" + teamId);
        return EnemyTeamDictionary.GetParam(teamId);
    }

    private static void LoadShipTemplates(EnemyTeam row, Action onLoaded)
    {
        var templates = row.enemyIDs.Select(EnemyConfigDictionary.GetParam).OfType<EnemyConfig>().Select(static enemy => enemy.Prefab).Distinct().ToArray();
        var all = new WaitAllFinishHandle(() =>
        {
            if (IsBattleOn())
                onLoaded();
        }, templates.Length);
        foreach (var template in templates)
            AssetLoader.Instance.AsyncAddPrefabToDic(ShipFolder + template, all.UpdateNum);
    }

    private static IEnumerator IE_MultBoom(Vector3 position, float scale)
    {
        var random = Randomness.Shared;
        var count = random.Range(5, 8);
        for (var i = 0; i < count; i++)
        {
            var offset = new Vector3(random.Range(-15, 15), random.Range(-25, 25), 0);
            NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async(ExplosionEffectPath, position + offset, new Vector3(scale), null);
            for (var frame = 0; frame < FramesBetweenExplosions; frame++)
                yield return Wait.EndOfFrame;
        }
    }

    private static List<ShipView_Enemy> FindEnemiesInRange(float range, Vector2 point)
    {
        var found = Registry.EnemiesInRange;
        found.Clear();
        foreach (var enemy in Registry.Alive)
        {
            var place = enemy.GetPos();
            if (enemy.m_moveEnemy?.IsInScene() == true && Vector2.DistanceSquared(new Vector2(place.X, place.Y), point) <= range * range)
                found.Add(enemy);
        }

        return found;
    }

    private static int GetRisk(ShipView_Enemy enemy) => enemy.m_EnemyConfig?.Risk ?? 0;

    private static ShipView_Enemy? PickRandomEnemy(List<ShipView_Enemy> enemies)
        => enemies.Count == 0 ? null : enemies[Randomness.Shared.Range(0, enemies.Count)];

    private sealed class EnemyRegistry
    {
        public readonly RunTimeShipData EmptyShipData = new();

        /// <summary>The living enemies that can be aimed at.</summary>
        public readonly List<ShipView_Enemy> Alive = new(64);
        public readonly List<ShipView_Enemy> UnpickedEnemies = new(64);
        public readonly List<ShipView_Enemy> EnemiesInRange = new(64);
        public readonly List<EnemyTeamControl> Teams = new(16);

        /// <summary>The ids of enemies that cannot be made, because their row or template is missing.</summary>
        public readonly HashSet<int> MissingEnemyIds = [];
    }
}
