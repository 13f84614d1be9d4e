using System.Runtime.CompilerServices;

namespace Ferrox;

/// <summary>Logs exceptions from code that runs again and again. The same failure is logged only the 1st, 2nd, 4th, 8th time and so on.</summary>
internal sealed class FailureLog
{
    private readonly Dictionary<(string Place, Type Failure), int> failureCounts = [];

    public static void Add(Exception failure, string place) => PerGame<FailureLog>.Instance.CountAndLog(failure, place);

    /// <summary>Returns the name of the class to which a callback belongs.</summary>
    public static string GetClassName(Delegate callback)
    {
        var type = callback.Target?.GetType() ?? callback.Method.DeclaringType!;
        // The compiler puts lambdas into generated classes. The loop finds the class in which the lambda was written.
        while (type.DeclaringType is { } outer && type.IsDefined(typeof(CompilerGeneratedAttribute), inherit: false))
            type = outer;
        return type.Name;
    }

    private void CountAndLog(Exception failure, string place)
    {
        var key = (place, failure.GetType());
        var count = failureCounts[key] = failureCounts.GetValueOrDefault(key) + 1;
        if (BitOperations.IsPow2(count))
            Log.Exception(failure, count == 1 ? place : $"{place}, {count} times by now");
    }
}
