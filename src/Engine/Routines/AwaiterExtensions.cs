using System.Collections;
using System.Runtime.CompilerServices;

namespace Pavik.Engine;

/// <summary>
/// Lets asynchronous methods wait in the same way as routines, for example with "await Wait.Seconds(1)".
/// Unlike routines, these methods go on even if their object is destroyed.
/// </summary>
public static class AwaiterExtensions
{
    public static TaskAwaiter GetAwaiter(this Wait wait) => ToTask(wait).GetAwaiter();

    public static TaskAwaiter GetAwaiter(this IOperation operation) => ToTask(operation).GetAwaiter();

    /// <summary>Lets an asynchronous method await the operation; it gets the result, or null after a failure.</summary>
    public static TaskAwaiter<T?> GetAwaiter<T>(this Operation<T> operation) where T : class
    {
        var answer = new TaskCompletionSource<T?>();
        operation.Then(answer.SetResult);
        return answer.Task.GetAwaiter();
    }

    private static Task ToTask(object awaited)
    {
        var end = new TaskCompletionSource();
        Runtime.Current.RoutineRunner.Start(WaitAndComplete());
        return end.Task;

        IEnumerator WaitAndComplete()
        {
            yield return awaited;
            end.SetResult();
        }
    }
}
