using System.Collections;

namespace Proj_pavik;

/// <summary>Takes away what the old scene held and brings what the new one needs, a little every frame: a list of steps, and over when all of them are done.</summary>
public abstract partial class LoaderBase
{
    private const int Full = 100;
    private const int MostUncounted = 999;
    private const float SecondsOfPatience = 10;

    // Rests are counted in frames of this length: a machine that draws slowly would make the player wait for seconds.
    private const int FramesPerSecond = 60;
    private const int MostFramesInOne = 4;

    private readonly List<LoadStep> steps = [];
    private WaitAllFinishHandle? loadHandle;
    private int configMax;
    private int configCur;
    private float idleSeconds;

    /// <summary>The highest that <see cref="GetProcess"/> has answered.</summary>
    public int Progress { get; private set; }

    public int StepCount => steps.Count;

    /// <summary>From 0 to 100, and never less than before.</summary>
    public int GetProcess()
    {
        if (L_ConfigManager.Count > 0)
            (configMax, configCur) = (L_ConfigManager.Count, L_ConfigManager.intdex + 1);
        var done = configCur + (loadHandle?.CurrentNum ?? 0);
        var total = loadHandle is null ? Math.Clamp(2 * configMax, 1, MostUncounted) : configMax + loadHandle.TargetNum;
        return Progress = Math.Max(Progress, Math.Clamp(done * Full / total, 0, Full));
    }

    protected void Begin()
    {
        ListSteps();
        loadHandle = new WaitAllFinishHandle(Finish, StepCount);
        UpdateManager.Instance.StartRoutine(Run());
        UpdateManager.Instance.StartRoutine(Watch());
    }

    /// <summary>Adds all that the load has to do, in its order.</summary>
    protected abstract void ListSteps();

    /// <summary>Everything is there.</summary>
    protected abstract void Finish();

    /// <summary>For the end of a load: its window still hides the pause, and what the load has left would otherwise be collected in the middle of the fight.</summary>
    protected static void GiveMemoryBack() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);

    private void Report()
    {
        idleSeconds = 0;
        loadHandle!.UpdateNum();
    }

    private IEnumerator Run()
    {
        var frames = 0;
        foreach (var step in steps)
        {
            step.Begin();
            for (frames += step.RestFrames; frames > 0; frames -= Math.Clamp((int)MathF.Round(Time.UnscaledDelta * FramesPerSecond), 1, MostFramesInOne))
                yield return Wait.EndOfFrame;
            if (step.RestSeconds > 0)
                yield return Wait.RealSeconds(step.RestSeconds);
        }
    }

    private IEnumerator Watch()
    {
        while (steps.Exists(static step => !step.IsDone))
        {
            yield return null;
            var before = idleSeconds;
            // After the machine has slept, one frame seems to have taken hours.
            idleSeconds += Math.Min(Time.UnscaledDelta, 1);
            if (before < SecondsOfPatience && idleSeconds >= SecondsOfPatience)
                Log.Warning($"{GetType().Name} has stood still for {SecondsOfPatience} s, waiting for {string.Join(", ", steps.Where(static step => !step.IsDone).Select(static step => step.Name))}.");
        }
    }
}
