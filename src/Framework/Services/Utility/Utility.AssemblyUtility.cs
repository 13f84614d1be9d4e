using System.Reflection;

namespace Ferrox;

public static partial class Utility
{
    /// <summary>Finds classes in the assemblies that the program has already loaded. It never loads any.</summary>
    public static class AssemblyUtility
    {
        private const string GameMetadataKey = "GameModule";

        private static readonly Assembly FrameworkAssembly = typeof(AssemblyUtility).Assembly;

        /// <summary>The name of the assembly with the game's own classes. By default this is the one whose project file sets the metadata GameModule.</summary>
        public static string GameModuleName
        {
            get => field ??= FindGameAssemblyName();
            set;
        }

        /// <exception cref="FileNotFoundException">The program has loaded no assembly with this name.</exception>
        public static TypeCatalogue LoadAssembly(string moduleName) => TypeCatalogue.Of(FindLoadedAssembly(moduleName));

        /// <summary>The game's classes together with those of the framework.</summary>
        public static TypeCatalogue LoadGameAssembly() => TypeCatalogue.Of(FrameworkAssembly, FindLoadedAssembly(GameModuleName));

        private static Assembly FindLoadedAssembly(string moduleName)
            => Array.Find(AppDomain.CurrentDomain.GetAssemblies(), assembly => assembly.GetName().Name == moduleName)
                ?? throw new FileNotFoundException($"The program has loaded no assembly named '{moduleName}'.");

        private static string FindGameAssemblyName()
        {
            var game = Array.Find(AppDomain.CurrentDomain.GetAssemblies(),
                static assembly => assembly.GetCustomAttributes<AssemblyMetadataAttribute>().Any(static mark => mark.Key == GameMetadataKey));
            return game?.GetName().Name ?? throw new InvalidOperationException("The game's assembly is not loaded, so none of its classes can be found.");
        }
    }
}
