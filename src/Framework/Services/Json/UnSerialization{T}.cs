namespace Ferrox.Tools;

/// <summary>The form of a table in JSON: an object with one member, which has all rows.</summary>
public sealed class UnSerialization<T>
{
    public List<T>? Datas;

    public void Add(T item) => (Datas ??= []).Add(item);
}
