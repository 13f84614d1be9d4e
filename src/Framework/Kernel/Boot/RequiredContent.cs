namespace Ferrox;

/// <summary>Handles those parts of the content without which the game cannot be played. If one is missing, the program ends and tells the player.</summary>
public static class RequiredContent
{
    /// <summary>Replaces the current scene with one without which the game cannot go on.</summary>
    /// <param name="opened">Called when the new scene is open.</param>
    public static async void OpenSceneOrExit(string name, Action? opened = null)
    {
        var load = Runtime.Current.Scenes.LoadAsync(name);
        await load;
        if (load.Scene is null)
            ExitBecauseMissing($"its scene '{name}'");
        else
            opened?.Invoke();
    }

    /// <summary>Ends the program, and tells the player what is missing.</summary>
    /// <param name="what">The missing part. It has to fit behind the words "The game cannot be played without".</param>
    public static void ExitBecauseMissing(string what)
        => Runtime.Current.Fail(
            $"The game cannot be played without {what}, which is missing or damaged. Delete the folder 'artifacts' and build the game anew.");
}
