using System.Reflection;

namespace Proj_pavik;

/// <summary>Finds the trigger class for each kind of red dot, by its <see cref="RedDotAttribute"/>.</summary>
public static class RedDotTriggers
{
    public static ILookup<RedDotType, Type> All { get; } = TypeCatalogue.Of(typeof(RedDotTriggers).Assembly).WithMark<RedDotAttribute>()
        .ToLookup(static trigger => trigger.GetCustomAttribute<RedDotAttribute>()!.Type);

    /// <summary>The error message for a kind of red dot that has a badge but no trigger.</summary>
    public static string Missing(RedDotType type) => $"no trigger decides {type}, so it would stay dark; mark one with [RedDot(RedDotType.{type})]";
}
