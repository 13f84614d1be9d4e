using System.Reflection;
using System.Runtime.CompilerServices;

namespace Pavik.ContentBuilder.Tests;

/// <summary>Loads the game's assembly before the first test. Templates name the game's components, but no code refers to them, so it wouldn't be loaded by itself.</summary>
internal static class GameComponents
{
    [ModuleInitializer]
    public static void Load() => Assembly.Load("Pavik.Game");
}
