namespace Ferrox;

/// <summary>An image that is only visible outside the masks around it.</summary>
public sealed class ReverseMark : Image
{
    public ReverseMark() => ShowsOutsideMasks = true;
}
