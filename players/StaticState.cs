using System.Reflection;
using System.Runtime.CompilerServices;

namespace Pavik.Players;

/// <summary>Sets the game's static fields back to their first values, so that each test begins like a fresh program.</summary>
public static class StaticState
{
    private static readonly (FieldInfo Field, object? Value)[] InitialValues =
    [
        .. from type in GameAssemblies.Types
           where !type.ContainsGenericParameters && !type.IsDefined(typeof(CompilerGeneratedAttribute))
           from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
           where !field.IsLiteral && !field.IsInitOnly
           select (field, field.GetValue(null)),
    ];

    public static void Reset()
    {
        foreach (var (field, value) in InitialValues)
            field.SetValue(null, value);
    }
}
