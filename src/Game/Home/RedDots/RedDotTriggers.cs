using System.Reflection;

namespace Proj_pavik;

/// <summary>The classes of all triggers, found by the kind of red dot that they are marked with.</summary>
public static class RedDotTriggers
{
    public static ILookup<RedDotType, Type> All { get; } = TypeCatalogue.Of(typeof(RedDotTriggers).Assembly).WithMark<RedDotAttribute>()
        .ToLookup(static trigger => trigger.GetCustomAttribute<RedDotAttribute>()!.Type);

    /// <summary>What to do about a kind that is shown somewhere, and that nothing decides.</summary>
    public static string Missing(RedDotType type) => $"no trigger decides {type}, so it would stay dark; mark one with [RedDot(RedDotType.{type})]";
}
