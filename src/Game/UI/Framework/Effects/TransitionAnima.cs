namespace Ferrox;

/// <summary>Covers the screen while the game changes places.</summary>
public sealed class TransitionAnima : Component
{
    public static TransitionAnima I => PersistentComponent<TransitionAnima>.Instance;

    /// <summary>Calls back once the player no longer sees the game; there is nothing to fade, so this is at once.</summary>
    public void Hide(Action? callback = null) => callback?.Invoke();
}
