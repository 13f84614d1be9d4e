namespace Proj_pavik;

/// <summary>The component by which a pool knows its objects.</summary>
public abstract class PoolObjectBase : Component
{
    private int poolID;
    private bool poolState;

    /// <summary>Seconds left before a delayed give-back.</summary>
    public float DelayTime { get; set; }

    /// <summary>Counts the give-backs, so that what was meant for one hand-out does not reach the next.</summary>
    internal int GiveBacks { get; private set; }

    /// <summary>The hand-out that has a delayed give-back, by <see cref="GiveBacks"/>.</summary>
    internal int DelayedAt { get; set; } = -1;

    /// <summary>The stack it was last handed out from.</summary>
    public int GetPoolID() => poolID;

    public void SetPoolID(int id) => poolID = id;

    /// <summary>True while it rests in its stack.</summary>
    public bool GetPoolState() => poolState;

    public void SwitchPoolState(bool isResting)
    {
        if (isResting && !poolState)
            GiveBacks++;
        poolState = isResting;
    }

    /// <summary>Ends the object for good; a pool calls it for whatever it drops.</summary>
    public virtual void DestroyObject()
    {
        if (this.IsAlive())
            SceneObject.Destroy();
    }

    /// <summary>Called for effects when they are handed out.</summary>
    public virtual void OnGet() { }

    /// <summary>The object's own wish to go back to its pool after scaled seconds.</summary>
    public virtual void Release(float delay) { }

    /// <summary>The object's own wish to go back to its pool.</summary>
    public virtual void Release() { }
}
