using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The horde: up to a thousand enemies of one kind close in on the player from all sides, until the player's ship is lost.</summary>
public sealed class RougeModelControl : FreeModelControl<RougeModelControl>
{
    private const int HordeEnemy = 141;
    private const int MostAlive = 1000;
    private const int MostInBurst = 100;
    private const float SecondsToBurst = 1;
    private const float OfferPause = 0.5f;

    // New enemies appear around the player. Their distance is less than Far on both axes, and at least Near on one of the axes.
    private const int Near = 150;
    private const int Far = 200;

    // Enemies that are further away than this are moved ahead of the player.
    private const float LeftBehind = 300;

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
            StageConstData.BattleScore = ++StageConstData.KillEnemyCount;
        if (ship.GetShipView()?.GetComponent<GameAgent>() is { } agent)
            GameMainManager.Instance?.DeleteAgent(agent);
    }

    protected override IEnumerator IE_NewWave()
    {
        yield return OfferBuffs(OfferPause);
        if (EnemyConfigDictionary.GetParam(HordeEnemy) is { } row)
            AssetLoader.Instance.AsyncAddPrefabToDic("Ship_Enemy/" + row.Prefab, StartHordeSpawner);
    }

    protected override void ShowFailResult()
    {
        ReportFail();
        ShowResult<DefeatUI>(new List<UserTempPackage>());
    }

    private void StartHordeSpawner() => Run(InsEnemy());

    private IEnumerator InsEnemy()
    {
        var horde = new SceneObject("EP").Transform;
        while (IsRunning())
        {
            yield return Wait.Seconds(SecondsToBurst);
            yield return Wait.EndOfFrame;
            // While the player's ship is destroyed, no new enemies appear, because the ship may come back at another place.
            if (IsRunning() && StageDataManager.RuntimePlayer is { shipAlive: ShipAliveEnum.Alive })
                SendBurst(horde);
        }
    }

    private void SendBurst(Transform horde)
    {
        var player = StageDataManager.GetPlayerPos();
        BringBack(player);
        for (var missing = Math.Min(MostAlive - hordeCount, MostInBurst); missing > 0; missing--)
            InsOne(player + DrawOffset(), horde);
    }

    private void InsOne(Vector3 place, Transform horde)
    {
        if (Stage_EnemyControl.InsEnemyShip(HordeEnemy, place, horde, RemoveRVO)?.EnemyTrans is not { } ship)
            return;
        hordeCount++;
        GameMainManager.Instance?.CreatAgent(ship.SceneObject, place.AsVector2());
    }

    // The player's ship is faster than the horde, so enemies that fall too far behind are moved ahead of it.
    private static void BringBack(Vector3 player)
    {
        if (GameMainManager.Instance is not { } crowd)
            return;
        var course = StageDataManager.PlayerTrans?.Up ?? default;
        var moved = 0;
        foreach (var enemy in Stage_EnemyControl.GetAliveEnemy())
        {
            if (Vector3.Distance(enemy.GetPos(), player) <= LeftBehind || enemy.GetComponent<GameAgent>() is not { } agent)
                continue;
            var offset = DrawOffset();
            crowd.DeleteAgent(agent);
            var ahead = Vector3.Dot(offset, course) < 0 ? player - offset : player + offset;
            crowd.CreatAgent(enemy.SceneObject, ahead.AsVector2());
            moved++;
            if (moved == MostInBurst)
                return;
        }
    }

    private static Vector3 DrawOffset()
    {
        var random = Randomness.Shared;
        var across = random.Range(0, Far);
        var along = random.Range(across > Near ? 0 : Near, Far);
        return new Vector3(across * DrawSide(), along * DrawSide(), 0);

        int DrawSide() => random.Range(0, 100) > 50 ? 1 : -1;
    }
}
