namespace Proj_pavik;

/// <summary>The base of components on pooled objects. It tells the pool where the object belongs, and whether it is in use.</summary>
public abstract class PoolObjectBase : Component
{
    private int poolID;
    private bool poolState;

    /// <summary>How many seconds of game time are left before a delayed release.</summary>
    public float DelayTime { get; set; }

    /// <summary>How often the object has gone back to its pool. If this count has changed, the object has been given back in the meantime.</summary>
    internal int ReleaseCount { get; private set; }

    /// <summary>The value of <see cref="ReleaseCount"/> when a delayed release was last ordered; -1 if none was.</summary>
    internal int ReleaseCountWhenDelayed { get; set; } = -1;

    /// <summary>Returns the id of the stack from which the object was last taken.</summary>
    public int GetPoolID() => poolID;

    public void SetPoolID(int id) => poolID = id;

    /// <summary>Returns whether the object is unused, so that it lies in its pool.</summary>
    public bool GetPoolState() => poolState;

    public void SwitchPoolState(bool isResting)
    {
        if (isResting && !poolState)
            ReleaseCount++;
        poolState = isResting;
    }

    /// <summary>Destroys the object. Pools call this for every object that they do not keep.</summary>
    public virtual void DestroyObject()
    {
        if (this.IsAlive())
            SceneObject.Destroy();
    }

    /// <summary>Called when an effect is taken from its pool.</summary>
    public virtual void OnGet() { }

    /// <summary>Returns the object to its pool after so many seconds of game time; does nothing unless overridden.</summary>
    public virtual void Release(float delay) { }

    /// <summary>Returns the object to its pool; does nothing unless overridden.</summary>
    public virtual void Release() { }
}
