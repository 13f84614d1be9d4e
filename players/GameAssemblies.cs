using System.Reflection;
using Pavik.Game;

namespace Pavik.Players;

/// <summary>Lists the assemblies whose classes keep the state of a running game: the framework and the game itself.</summary>
public static class GameAssemblies
{
    private static readonly Assembly[] All = [typeof(FerroxEntry).Assembly, typeof(GameStart).Assembly];

    public static IEnumerable<Type> Types => All.SelectMany(static part => part.GetTypes());

    public static bool IsGameAssembly(Assembly assembly) => Array.IndexOf(All, assembly) >= 0;
}
