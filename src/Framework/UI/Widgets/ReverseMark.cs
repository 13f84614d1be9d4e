namespace Ferrox;

/// <summary>An image that shows only outside the masks around it.</summary>
public sealed class ReverseMark : Image
{
    public ReverseMark() => ShowsOutsideMasks = true;
}
