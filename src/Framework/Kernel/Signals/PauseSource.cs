namespace Ferrox;

/// <summary>What has paused the game. A pause can only be ended by its own source or a higher one.</summary>
public enum PauseSource
{
    AppFocus,
    AppPause,
    ActiveTriggerPause,
}
