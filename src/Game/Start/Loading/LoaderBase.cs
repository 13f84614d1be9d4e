using System.Collections;

namespace Proj_pavik;

/// <summary>Takes away what the old scene held and brings what the new one needs: a list of steps that begin together, and over when all of them are done.</summary>
public abstract partial class LoaderBase
{
    private const int Full = 100;
    private const int MostUncounted = 999;
    private const float SecondsOfPatience = 10;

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
    protected static void GiveMemoryBack()
    {
        // Where nobody waits, the collection can come whenever it is needed.
        if (Runtime.Current.Options.IsUnseen)
            return;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        MachineMemory.GiveBackFreed();
    }

    private void Report()
    {
        idleSeconds = 0;
        loadHandle!.UpdateNum();
    }

    private IEnumerator Run()
    {
        for (var i = 0; i < StepCount; i++)
        {
            steps[i].Begin();
            while (steps[i].EndsPart && loadHandle!.CurrentNum <= i)
                yield return Wait.EndOfFrame;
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
                Log.Warning($"{GetType().Name} has stood still for {SecondsOfPatience} s, waiting for {string.Join(", ", steps.Where(static step => step.IsUnderWay).Select(static step => step.Name))}.");
        }
    }
}
