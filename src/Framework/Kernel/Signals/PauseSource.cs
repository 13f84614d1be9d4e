namespace Ferrox;

/// <summary>What paused the game; a pause ends only by a source at least as high as the one that holds it.</summary>
public enum PauseSource
{
    AppFocus,
    AppPause,
    ActiveTriggerPause,
}
