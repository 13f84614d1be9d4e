namespace Pavik.Engine;

/// <summary>Finds which colliders began to overlap and tells both sides.</summary>
internal sealed class ContactSystem
{
    public void Add(Collider2D collider) { }

    public void Remove(Collider2D collider) { }

    /// <summary>One pass over the present transforms.</summary>
    public void RunFrame() { }
}
