using System.Collections;

namespace Proj_pavik;

/// <summary>
/// The base of classes that change the scene: releases what the old scene has loaded, and loads the new one.
/// A load is a list of steps that start together; it ends when all of them are done.
/// </summary>
public abstract partial class LoaderBase
{
    private const int FullPercent = 100;
    private const int MaxEstimatedStepCount = 999;
    private const float StallWarningSeconds = 10;

    private readonly List<LoadStep> steps = [];
    private WaitAllFinishHandle? loadHandle;
    private int configMax;
    private int configCur;
    private float secondsWithoutProgress;

    /// <summary>The highest progress that <see cref="GetProcess"/> has returned so far.</summary>
    public int Progress { get; private set; }

    public int StepCount => steps.Count;

    /// <summary>Returns the progress from 0 to 100; never less than before.</summary>
    public int GetProcess()
    {
        if (L_ConfigManager.Count > 0)
        {
            configMax = L_ConfigManager.Count;
            configCur = L_ConfigManager.intdex + 1;
        }

        var done = configCur + (loadHandle?.CurrentNum ?? 0);
        var total = loadHandle is null ? Math.Clamp(2 * configMax, 1, MaxEstimatedStepCount) : configMax + loadHandle.TargetNum;
        Progress = Math.Max(Progress, Math.Clamp(done * FullPercent / total, 0, FullPercent));
        return Progress;
    }

    protected void StartLoading()
    {
        AddSteps();
        loadHandle = new WaitAllFinishHandle(Finish, StepCount);
        UpdateManager.Instance.StartRoutine(RunSteps());
        UpdateManager.Instance.StartRoutine(WarnIfStalled());
    }

    /// <summary>Subclasses add the steps of their load here.</summary>
    protected abstract void AddSteps();

    /// <summary>Called when all steps are finished.</summary>
    protected abstract void Finish();

    /// <summary>Collects garbage at the end of a load, while the loading window hides the pause. Otherwise it would interrupt the fight later.</summary>
    protected static void ReleaseUnusedMemory()
    {
        // In runs without a player, such as tests, a garbage collection in the middle of a fight does no harm.
        if (Runtime.Current.Options.IsHeadless)
            return;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        ProcessMemory.TrimNativeHeap();
    }

    private void OnStepFinished()
    {
        secondsWithoutProgress = 0;
        loadHandle!.UpdateNum();
    }

    private IEnumerator RunSteps()
    {
        for (var i = 0; i < StepCount; i++)
        {
            steps[i].Begin();
            while (steps[i].IsBarrier && loadHandle!.CurrentNum <= i)
                yield return Wait.EndOfFrame;
        }
    }

    private IEnumerator WarnIfStalled()
    {
        while (steps.Exists(static step => !step.IsDone))
        {
            yield return null;
            var before = secondsWithoutProgress;
            // At most one second per frame is counted: if the computer was in standby, the last frame seems to have taken hours.
            secondsWithoutProgress += Math.Min(Time.UnscaledDelta, 1);
            if (before < StallWarningSeconds && secondsWithoutProgress >= StallWarningSeconds)
            {
                var waitedFor = steps.Where(static step => step.IsRunning).Select(static step => step.Name);
                Log.Warning($"{GetType().Name} has made no progress for {StallWarningSeconds} s, waiting for {string.Join(", ", waitedFor)}.");
            }
        }
    }
}
