namespace Proj_pavik;

/// <summary>Captures the rows that the first battle uses.</summary>
public sealed class BigTableCollector : Singleton<BigTableCollector>
{
    public void AddObject(string tableName, ConfigRow row) { }
}
