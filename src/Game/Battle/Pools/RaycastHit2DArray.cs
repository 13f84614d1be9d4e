namespace Proj_pavik;

/// <summary>A borrowed buffer for what a search for colliders finds; it keeps its last finds.</summary>
public sealed class RaycastHit2DArray(int size)
{
    public const int DefaultSize = 20;

    public ContactHit[] array = new ContactHit[size];

    public RaycastHit2DArray() : this(DefaultSize) { }

    /// <summary>Gives it back.</summary>
    public void Release() => StageSingleControl.Instance.RaycastHit2DArrayPool.Release(this);
}
