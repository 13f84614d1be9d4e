namespace Proj_pavik;

/// <summary>Every change of the scene, behind a loading window.</summary>
public sealed class LoadingControl : SingletonComponent<LoadingControl>
{
    /// <summary>What the first loading window tells of.</summary>
    public static GameLoadEnum LoadStateDes { get; private set; }

    public static void SetLoadState(GameLoadEnum state) => LoadStateDes = state;

    /// <summary>From the start of the game to the home screen, or to the first battle.</summary>
    public void StartEnterGame() { }

    /// <summary>Leaves the scene: 1 to 3 save and go home, 11 to 23 and 141 go to the battle of that mode, all others home.</summary>
    public void StartNormalLoading(int loadType) { }

    /// <summary>The target stands; the windows close.</summary>
    public void CloseLoading() { }

    /// <summary>From 0 to 100.</summary>
    public int GetProgress() => 0;
}
