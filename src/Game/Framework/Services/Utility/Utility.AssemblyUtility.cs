namespace Ferrox;

public static partial class Utility
{
    /// <summary>The types of the program's own parts; nothing is ever loaded from elsewhere.</summary>
    public static class AssemblyUtility
    {
        /// <summary>The part that holds the game's own classes.</summary>
        public static string GameModuleName { get; set; } = typeof(AssemblyUtility).Assembly.GetName().Name!;

        /// <exception cref="FileNotFoundException">The program has no part of that name.</exception>
        public static TypeCatalogue LoadAssembly(string moduleName)
        {
            foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
                if (assembly.GetName().Name == moduleName)
                    return TypeCatalogue.Of(assembly);
            throw new FileNotFoundException($"The program has no part named '{moduleName}'.");
        }

        public static TypeCatalogue LoadGameAssembly() => LoadAssembly(GameModuleName);
    }
}
