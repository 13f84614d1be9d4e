namespace Ferrox.Tools;

/// <summary>A table as JSON: one member with all rows.</summary>
public sealed class UnSerialization<T>
{
    public List<T>? Datas;

    public void Add(T item) => (Datas ??= []).Add(item);
}
