namespace Proj_pavik;

/// <summary>The base of modes that do not play the waves of their stage in order, but wait until other code says what to play.</summary>
public abstract class OnDemandModelControl<T> : ModelBaseControl<T> where T : OnDemandModelControl<T>, new()
{
    private protected const int IdleWaveIndex = -2;

    private const int EndlessWaveCount = 9_999_999;

    /// <summary>The waves from which <see cref="SetFakeEndless"/> picks at random.</summary>
    private protected ChildWaveArray[] allStageWaves = [];

    private protected bool IsFakeEndless { get; private set; }

    public override void InitModel()
    {
        Reset();
        WaveIndex = IdleWaveIndex;
        IsFakeEndless = false;
        foreach (var ship in ShipShowDataDictionary.GetParamList())
            foreach (var level in Interpreter_BA.levels)
                if (PlayerShipWeaponDictionary.GetParam((ship.id * 10) + level) is { } form)
                    AssetLoader.Instance.AsyncAddPrefabToDic("Ship_Player/" + form.Prefab, null);
        OnModel_Start();
    }

    /// <summary>Plays random waves of all stages, each stronger than the one before.</summary>
    public void SetFakeEndless()
    {
        if (IsFakeEndless)
            return;
        ReturnToIdle();
        IsFakeEndless = true;
        allStageWaves = [.. StageDictionary.GetParamList().SelectMany(static stage => stage.enemyTeamIDs)];
        StageConstData.C_Stage = StageDictionary.GetParam(FirstStageId);
        StartAtWave(0, EndlessWaveCount);
    }

    /// <summary>Ends the wave that is being played, and waits again.</summary>
    private protected virtual void ReturnToIdle()
    {
        StopWaves();
        Stage_EnemyControl.ClearAllEnemy();
        WaveIndex = IdleWaveIndex;
    }

    private protected virtual void StartAtWave(int wave, int waves)
    {
        WaveIndex = wave;
        WaveCount = waves;
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_NewWave, WaveIndex, WaveCount, -1);
        NewWave();
    }
}
