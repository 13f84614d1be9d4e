namespace Proj_pavik;

/// <summary>A borrowed list of battle actions.</summary>
public sealed class BuffList
{
    private readonly List<HighAction> actions = [];

    public List<HighAction> GetList() => actions;

    /// <summary>Empties it and gives it back.</summary>
    public void Release()
    {
        actions.Clear();
        StageSingleControl.Instance.BuffListPool.Release(this);
    }
}
