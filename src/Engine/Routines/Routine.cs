using System.Collections;

namespace Pavik.Engine;

/// <summary>A started sequence of steps; it can be stopped, and other routines can wait for its end.</summary>
public sealed class Routine : IOperation
{
    private readonly Component? host;
    private readonly Stack<IEnumerator> steps = new(1);
    private object? waitingFor;
    private int waitStartFrame = -1;

    /// <param name="host">The component that has started the routine; null for steps that only end by themselves.</param>
    internal Routine(Component? host, IEnumerator first)
    {
        this.host = host;
        steps.Push(first);
    }

    public bool IsDone { get; private set; }

    internal bool WaitsForEndOfFrame => ReferenceEquals(waitingFor, Wait.EndOfFrame);

    // The next routine of the same component. They form a linked list, so that all of them can be stopped without a search when the component ends.
    internal Routine? NextRoutine { get; set; }

    internal Component? Host => host;

    /// <summary>Stops the routine. It may also stop itself, and then ends at its next wait.</summary>
    public void Stop() => IsDone = true;

    /// <summary>Runs the routine up to its next wait, if the present one is over.</summary>
    internal void Advance()
    {
        try
        {
            // A wait that began in this frame ends in the next frame at the earliest, except for Wait.EndOfFrame.
            if ((waitStartFrame == Time.FrameNumber && !WaitsForEndOfFrame) || !IsWaitOver(waitingFor))
                return;

            waitingFor = null;
            while (!IsDone)
            {
                if (!steps.Peek().MoveNext())
                {
                    steps.Pop();
                    IsDone |= steps.Count == 0;
                    continue;
                }

                waitingFor = steps.Peek().Current;
                waitStartFrame = Time.FrameNumber;
                if (waitingFor is not IEnumerator inner)
                    return;
                steps.Push(inner);
                waitingFor = null;
            }
        }
        catch (Exception failure)
        {
            IsDone = true;
            Log.Exception(failure, host is null ? "an awaited routine" : $"a routine of {host}");
        }
    }

    private static bool IsWaitOver(object? wait) => wait switch
    {
        Wait known => known.IsOver,
        IOperation operation => operation.IsDone,
        Task task => task.IsCompleted,
        _ => true,
    };
}
