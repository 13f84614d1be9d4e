using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>How the player's ship comes into the battle, falls and comes back.</content>
public abstract partial class ModelBaseControl<T>
{
    private const int EnterSound = 2005;
    private const float EnterSeconds = 1.75f;
    private const string ReviveEffect = "Effect/Scene/PaVik_eff_zhanji_fuhuo";
    private const float SecondsToRevive = 0.33f;
    private const float ReviveSeconds = 1.2f;

    // The end of the ship is seen before anybody asks or tells something.
    private const float DeathSeconds = 1;
    private const float SecondsToDecide = 6;

    private static readonly Vector3 StartPlace = new(0, -StageConstData.startPosY, 0);

    private Routine? lastEnd;

    /// <summary>Whether the ship comes back by itself.</summary>
    public bool HasLifeLeft => StageConstData.Life > 0 && !StageConstData.IsTimeUp;

    /// <summary>Brings the player's ship, and then the first wave.</summary>
    private protected void OnModel_Start() => Run(EnterBattle());

    /// <summary>What the mode does to the ship before it is seen.</summary>
    private protected virtual void Prepare(RunTimeShip_P ship) { }

    protected virtual void OnPlayer_Die(object?[]? args)
    {
        // Time may run out just before the ship is shot, and whoever pays then has paid for both.
        lastEnd?.Stop();
        lastEnd = Run(EndOrRevive(args is [Vector3 position, ..] ? position : null));
    }

    /// <summary>The time of a battle against time is over.</summary>
    private protected virtual void OnDeadTimeOver() { }

    /// <summary>Where time is what counts, the battle is lost with it.</summary>
    private protected static void LoseByTime()
    {
        GlobalConstData.SetBattleStatus(BattleEnum.GameClear);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Fail);
    }

    /// <summary>The player may buy more time, as he may buy another life.</summary>
    private protected void OfferTime()
    {
        if (StageConstData.WatchAD > 0)
        {
            OnPlayer_Die(null);
            return;
        }

        LoseByTime();
        EasyFunction.TryCloseView<DeadUI>();
        StageDataManager.RuntimePlayer?.SwitchDivineShield(true);
    }

    private static void AddSteering(SceneObject view)
    {
        var usual = view.GetComponent<ShipControl>();
        if (Rules.Steering is { } steering)
        {
            usual?.Destroy();
            steering(view);
        }
        else if (usual is null)
        {
            view.AddComponent<ShipControl>();
        }
    }

    private static void AddModeBuffs(RunTimeShip_P ship)
    {
        if (HomeDataCenter.CurMission is not { } mission)
            return;
        var power = PlayerPropertiesManager.Instance.GetTotalRank();
        if (power < mission.Recpower)
            foreach (var buff in mission.RecpowerBuff)
                ship.AddBuff(buff);

        var opensPilots = ConfigMgr.Instance.constSettingConfig.ZLRewrad_Unlock;
        if (Rules.ShowPilot && PlayDataManager.Instance.GetMissionFinishState(opensPilots) >= MissionFinishState.Pass && PilotControl.I.GetBattlePilot() != 0)
            MsgDispatcher.SendMessage(MyGlobalEventType.ZLMeetOrHasPilot, true, Rules.ShowPower && power > mission.Recpower);
    }

    private static void CheckWingmen() => StageSingleControl.Instance.Stage_WingmanControl.CheckAllAliveWingman();

    private IEnumerator EnterBattle()
    {
        if (StageHelper.InsPlayer(StageDataManager.PlayerShipID, StartPlace) is not { } ship)
        {
            Log.Error($"The player's ship {StageDataManager.PlayerShipID} cannot be built; the battle ends.");
            // Whoever brought the player here has to finish first.
            yield return null;
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 0);
            yield break;
        }

        StageDataManager.SetRunTimeShip(ship);
        var properties = PlayerPropertiesManager.Instance.GetAll(false);
        (StageConstData.PlayerStartATK, StageConstData.PlayerStartHP) = (properties.Attack, properties.HP);
        foreach (var effect in StageConstData.AllEffectIDs)
            BattleActionInterpreter.InterpreterHighAction(ship, HighActionDictionary.GetParam(effect));
        Prepare(ship);
        CheckWingmen();
        AutoSound.PlaySound(EnterSound);
        ship.AddEnterEffect();
        ship.TriggerListener(EventEnum.EnterMission, ship);
        ship.TriggerListener(EventEnum.OnHPChange, ship);
        AddModeBuffs(ship);
        MsgDispatcher.SendMessage(MyGlobalEventType.ShipInitOver);
        yield return Wait.Seconds(EnterSeconds);

        AddSteering(ship.GetShipView().SceneObject);
        StageConstData.StartTime = 0;
        GlobalConstData.SetBattleStatus(BattleEnum.StartBattle);
        NewWave();
    }

    private IEnumerator EndOrRevive(Vector3? deathPlace)
    {
        if (StageConstData.HasDieItem && deathPlace is { } place)
            ItemDropManager.Instance.CalPlayerDie(place);
        if (HasLifeLeft)
        {
            yield return Revive();
            yield break;
        }

        if (deathPlace is not null)
            yield return Wait.Seconds(DeathSeconds);
        if (StageConstData.WatchAD < 1)
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Fail);
            yield break;
        }

        // Bullets still fly when time has decided, and nobody pays for a life in a battle that is over.
        if (!IsRunning())
            yield break;
        StageConstData.WatchAD--;
        Windows.Ask<DeadUI>(static () => MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Fail), SecondsToDecide);
    }

    private IEnumerator Revive()
    {
        StageConstData.EndWave = false;
        StageConstData.Life--;
        // It was the time that ran out, and not the ship.
        if (StageDataManager.RuntimePlayer is { shipAlive: ShipAliveEnum.Alive } ship)
        {
            ship.AddHPPre(100);
            yield break;
        }

        Player.LostLevel();
        yield return Wait.Seconds(SecondsToRevive);
        EffectPoolObject? effect = null;
        AssetLoader.Instance.AsyncLoadPrefab(ReviveEffect, template => effect = NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject(template, StartPlace, null));
        yield return Wait.Seconds(ReviveSeconds);
        if (!StageDataManager.PlayerTrans.IsAlive())
            yield break;
        StageDataManager.PlayerTrans.LocalPosition = StartPlace;
        StageDataManager.RuntimePlayer?.ReviveShip(StageDataManager.PlayerShipID);
        if (effect.IsAlive())
            effect.Transform.SetParent(StageDataManager.PlayerTrans);
        CheckWingmen();
    }

    private void OnPlayer_Revive(object?[]? args)
    {
        GameStatistics.ReportGameStates(ReportCheckPointState.GameFail, StageId, WaveIndex + 1);
        GameStatistics.ReportGameStates(ReportCheckPointState.GameRevive, StageId, 0);
        StageConstData.Life++;
        OnPlayer_Die(null);
    }
}
