using System.Reflection;
using System.Runtime.CompilerServices;

namespace Pavik.ContentBuilder.Tests;

/// <summary>Loads the game's assembly before the first test. Only templates name its components, so it wouldn't be loaded by itself.</summary>
internal static class GameAssemblyLoader
{
    [ModuleInitializer]
    public static void Load() => Assembly.Load("Pavik.Game");
}
