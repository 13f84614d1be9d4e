namespace Ferrox;

/// <summary>The few parts of the content without which nothing can be played: if one is missing, the program ends and tells the player.</summary>
public static class NeededContent
{
    /// <summary>Opens a scene that must be there, in place of the present one.</summary>
    /// <param name="opened">Called once it has taken that place.</param>
    public static async void OpenScene(string name, Action? opened = null)
    {
        var load = Runtime.Current.Scenes.LoadAsync(name);
        await load;
        if (load.Scene is null)
            EndWithout($"its scene '{name}'");
        else
            opened?.Invoke();
    }

    /// <param name="what">Ends the half sentence "The game cannot be played without".</param>
    public static void EndWithout(string what)
        => Runtime.Current.Fail($"The game cannot be played without {what}, which is missing or damaged. Delete the folder 'artifacts' and build the game anew.");
}
