namespace Proj_pavik;

/// <summary>A pooled array for the results of a search for colliders. It still contains older results when it is used again.</summary>
public sealed class RaycastHit2DArray(int size)
{
    public const int DefaultSize = 20;

    public ContactHit[] array = new ContactHit[size];

    public RaycastHit2DArray() : this(DefaultSize) { }

    /// <summary>Returns the array to its pool.</summary>
    public void Release() => StageSingleControl.Instance.RaycastHit2DArrayPool.Release(this);
}
