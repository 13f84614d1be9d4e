using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>How the player's ship comes into the battle, falls and comes back.</content>
public abstract partial class ModelBaseControl<T>
{
    private const int EnterSoundId = 2005;
    private const float EntranceSeconds = 1.75f;
    private const string ReviveEffectPath = "Effect/Scene/PaVik_eff_zhanji_fuhuo";
    private const float ReviveDelaySeconds = 0.33f;
    private const float ReviveSeconds = 1.2f;

    // How long the destruction of the ship is shown before a window opens.
    private const float DeathSeconds = 1;
    private const float ReviveDecisionTimeoutSeconds = 6;

    private static readonly Vector3 StartPosition = new(0, -StageConstData.startPosY, 0);

    private Routine? deathRoutine;

    /// <summary>Whether the player has another life, with which a destroyed ship comes back by itself.</summary>
    public bool HasLifeLeft => StageConstData.Life > 0 && !StageConstData.IsTimeUp;

    /// <summary>Begins the battle: the player's ship flies in, and then the first wave begins.</summary>
    private protected void OnModel_Start() => StartRoutine(EnterBattle());

    /// <summary>Called before the ship is shown, so that the mode can change it.</summary>
    private protected virtual void PrepareShip(RunTimeShip_P ship) { }

    protected virtual void OnPlayer_Die(object?[]? args)
    {
        // The time may run out just before the ship is shot down. Only the later event is handled, so that the player does not have to pay twice to go on.
        deathRoutine?.Stop();
        deathRoutine = StartRoutine(EndOrRevive(args is [Vector3 position, ..] ? position : null));
    }

    /// <summary>Called when the time limit of the battle is reached.</summary>
    private protected virtual void OnDeadTimeOver() { }

    /// <summary>Ends the battle with a defeat, for modes in which the player loses when the time is over.</summary>
    private protected static void LoseByTime()
    {
        GlobalConstData.SetBattleStatus(BattleEnum.GameClear);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Fail);
    }

    /// <summary>Offers more time, in the window that also offers another life. If the player has used up all offers, the battle is lost.</summary>
    private protected void OfferExtraTimeOrLose()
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
        if (Rules.AddSteering is { } steering)
        {
            usual?.Destroy();
            steering(view);
        }
        else if (usual is null)
        {
            view.AddComponent<ShipControl>();
        }
    }

    private static void AddPowerBuffsAndShowPilot(RunTimeShip_P ship)
    {
        if (HomeDataCenter.CurMission is not { } mission)
            return;
        var power = PlayerPropertiesManager.Instance.GetTotalRank();
        if (power < mission.Recpower)
            foreach (var buff in mission.RecpowerBuff)
                ship.AddBuff(buff);

        var opensPilots = ConfigMgr.Instance.constSettingConfig.ZLRewrad_Unlock;
        if (Rules.ShowsPilot && PlayDataManager.Instance.GetMissionFinishState(opensPilots) >= MissionFinishState.Pass && PilotControl.I.GetBattlePilot() != 0)
            MsgDispatcher.SendMessage(MyGlobalEventType.ZLMeetOrHasPilot, true, Rules.ShowsPowerAdvantage && power > mission.Recpower);
    }

    private static void UpdateWingmen() => StageSingleControl.Instance.Stage_WingmanControl.CheckAllAliveWingman();

    private IEnumerator EnterBattle()
    {
        if (StageHelper.InsPlayer(StageDataManager.PlayerShipID, StartPosition) is not { } ship)
        {
            Log.Error($"The player's ship {StageDataManager.PlayerShipID} could not be made, so the battle ends.");
            // Waits a frame, so that the code that has started the battle can finish first.
            yield return null;
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 0);
            yield break;
        }

        StageDataManager.SetRunTimeShip(ship);
        var properties = PlayerPropertiesManager.Instance.GetAll(false);
        StageConstData.PlayerStartATK = properties.Attack;
        StageConstData.PlayerStartHP = properties.HP;
        foreach (var effect in StageConstData.AllEffectIDs)
            BattleActionInterpreter.InterpreterHighAction(ship, HighActionDictionary.GetParam(effect));
        PrepareShip(ship);
        UpdateWingmen();
        AutoSound.PlaySound(EnterSoundId);
        ship.AddEnterEffect();
        ship.TriggerListener(EventEnum.EnterMission, ship);
        ship.TriggerListener(EventEnum.OnHPChange, ship);
        AddPowerBuffsAndShowPilot(ship);
        MsgDispatcher.SendMessage(MyGlobalEventType.ShipInitOver);
        yield return Wait.Seconds(EntranceSeconds);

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

        // The time may already have decided the battle before a last bullet destroys the ship. Then, the player is not offered another life.
        if (!IsBattleRunning())
            yield break;
        StageConstData.WatchAD--;
        UiModule.ShowOrCallBack<DeadUI>(static () => MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Fail), ReviveDecisionTimeoutSeconds);
    }

    private IEnumerator Revive()
    {
        StageConstData.EndWave = false;
        StageConstData.Life--;
        // If the ship is still alive, only the time had run out.
        if (StageDataManager.RuntimePlayer is { shipAlive: ShipAliveEnum.Alive } ship)
        {
            ship.AddHPPre(100);
            yield break;
        }

        StageDataManager.LostLevel();
        yield return Wait.Seconds(ReviveDelaySeconds);
        EffectPoolObject? effect = null;
        AssetLoader.Instance.AsyncLoadPrefab(ReviveEffectPath, template =>
            effect = NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject(template, StartPosition, null));
        yield return Wait.Seconds(ReviveSeconds);
        if (!StageDataManager.PlayerTrans.IsAlive())
            yield break;
        StageDataManager.PlayerTrans.LocalPosition = StartPosition;
        StageDataManager.RuntimePlayer?.ReviveShip(StageDataManager.PlayerShipID);
        if (effect.IsAlive())
            effect.Transform.SetParent(StageDataManager.PlayerTrans);
        UpdateWingmen();
    }

    private void OnPlayer_Revive(object?[]? args)
    {
        GameStatistics.ReportGameStates(ReportCheckPointState.GameFail, StageId, WaveIndex + 1);
        GameStatistics.ReportGameStates(ReportCheckPointState.GameRevive, StageId, 0);
        StageConstData.Life++;
        OnPlayer_Die(null);
    }
}
