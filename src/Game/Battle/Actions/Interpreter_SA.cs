/*
 * Sorts actions by how much they need from the ship. InterPreter first handles those that work
 * without one, then the explosion and the black hole, which only need a position, and hands every
 * other name to ApplyAction if the ship is alive. ApplyAction works on the ship or its view.
 * Explosions borrow a result array from the shared pool and strike on behalf of the player's ship,
 * whichever ship marks the centre.
 */
namespace Proj_pavik;

/// <summary>Runs the actions whose names begin with "SA_". Some need no ship, and some act around a dead ship, too; the others need a living one.</summary>
public static class Interpreter_SA
{
    private static Stage_WingmanControl StageWingmanControl => StageSingleControl.Instance.Stage_WingmanControl;

    public static void InterPreter(IRunTimeShip? ship, BaseAction action)
    {
        switch (action.name)
        {
            case ActionKey.SA_CameraShake: MsgDispatcher.SendMessage(MyGlobalEventType.Camera_Shake, action.GetInt(0)); break;
            case ActionKey.SA_Camera_ShakeByName: MsgDispatcher.SendMessage(MyGlobalEventType.Camera_ShakeByName, action.GetInt(0)); break;
            case ActionKey.SA_Vibrate: SDKToolManager.Instance.VibrateStatic_Override(action.GetInt(0), action.GetInt(1)); break;
            // The switch is read from the second argument; the first is not used.
            case ActionKey.SA_SwitchFog: GlobalConstData.SpriteFog?.SetActive(action.GetInt(1) == 1); break;
            case ActionKey.SA_SetData: StageConstData.SetStageData(action.values[0], action.GetInt(1)); break;
            case ActionKey.SA_AddData: StageConstData.AddStageData(action.values[0], action.GetInt(1)); break;
            case ActionKey.SA_InsBattleItem:
                // Without a ship, the item appears at the zero position.
                ItemDropManager.Instance.InsBattleItem(new ItemDropInfo(action.GetInt(0), 0, 0), ship?.GetPos() ?? Vector3.Zero);
                break;
            case ActionKey.SA_MirrorShip: StageHelper.InsMirrorShip(action.GetFloat(0)); break;
            case ActionKey.SA_MirrorClear: MsgDispatcher.SendMessage(MyGlobalEventType.Player_ClearMirrorShip); break;
            case ActionKey.SA_AddWingman: StageWingmanControl.AddWingman(); break;
            case ActionKey.SA_LoseWingman: StageWingmanControl.LoseWingman(); break;
            // A null ship fails this guard and the last one too, so the action then does nothing.
            case ActionKey.SA_Explosion when ship is not null: Explode(ship.GetPos(), action); break;
            case ActionKey.SA_Hole when ship is not null: SpawnBlackHole(ship.GetPos(), action); break;
            // This case matches any name left over, so it must stay last. A name that ApplyAction
            // does not know is ignored.
            case var _ when ship is not null && !ship.IsDie(): ApplyAction(ship, action); break;
        }
    }

    private static void ApplyAction(IRunTimeShip ship, BaseAction action)
    {
        switch (action.name)
        {
            case ActionKey.SA_KillEnemy: KillEnemyUpToRisk(ship, action.GetInt(0)); break;
            case ActionKey.SA_Freeze: GetEnemyView(ship).Freeze(action.GetFloat(0)); break;
            case ActionKey.SA_Gandian: GetEnemyView(ship).Gandian(action.GetFloat(0)); break;
            // The first argument is the vertical part of the push; a negative number turns it
            // round.
            case ActionKey.SA_Push: GetEnemyView(ship).m_moveEnemy?.Push(new Vector3(0, action.GetFloat(0), 0), action.GetFloat(1)); break;
            case ActionKey.SA_PlayAnimation: ship.GetShipView()?.ShipComponentRef?.SetTrigger(action.GetStr(0)); break;
            case ActionKey.SA_ChangeView: ship.GetShipView()?.GetComponent<BossViewControl>()?.SwitchView(action.GetInt(0)); break;
        }
    }

    private static ShipView_Enemy GetEnemyView(IRunTimeShip ship)
        => ship.GetShipView() as ShipView_Enemy ?? throw new InvalidOperationException("This action only works on enemies.");

    private static void KillEnemyUpToRisk(IRunTimeShip ship, int riskLevel)
    {
        // An enemy without a configuration is spared as well: its risk is null, the comparison is
        // then false, and the negation returns. With a limit of 2, an enemy of risk 2 dies and one
        // of risk 3 stays.
        if (ship.IsPlayer() || !(EnemyConfigDictionary.GetParam(ship.GetShipID())?.Risk <= riskLevel))
            return;
        // Enemies of this type have their own way to be killed at once; other ships use the
        // general one.
        if (ship is RunTimeShip_E enemy)
            enemy.OnSecKillSelf();
        else
            ship.OnKillSelf();
    }

    /// <summary>Hits every enemy around the point with the attack of the player's ship.</summary>
    private static void Explode(Vector3 center, BaseAction action)
    {
        if (action.values.Length == 0)
            return;
        // The second argument is the attack rate. The decay rate of 1 would leave repeated hits
        // equally strong, and the effect id 0 means that no high action runs.
        var hits = new BulletCallBack(new BulletInfo(StageDataManager.RuntimePlayer, action.GetFloat(1), 1, 0, null));
        if (action.values.Length > 2)
            NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async(StrConst.EffectPath + action.values[2], center, -Vector3.One, null);
        var found = StageSingleControl.Instance.RaycastHit2DArrayPool.Get();
        // The first argument is the radius, read as a whole number. Only the first count entries
        // of the pooled array belong to this query, so the loop must not go beyond them.
        var count = Contacts.OverlapCircle(new Vector2(center.X, center.Y), action.GetInt(0), found.array, GlobalConst.EnemyLayerLayerMask);
        foreach (var hit in found.array.AsSpan(0, count))
            if (!hits.CheckInList(hit.Collider))
                hit.Collider.GetComponent<BulletTriggerAgency>()?.OnTriggerBullet(hits);
        // The array goes back to the pool only after the loop, because the loop still reads from
        // it.
        found.Release();
    }

    private static void SpawnBlackHole(Vector3 center, BaseAction action)
    {
        var hole = new SceneObject("BlackHole");
        // The hole is moved to the centre before it is initialised, so InitBlackHole already finds
        // it in place.
        hole.Transform.Position = center;
        hole.AddComponent<BlackHole>().InitBlackHole(
            action.GetInt(0), action.GetInt(1), action.GetFloat(2), action.GetFloat(3), action.GetFloat(4), action.GetInt(5), action.GetInt(6));
    }
}
