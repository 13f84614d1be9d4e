/*
 * Starts routines, advances them and drops the ended ones. Start runs the first steps at once, and
 * only a routine that is still waiting then enters the running list. RunFrame and RunEndOfFrame
 * share one loop and differ in which waits they continue. Routines with a host are also linked
 * from its FirstRoutine, and both records have to be kept in step when a routine ends.
 */
using System.Collections;

namespace Pavik.Engine;

/// <summary>Continues every routine once a frame, in the order in which they were started.</summary>
internal sealed class RoutineRunner
{
    private readonly List<Routine> runningRoutines = [];

    public static void StopRoutines(Component host)
    {
        for (var routine = host.FirstRoutine; routine is not null; routine = routine.NextRoutine)
            routine.Stop();
        // The stopped routines stay in the running list until the next pass removes them;
        // RemoveFromHost then finds them no longer linked and changes nothing.
        host.FirstRoutine = null;
    }

    public Routine Start(Component host, IEnumerator steps)
    {
        var routine = new Routine(host, steps);
        if (!host.IsAlive() || !host.SceneObject.ActiveInHierarchy)
        {
            Log.Warning($"A routine was started on {host}, which is not active; it does not run.");
            routine.Stop();
            return routine;
        }

        // Linked before the first steps run, so that StopRoutines reaches this routine even if
        // those steps call it.
        routine.NextRoutine = host.FirstRoutine;
        host.FirstRoutine = routine;
        RunFirstSteps(routine);
        return routine;
    }

    /// <summary>Runs steps without a host, which go on even if the objects around them are destroyed.</summary>
    public void Start(IEnumerator steps) => RunFirstSteps(new Routine(null, steps));

    public void RunFrame() => AdvanceRoutines(endOfFrame: false);

    public void RunEndOfFrame() => AdvanceRoutines(endOfFrame: true);

    private void RunFirstSteps(Routine routine)
    {
        routine.Advance();
        if (!routine.IsDone)
            runningRoutines.Add(routine);
        else
            RemoveFromHost(routine);
    }

    private void AdvanceRoutines(bool endOfFrame)
    {
        // Leaves out routines that are started during this loop, because they have already run their first steps.
        var end = runningRoutines.Count;
        for (var i = 0; i < end; i++)
            if (!runningRoutines[i].IsDone && runningRoutines[i].WaitsForEndOfFrame == endOfFrame)
                runningRoutines[i].Advance();

        // Moves the remaining routines forward without changing their order: of A, B (done) and C,
        // C takes B's place, kept is 2, and the last entry is cut off.
        var kept = 0;
        for (var i = 0; i < runningRoutines.Count; i++)
        {
            if (runningRoutines[i].IsDone)
                RemoveFromHost(runningRoutines[i]);
            else
                runningRoutines[kept++] = runningRoutines[i];
        }

        runningRoutines.RemoveRange(kept, runningRoutines.Count - kept);
    }

    private static void RemoveFromHost(Routine ended)
    {
        if (ended.Host is not { } host)
            return;
        if (ReferenceEquals(host.FirstRoutine, ended))
        {
            host.FirstRoutine = ended.NextRoutine;
            return;
        }

        // The list is linked one way only, so the predecessor has to be searched for.
        for (var routine = host.FirstRoutine; routine is not null; routine = routine.NextRoutine)
        {
            if (!ReferenceEquals(routine.NextRoutine, ended))
                continue;
            routine.NextRoutine = ended.NextRoutine;
            return;
        }
    }
}
