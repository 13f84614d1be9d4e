using System.Collections;

namespace Proj_pavik;

/// <summary>A state of the player's ship that lasts as long as somebody wants it: each on needs an off.</summary>
public abstract class CountedState
{
    private const int Most = 9999;

    private int count;

    /// <summary>Tells what was granted before a reset from what came after it.</summary>
    private int resets;

    public bool IsMax() => count > 0;

    public void Switch(bool on)
    {
        count = on ? count + 1 : Math.Clamp(count - 1, 0, Most);
        OnSwitched();
    }

    /// <summary>Switches it on, and off again after so many scaled seconds.</summary>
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
