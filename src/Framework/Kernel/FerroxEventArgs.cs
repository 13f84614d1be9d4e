namespace Ferrox;

/// <summary>The arguments of a framework event. They are cleared after the handlers have returned.</summary>
public abstract class FerroxEventArgs
{
    public virtual void Clear() { }
}
