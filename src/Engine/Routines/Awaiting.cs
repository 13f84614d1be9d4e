using System.Collections;
using System.Runtime.CompilerServices;

namespace Pavik.Engine;

/// <summary>Lets asynchronous methods await what routines wait for, "await Wait.Seconds(1)"; they go on whatever becomes of the objects around them.</summary>
public static class Awaiting
{
    public static TaskAwaiter GetAwaiter(this Wait wait) => EndOf(wait).GetAwaiter();

    public static TaskAwaiter GetAwaiter(this IOperation operation) => EndOf(operation).GetAwaiter();

    /// <summary>Gives the operation's result, or none after a failure.</summary>
    public static TaskAwaiter<T?> GetAwaiter<T>(this Operation<T> operation) where T : class
    {
        var answer = new TaskCompletionSource<T?>();
        operation.Then(answer.SetResult);
        return answer.Task.GetAwaiter();
    }

    private static Task EndOf(object awaited)
    {
        var end = new TaskCompletionSource();
        Runtime.Current.Routines.Start(Steps());
        return end.Task;

        IEnumerator Steps()
        {
            yield return awaited;
            end.SetResult();
        }
    }
}
