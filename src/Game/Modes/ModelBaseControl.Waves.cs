using System.Collections;

namespace Proj_pavik;

/// <content>The waves, and what the death of an enemy brings.</content>
public abstract partial class ModelBaseControl<T>
{
    /// <summary>How many seconds pass between the announcement of a wave and its first team, if the enemies of the wave have to be loaded first.</summary>
    internal const float WavePauseSeconds = 2;

    private const float BuffOfferPauseSeconds = 0.33f;
    private const int CoefficientScale = 1000;
    private const int FullProgressScore = 10000;

    private int littleWaveLeft;
    private int littleWaveCount;
    private int[] waveVibes = [];
    private Routine? waveRoutine;

    public int WaveCount { get; protected set; }

    /// <summary>The index of the present wave; -1 before the first one.</summary>
    public int WaveIndex { get; protected set; } = -1;

    /// <summary>Returns how much of the battle is done, from 0 to 1.</summary>
    public float GetProgress()
        => WaveCount == 0 || littleWaveCount == 0 ? 0 : (WaveIndex + 1 - (littleWaveLeft / (float)littleWaveCount)) / WaveCount;

    /// <summary>Called when the battle begins: resets the mode, chooses the waves and brings the player's ship.</summary>
    public virtual void InitModel()
    {
        Reset();
        ChooseWaves();
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_NewWave, -1, WaveCount, -1);
        OnModel_Start();
    }

    /// <summary>Chooses the waves of the battle. Modes that play the waves of their stage need not override this.</summary>
    private protected virtual void ChooseWaves() { }

    private protected void Reset()
    {
        StopRoutines();
        var stage = StageConstData.C_Stage;
        isResultDecided = false;
        isResultDue = false;
        addedItemCounts.Clear();
        WaveIndex = -1;
        littleWaveLeft = 0;
        littleWaveCount = 0;
        WaveCount = stage?.waveCount ?? 0;
        waveVibes = GetWaveBannerIds(stage);
        MultiKillEffectControl.I.InitMultiKillStage();
    }

    /// <summary>Returns each wave's banner: 0 for a usual wave, 1 for a warning. If the stage names none, only the last wave has a warning.</summary>
    private protected static int[] GetWaveBannerIds(Stage? stage)
    {
        if (stage is null)
            return [];
        if (stage.Vibe is { Length: > 0 } vibes)
            return vibes;
        var last = stage.enemyTeamIDs.Length - 1;
        return [.. stage.enemyTeamIDs.Select((_, wave) => wave == last ? 1 : 0)];
    }

    /// <summary>Goes on to the next wave, or to the end of the battle.</summary>
    protected void NewWave() => waveRoutine = StartRoutine(IE_NewWave());

    private protected void StopWaves() => waveRoutine?.Stop();

    /// <summary>Runs one wave, from the offer of buffs to its last team.</summary>
    protected virtual IEnumerator IE_NewWave()
    {
        yield return OfferBuffs(BuffOfferPauseSeconds);

        // The battle may have been lost while the player was choosing a buff.
        if (!IsBattleRunning())
            yield break;
        AdvanceWaveIndex();
        var stage = StageConstData.C_Stage;
        if (WaveIndex >= WaveCount || stage is null)
        {
            yield return WaitForShipAndFinishStage(stage);
            yield break;
        }

        SetWaveDrops(stage);
        var wave = stage.enemyTeamIDs.ElementAtOrDefault(WaveIndex) ?? new ChildWaveArray();
        var pause = stage.WaitTimes.ElementAtOrDefault(WaveIndex);
        yield return RunWave(wave, waveVibes.ElementAtOrDefault(WaveIndex), pause >= 1 ? pause : null);
    }

    /// <summary>Raises the number of the present wave by one. Has to be called at the start of each wave.</summary>
    private protected void AdvanceWaveIndex()
    {
        WaveIndex++;
        // Until the new wave begins, GetProgress must not count any part of it as done.
        littleWaveLeft = littleWaveCount;
        StageDataManager.CurWave = WaveIndex;
        CLog.GameModelLog("新的波次：" + WaveIndex);
    }

    /// <summary>Announces a wave, and then sends its enemies.</summary>
    /// <param name="pause">The seconds between the announcement and the enemies; null if the enemies come in the same frame.</param>
    private protected IEnumerator RunWave(ChildWaveArray wave, int vibe, float? pause)
    {
        BeginWave(wave, vibe);
        if (pause is { } seconds)
            yield return Wait.Seconds(seconds);
        SetEnemyStrength(wave);
        yield return SpawnTeams(wave);
    }

    /// <summary>Like <see cref="RunWave"/>, for enemies that were not known when the battle was loaded: loads them first.</summary>
    private protected IEnumerator LoadAndRunWave(ChildWaveArray wave)
    {
        BeginWave(wave, 0);
        var ships = StartRoutine(EnemyShipLoader.Load(wave));
        yield return Wait.Seconds(WavePauseSeconds);
        yield return ships;
        SetEnemyStrength(wave);
        yield return SpawnTeams(wave);
    }

    /// <summary>Lets the player choose a buff, if an offer is waiting. The next wave begins after that.</summary>
    private protected static IEnumerator OfferBuffs(float pause)
    {
        if (!StageConstData.ShowBF || !StageConstData.BFStage)
            yield break;
        yield return Wait.Seconds(pause);

        // A dead ship cannot take a buff, so the offer waits until the ship is back. A lost battle offers nothing.
        yield return WaitForShipRevival();
        if (!IsBattleRunning())
            yield break;
        BattleBuffControl.I.ShowBattleBuffUI();
        yield return Wait.Seconds(pause);
        while (StageConstData.ShowBF && StageConstData.BFStage)
            yield return null;
    }

    /// <summary>Sets which pickups the enemies of this wave can drop.</summary>
    private protected void SetWaveDrops(Stage stage)
    {
        if (stage.dropinfos.ElementAtOrDefault(WaveIndex) is { } drops)
            ItemDropManager.Instance.InitBattleDrop(drops);
        else
            ItemDropManager.Instance.ClearBattleItemData();
    }

    /// <summary>Sets how strong the enemies of this wave are. Call this before the enemies are created, because they read these numbers only then.</summary>
    private protected static void SetEnemyStrength(ChildWaveArray wave)
    {
        StageConstData.SetStageData(StrConst.EnemyATKCoe, (int)(wave.ATKCoe * CoefficientScale));
        StageConstData.SetStageData(StrConst.EnemyHPCoe, (int)(wave.HpCoe * CoefficientScale));
    }

    /// <param name="skipped">How many teams of the wave are left out, and count as gone.</param>
    private protected void BeginWave(ChildWaveArray wave, int vibe, int skipped = 0)
    {
        littleWaveCount = wave.ChildWaves.Length;
        littleWaveLeft = littleWaveCount - skipped;
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_NewWave, WaveIndex, WaveCount, vibe);
    }

    /// <summary>Brings one team after the other, as long as the battle runs.</summary>
    private protected IEnumerator SpawnTeams(ChildWaveArray wave, int first = 0, int last = int.MaxValue)
    {
        // A wave without teams would never report its end, so the next wave begins at once.
        if (littleWaveLeft <= 0)
        {
            yield return null;
            NewWave();
            yield break;
        }

        for (var i = first; i < wave.ChildWaves.Length && i <= last && IsBattleRunning(); i++)
        {
            var team = wave.ChildWaves[i];
            CLog.GameModelLog("波次生成怪物组：" + team.EnemyTeamID);
            Stage_EnemyControl.InsEnemyTeam(team.EnemyTeamID);
            if (i + 1 == wave.ChildWaves.Length)
                yield break;
            if (team.WaitTime >= 0)
            {
                yield return Wait.Seconds(team.WaitTime);
                continue;
            }

            while (littleWaveCount - littleWaveLeft <= i && IsBattleRunning())
                yield return null;
        }
    }

    private protected static bool IsBattleRunning() => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle);

    // Waits until a dead ship is back or the battle is lost.
    private static IEnumerator WaitForShipRevival()
    {
        while (IsBattleRunning() && StageDataManager.RuntimePlayer is { shipAlive: not ShipAliveEnum.Alive })
            yield return null;
    }

    /// <summary>Called when no wave is left: ends the battle with a win.</summary>
    private protected IEnumerator WaitForShipAndFinishStage(Stage? stage)
    {
        littleWaveLeft = littleWaveCount;
        yield return WaitForShipRevival();
        if (GlobalConstData.SetBattleStatus(BattleEnum.GameClear))
            yield return FinishStage(stage);
    }

    /// <summary>Ends a battle that is won: counts the win, lets the ship fly away, and then shows the result.</summary>
    private protected IEnumerator FinishStage(Stage? stage)
    {
        // Bullets are still flying, but they must not destroy the ship after the win.
        StageDataManager.RuntimePlayer?.SwitchDivineShield(true);
        // Waits a frame, because this frame is already a long one: it shows the end of the last enemy.
        yield return null;
        CLog.GameModelLog("关卡清关，准备结算");
        SettlePass();
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Finish);
        yield return Wait.Seconds(stage?.EndWaitTimes ?? 0);
        if (!GlobalConstData.CompairBattleStatus(BattleEnum.GameClear))
            yield break;
        CLog.GameModelLog("关卡清关，OnModel_Pass");
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Pass, Rules.GetReportedStageId(StageId));
        StageDataManager.ClearBeforeBattleFinish();
        NewObjectPoolMgr.Instance.BulletPool.ReleaseAllBullet();
    }

    private void OnModel_LittleWaveFinish(object?[]? args)
    {
        littleWaveLeft--;
        CLog.GameModelLog($"小波完成：{littleWaveCount - littleWaveLeft}");
        if (littleWaveLeft == 0 && IsBattleRunning())
            NewWave();
        StageConstData.BattleScore = Math.Max(0, (int)(GetProgress() * FullProgressScore));
    }

    private void OnEnemy_Die(object?[]? args)
    {
        const string Event = MyGlobalEventType.OnEnemy_Die;
        if (!args.Read<bool>(1, Event))
            return;
        var position = args.Read<Vector3>(0, Event);
        ItemDropManager.Instance.CalEnemyDie(position);
        if (Rules.EnemiesDropGold)
            ItemDropManager.Instance.InsGoldItem(position);
        if (args.Read<bool>(2, Event))
            StageConstData.KillEnemyCount++;
        BattleDropControl.I.FlyToTarget(BattleDropControl.I.GetDrops(BattleDropType.EnemyDead), position, 2, 8, 24, 2, 4, 2, 0.8f);
        if (args is [_, _, _, int id, ..] && EnemyConfigDictionary.Contain(id) && EnemyConfigDictionary.GetParam(id) is { Targetable: 1 } enemy)
            OnEnemyKilled(enemy);
    }

    /// <summary>Called when an enemy is killed, except for enemies that weapons cannot aim at.</summary>
    private protected virtual void OnEnemyKilled(EnemyConfig enemy) => MultiKillEffectControl.I.AddMultiKillScore(enemy.Risk);
}
