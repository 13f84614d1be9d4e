using System.Collections;

namespace Pavik.Engine;

/// <summary>Continues every routine once a frame, in the order in which they were started.</summary>
internal sealed class RoutineRunner
{
    private readonly List<Routine> running = [];

    public static void StopAllOf(Component host)
    {
        for (var routine = host.FirstRoutine; routine is not null; routine = routine.NextOfHost)
            routine.Stop();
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

        routine.NextOfHost = host.FirstRoutine;
        host.FirstRoutine = routine;
        Begin(routine);
        return routine;
    }

    /// <summary>Runs steps without a host, which go on even if the objects around them are destroyed.</summary>
    public void Start(IEnumerator steps) => Begin(new Routine(null, steps));

    public void RunFrame() => Run(endOfFrame: false);

    public void RunEndOfFrame() => Run(endOfFrame: true);

    private void Begin(Routine routine)
    {
        routine.Advance();
        if (!routine.IsDone)
            running.Add(routine);
        else
            Forget(routine);
    }

    private void Run(bool endOfFrame)
    {
        // Leaves out routines that are started during this loop, because they have already run their first steps.
        var end = running.Count;
        for (var i = 0; i < end; i++)
            if (!running[i].IsDone && running[i].WaitsForEndOfFrame == endOfFrame)
                running[i].Advance();

        var kept = 0;
        for (var i = 0; i < running.Count; i++)
        {
            if (running[i].IsDone)
                Forget(running[i]);
            else
                running[kept++] = running[i];
        }

        running.RemoveRange(kept, running.Count - kept);
    }

    private static void Forget(Routine ended)
    {
        if (ended.Host is not { } host)
            return;
        if (ReferenceEquals(host.FirstRoutine, ended))
        {
            host.FirstRoutine = ended.NextOfHost;
            return;
        }

        for (var routine = host.FirstRoutine; routine is not null; routine = routine.NextOfHost)
        {
            if (!ReferenceEquals(routine.NextOfHost, ended))
                continue;
            routine.NextOfHost = ended.NextOfHost;
            return;
        }
    }
}
