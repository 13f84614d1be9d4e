namespace Proj_pavik;

/// <summary>The base of modes that do not follow the waves of their stage, but rest until something is to be played.</summary>
public abstract class FreeModelControl<T> : ModelBaseControl<T> where T : FreeModelControl<T>, new()
{
    private protected const int Resting = -2;

    private const int EndlessWaves = 9_999_999;

    /// <summary>What <see cref="SetFakeEndless"/> draws from.</summary>
    private protected ChildWaveArray[] stageWaves = [];

    private protected bool IsFakeEndless { get; private set; }

    public override void InitModel()
    {
        Reset();
        WaveIndex = Resting;
        IsFakeEndless = false;
        foreach (var ship in ShipShowDataDictionary.GetParamList())
            foreach (var level in Interpreter_BA.levels)
                if (PlayerShipWeaponDictionary.GetParam((ship.id * 10) + level) is { } form)
                    AssetLoader.Instance.AsyncAddPrefabToDic("Ship_Player/" + form.Prefab, null);
        OnModel_Start();
    }

    /// <summary>Plays any waves of all stages, ever stronger.</summary>
    public void SetFakeEndless()
    {
        if (IsFakeEndless)
            return;
        Rest();
        IsFakeEndless = true;
        stageWaves = [.. StageDictionary.GetParamList().SelectMany(static stage => stage.enemyTeamIDs)];
        StageConstData.C_Stage = StageDictionary.GetParam(FirstStage);
        Begin(0, EndlessWaves);
    }

    /// <summary>Ends what is being played.</summary>
    private protected virtual void Rest()
    {
        StopWaves();
        Stage_EnemyControl.ClearAllEnemy();
        WaveIndex = Resting;
    }

    private protected virtual void Begin(int wave, int waves)
    {
        (WaveIndex, WaveCount) = (wave, waves);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_NewWave, WaveIndex, WaveCount, -1);
        NewWave();
    }
}
