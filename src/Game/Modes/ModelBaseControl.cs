using System.Collections;

namespace Proj_pavik;

/// <summary>The base of all battle modes: waves, the player's death and return, and the end of the battle.</summary>
/// <remarks>A mode rests until its start event comes with 1, and rests again when that comes with another number.</remarks>
public abstract class ModelBaseControl<T> : IControl where T : ModelBaseControl<T>, new()
{
    public static T I => PerGame<T>.Instance;

    public virtual bool ActiveUpdate { get; set; }

    public int WaveCount { get; protected set; }

    /// <summary>-1 before the first wave.</summary>
    public int WaveIndex { get; protected set; } = -1;

    /// <summary>Whether the ship comes back by itself.</summary>
    public bool HasLifeLeft => StageConstData.Life > 0 && (!StageConstData.ShowDead || StageConstData.DeadTime > 0);

    /// <summary>The event that starts and ends the mode.</summary>
    protected string StartKey { get; set; } = "";

    /// <summary>Also stops the waves.</summary>
    public static void TryCloseAllBattleUI() { }

    public virtual void OnInit() { }

    /// <summary>The place to register what the mode hears while it runs.</summary>
    public virtual void DefaultListener() { }

    /// <param name="flag">1 for on.</param>
    public virtual void SwitchListener(int flag) { }

    /// <summary>The battle begins.</summary>
    public virtual void InitModel() { }

    public virtual void Updata(float elapsed, float realElapsed) { }

    /// <summary>How much of the battle is done, from 0 to 1.</summary>
    public float GetProgress() => 0;

    public virtual void OnDispose() { }

    /// <summary>The first handler for a name stays.</summary>
    protected void RegListener(string eventName, MsgDispatcher.EventHandler handler) { }

    protected void NewWave() { }

    /// <summary>The steps of one wave.</summary>
    protected virtual IEnumerator IE_NewWave()
    {
        yield break;
    }

    protected virtual void ShowPassResult() { }

    protected virtual void ShowFailResult() { }

    protected virtual void OnPlayer_Die(object?[]? args) { }

    protected virtual void OnModel_InitiateQuit(object?[]? args) { }

    /// <summary>All is settled: the mode ends itself and loads what comes next.</summary>
    protected virtual void EndModel(int settleArgument) { }
}
