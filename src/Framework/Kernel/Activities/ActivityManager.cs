namespace Ferrox;

/// <summary>Remembers the one activity that is under way.</summary>
public sealed class ActivityManager
{
    internal Activity? CurrentActivity { get; private set; }

    public void EnterActivity(string textA, string textB, string textC, int progressA, int progressB)
        => EnterActivity(new Activity { TextA = textA, TextB = textB, TextC = textC, ProgressA = progressA, ProgressB = progressB });

    /// <summary>The record stays the caller's too; none ends the activity.</summary>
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
