namespace Proj_pavik;

/// <summary>Decides which windows cover the screen while they load: those in the table <see cref="UINeedLoadInfo"/>, the first time that they open.</summary>
public sealed class UINeedLoadControl : Singleton<UINeedLoadControl>
{
    private readonly HashSet<string> askedNames = [];
    private HashSet<string>? listedNames;

    /// <summary>Reads the table again, and forgets which windows have already opened.</summary>
    public void Init()
    {
        listedNames = [.. UINeedLoadInfoDictionary.GetParamList().Select(static row => row.UIName)];
        askedNames.Clear();
    }

    /// <summary>Whether a window covers the screen while it loads; true only for the first call. Constructors of windows pass it on to EnableLoading.</summary>
    /// <param name="name">The full name of the window's class.</param>
    public bool CheckNeedLoad(string name)
    {
        if (listedNames is null)
            Init();
        return askedNames.Add(name) && listedNames!.Contains(name);
    }
}
