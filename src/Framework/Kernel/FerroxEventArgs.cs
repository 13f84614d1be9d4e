namespace Ferrox;

/// <summary>What a framework event tells; it is emptied once the handlers have returned.</summary>
public abstract class FerroxEventArgs
{
    public virtual void Clear() { }
}
