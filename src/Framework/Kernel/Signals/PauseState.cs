/*
 * Tells a paused game from a running one, the default.
 */
namespace Ferrox;

public enum PauseState
{
    Normal,
    Pause,
}
