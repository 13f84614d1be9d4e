namespace Ferrox;

/// <summary>Remembers the player's current activity.</summary>
public sealed class ActivityManager
{
    internal Activity? CurrentActivity { get; private set; }

    public void EnterActivity(string textA, string textB, string textC, int progressA, int progressB)
        => EnterActivity(new Activity { TextA = textA, TextB = textB, TextC = textC, ProgressA = progressA, ProgressB = progressB });

    /// <summary>Begins an activity; null ends the current one. The object is not copied, so the caller's later changes count as well.</summary>
    public void EnterActivity(Activity? activity) => CurrentActivity = activity;

    public void ChangeProgress(int progressA, int progressB)
    {
        if (CurrentActivity is null)
        {
            CLog.Log("Activity:请先进入某个活动");
            return;
        }

        CurrentActivity.ProgressA = progressA;
        CurrentActivity.ProgressB = progressB;
    }
}
