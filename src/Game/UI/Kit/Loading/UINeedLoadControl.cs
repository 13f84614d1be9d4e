namespace Proj_pavik;

/// <summary>Knows which windows cover the screen while they load: those of its table, the first time in a run that they open.</summary>
public sealed class UINeedLoadControl : Singleton<UINeedLoadControl>
{
    private readonly HashSet<string> askedNames = [];
    private HashSet<string>? listedNames;

    /// <summary>Reads the table anew and begins from the start.</summary>
    public void Init()
    {
        listedNames = [.. UINeedLoadInfoDictionary.GetParamList().Select(static row => row.UIName)];
        askedNames.Clear();
    }

    /// <summary>Windows set <see cref="BaseUI.EnableLoading"/> to the answer in their constructors.</summary>
    /// <param name="name">The full name of the window's class.</param>
    public bool CheckNeedLoad(string name)
    {
        if (listedNames is null)
            Init();
        return askedNames.Add(name) && listedNames!.Contains(name);
    }
}
