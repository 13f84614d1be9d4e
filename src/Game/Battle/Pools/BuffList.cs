namespace Proj_pavik;

/// <summary>A pooled list for a copy of a ship's buffs. Loops run over the copy, because the ship's own list may change in the meantime.</summary>
public sealed class BuffList
{
    private readonly List<HighAction> actions = [];

    public List<HighAction> GetList() => actions;

    /// <summary>Empties the list and returns it to its pool.</summary>
    public void Release()
    {
        actions.Clear();
        StageSingleControl.Instance.BuffListPool.Release(this);
    }
}
