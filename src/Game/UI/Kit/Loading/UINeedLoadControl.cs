namespace Proj_pavik;

/// <summary>Decides which windows cover the screen while they load: those in the table <see cref="UINeedLoadInfo"/>, when they open for the first time since the game was started.</summary>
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

    /// <summary>Returns whether a window has to cover the screen while it loads. Windows set <see cref="BaseUI.EnableLoading"/> to this value in their constructors.</summary>
    /// <param name="name">The full name of the window's class.</param>
    public bool CheckNeedLoad(string name)
    {
        if (listedNames is null)
            Init();
        return askedNames.Add(name) && listedNames!.Contains(name);
    }
}
