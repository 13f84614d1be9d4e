namespace Pavik.Engine;

/// <summary>Something that ends on a later frame and can be waited for.</summary>
public interface IOperation
{
    bool IsDone { get; }
}
