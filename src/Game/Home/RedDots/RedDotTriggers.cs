using System.Reflection;

namespace Proj_pavik;

/// <summary>Finds the trigger class for each kind of red dot, by its <see cref="RedDotAttribute"/>.</summary>
public static class RedDotTriggers
{
    public static ILookup<RedDotType, Type> All { get; } = TypeCatalogue.Of(typeof(RedDotTriggers).Assembly).FindTypesWithAttribute<RedDotAttribute>()
        .ToLookup(static trigger => trigger.GetCustomAttribute<RedDotAttribute>()!.Type);

    /// <summary>The error message for a kind of red dot that has a badge but no trigger.</summary>
    public static string DescribeMissingTrigger(RedDotType type)
        => $"the red dot {type} would never be shown, because no trigger class has the attribute [RedDot(RedDotType.{type})]";
}
