using System.Collections;

namespace Proj_pavik;

/// <summary>A state of the player's ship that several causes can switch on. It ends when each of them has switched it off again.</summary>
public abstract class RefCountedState
{
    private const int MaxCauseCount = 9999;

    private int causeCount;

    /// <summary>How often the state was reset. After a reset, the end of an earlier <see cref="SwitchOnFor"/> must not switch the state off.</summary>
    private int resetCount;

    public bool IsMax() => causeCount > 0;

    public void Switch(bool on)
    {
        causeCount = on ? causeCount + 1 : Math.Clamp(causeCount - 1, 0, MaxCauseCount);
        OnSwitched();
    }

    /// <summary>Switches the state on, and off again after so many seconds of game time.</summary>
    public void SwitchOnFor(float seconds) => StageSingleControl.Instance.StartRoutine(RunTimedActivation(seconds));

    public virtual void ReSet()
    {
        causeCount = 0;
        resetCount++;
    }

    protected abstract void OnSwitched();

    private IEnumerator RunTimedActivation(float seconds)
    {
        var began = resetCount;
        Switch(true);
        yield return Wait.Seconds(seconds);
        if (resetCount == began)
            Switch(false);
    }
}
