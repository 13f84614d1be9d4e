using System.Collections;

namespace Proj_pavik;

/// <summary>A state of the player's ship that several causes can switch on. It ends when each of them has switched it off again.</summary>
public abstract class CountedState
{
    private const int Most = 9999;

    private int count;

    /// <summary>How often the state was reset. When the time of <see cref="SwitchFor"/> ends after a reset, it must not switch off a state that began later.</summary>
    private int resets;

    public bool IsMax() => count > 0;

    public void Switch(bool on)
    {
        count = on ? count + 1 : Math.Clamp(count - 1, 0, Most);
        OnSwitched();
    }

    /// <summary>Switches the state on, and off again after so many seconds of game time.</summary>
    public void SwitchFor(float seconds) => StageSingleControl.Instance.StartRoutine(RunGrant(seconds));

    public virtual void ReSet()
    {
        count = 0;
        resets++;
    }

    protected abstract void OnSwitched();

    private IEnumerator RunGrant(float seconds)
    {
        var began = resets;
        Switch(true);
        yield return Wait.Seconds(seconds);
        if (resets == began)
            Switch(false);
    }
}
