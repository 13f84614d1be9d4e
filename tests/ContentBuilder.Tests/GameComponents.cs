using System.Reflection;
using System.Runtime.CompilerServices;

namespace Pavik.ContentBuilder.Tests;

/// <summary>Loads the game before the first test, because templates name its components and no code needs to.</summary>
internal static class GameComponents
{
    [ModuleInitializer]
    public static void Load() => Assembly.Load("Pavik.Game");
}
