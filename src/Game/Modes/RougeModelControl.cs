using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The horde: up to a thousand enemies of one kind close in on the player from all sides, for as long as he holds out.</summary>
public sealed class RougeModelControl : FreeModelControl<RougeModelControl>
{
    private const int HordeEnemy = 141;
    private const int MostAlive = 1000;
    private const int MostInBurst = 100;
    private const float SecondsToBurst = 1;
    private const float OfferPause = 0.5f;

    // On one axis at least they come from this far away, and on none from further than that.
    private const int Near = 150;
    private const int Far = 200;

    // Whoever is left behind further than this waits ahead again.
    private const float LeftBehind = 300;

    private int hordeCount;

    public RougeModelControl() => StartKey = nameof(RougeModelControl);

    public override void InitModel()
    {
        hordeCount = 0;
        base.InitModel();
    }

    /// <summary>One of the horde is gone.</summary>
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
            // Who has fallen may come back, and then elsewhere.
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

    // A ship outruns the horde, and would leave it for good.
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
            crowd.CreatAgent(enemy.SceneObject, (Vector3.Dot(offset, course) < 0 ? player - offset : player + offset).AsVector2());
            if (++moved == MostInBurst)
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
