using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The horde: up to a thousand enemies of one kind close in on the player from all sides, until the player's ship is lost.</summary>
public sealed class RougeModelControl : OnDemandModelControl<RougeModelControl>
{
    private const int HordeEnemyId = 141;
    private const int MaxAliveEnemies = 1000;
    private const int MaxEnemiesPerBurst = 100;
    private const float BurstDelaySeconds = 1;
    private const float BuffOfferPauseSeconds = 0.5f;

    // New enemies appear around the player. Their distance is less than the maximum on both axes, and at least the minimum on one of the axes.
    private const int MinSpawnDistance = 150;
    private const int MaxSpawnDistance = 200;

    // Enemies that are further away than this are moved ahead of the player.
    private const float MaxDistanceBehind = 300;

    private int hordeCount;

    public RougeModelControl() => StartKey = nameof(RougeModelControl);

    public override void InitModel()
    {
        hordeCount = 0;
        base.InitModel();
    }

    /// <summary>Called when an enemy of the horde is gone.</summary>
    public void RemoveRVO(IRunTimeShip ship, bool isKilled)
    {
        hordeCount--;
        if (isKilled)
        {
            StageConstData.KillEnemyCount++;
            StageConstData.BattleScore = StageConstData.KillEnemyCount;
        }

        if (ship.GetShipView()?.GetComponent<GameAgent>() is { } agent)
            GameMainManager.Instance?.DeleteAgent(agent);
    }

    protected override IEnumerator IE_NewWave()
    {
        yield return OfferBuffs(BuffOfferPauseSeconds);
        if (EnemyConfigDictionary.GetParam(HordeEnemyId) is { } row)
            AssetLoader.Instance.AsyncAddPrefabToDic("Ship_Enemy/" + row.Prefab, StartHordeSpawner);
    }

    protected override void ShowFailResult()
    {
        ReportFailToStatistics();
        ShowResult<DefeatUI>(new List<UserTempPackage>());
    }

    private void StartHordeSpawner() => StartRoutine(InsEnemy());

    private IEnumerator InsEnemy()
    {
        var horde = new SceneObject("EP").Transform;
        while (IsBattleRunning())
        {
            yield return Wait.Seconds(BurstDelaySeconds);
            yield return Wait.EndOfFrame;
            // While the player's ship is destroyed, no new enemies appear, because the ship may come back at another place.
            if (IsBattleRunning() && StageDataManager.RuntimePlayer is { shipAlive: ShipAliveEnum.Alive })
                SpawnBurst(horde);
        }
    }

    private void SpawnBurst(Transform horde)
    {
        var player = StageDataManager.GetPlayerPos();
        RepositionStragglers(player);
        for (var missing = Math.Min(MaxAliveEnemies - hordeCount, MaxEnemiesPerBurst); missing > 0; missing--)
            SpawnEnemy(player + GetRandomSpawnOffset(), horde);
    }

    private void SpawnEnemy(Vector3 place, Transform horde)
    {
        if (Stage_EnemyControl.InsEnemyShip(HordeEnemyId, place, horde, RemoveRVO)?.EnemyTrans is not { } ship)
            return;
        hordeCount++;
        GameMainManager.Instance?.CreatAgent(ship.SceneObject, place.AsVector2());
    }

    // The player's ship is faster than the horde, so enemies that fall too far behind are moved ahead of it.
    private static void RepositionStragglers(Vector3 player)
    {
        if (GameMainManager.Instance is not { } crowd)
            return;
        var course = StageDataManager.PlayerTrans?.Up ?? default;
        var moved = 0;
        foreach (var enemy in Stage_EnemyControl.GetAliveEnemy())
        {
            if (Vector3.Distance(enemy.GetPos(), player) <= MaxDistanceBehind || enemy.GetComponent<GameAgent>() is not { } agent)
                continue;
            var offset = GetRandomSpawnOffset();
            crowd.DeleteAgent(agent);
            var ahead = Vector3.Dot(offset, course) < 0 ? player - offset : player + offset;
            crowd.CreatAgent(enemy.SceneObject, ahead.AsVector2());
            moved++;
            if (moved == MaxEnemiesPerBurst)
                return;
        }
    }

    private static Vector3 GetRandomSpawnOffset()
    {
        var random = Randomness.Shared;
        var across = random.Range(0, MaxSpawnDistance);
        var along = random.Range(across > MinSpawnDistance ? 0 : MinSpawnDistance, MaxSpawnDistance);
        return new Vector3(across * GetRandomSign(), along * GetRandomSign(), 0);

        int GetRandomSign() => random.Range(0, 100) > 50 ? 1 : -1;
    }
}
