/*
 * Turns the game's lasting state into lines of text, each with the path that leads to a value.
 * CreateLines goes through the static fields first and the persistent objects second. AddValue
 * decides whether a value is written, skipped or entered, and AddElements and AddFields call it
 * again for what is inside. One set of visited objects serves the whole walk, so an object is
 * expanded only under the first path that reaches it, and circular references come to an end.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Pavik.Game.Tests;

/// <summary>Lists all state of the game that outlives a scene: all static fields and all persistent objects, with everything that they refer to.</summary>
internal sealed partial class PersistentStateReport
{
    /// <summary>
    /// Reflection doesn't return the private fields of base classes, so the code climbs through the
    /// base types itself and takes only the declared fields of each.
    /// </summary>
    private const BindingFlags DeclaredMembers = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Distinct is needed because a shared base class is found once for each class derived from it.
    /// Constants are left out, as they can't change.
    /// </summary>
    private static readonly FieldInfo[] StaticFields = [.. GetTypesWithState().Distinct()
        .SelectMany(static type => type.GetFields(DeclaredMembers | BindingFlags.Static))
        .Where(static field => !field.IsLiteral)];

    /// <summary>
    /// Compares by reference, so two separate objects with equal content are both listed.
    /// </summary>
    private readonly HashSet<object> visitedObjects = new(ReferenceEqualityComparer.Instance);
    private readonly List<string> lines = [];

    private PersistentStateReport() { }

    public static List<string> CreateLines()
    {
        var report = new PersistentStateReport();
        // Reading a static field can run the static initialiser of its class, if that hasn't run
        // yet.
        foreach (var field in StaticFields)
            report.AddValue($"{NameOf(field.DeclaringType!)}.{field.Name}", field.GetValue(null));
        foreach (var root in Runtime.Current.Scenes.PersistentScene.Roots.OrderBy(static root => root.Name, StringComparer.Ordinal))
            report.AddObject(root.Name, root);
        // Lists the field behind an auto-property under the property's name, wherever it stands in
        // the path.
        return report.lines.ConvertAll(static line => BackingFieldRegex().Replace(line, "$1"));
    }

    [GeneratedRegex("<(\\w+)>k__BackingField")]
    private static partial Regex BackingFieldRegex();

    // The static fields of a generic type exist once for each class that it is used with, so it is listed for each class that it could be used with.
    private static IEnumerable<Type> GetTypesWithState()
    {
        var types = GameAssemblies.Types.Where(static type => !type.IsDefined(typeof(CompilerGeneratedAttribute))).ToArray();
        // Abstract and sealed together mark a static class.
        var holders = types.Where(static type => type is { IsGenericTypeDefinition: true, IsAbstract: true, IsSealed: true }
            && type.GetGenericArguments().Length == 1
            && type.GetFields(DeclaredMembers | BindingFlags.Static).Any(static field => !field.IsInitOnly)).ToArray();
        foreach (var type in types.Where(static type => !type.ContainsGenericParameters))
        {
            // A generic base class with its type filled in is found only by climbing from the
            // derived class, since open generic types are filtered out above.
            for (var at = type; at is not null && GameAssemblies.IsGameAssembly(at.Assembly); at = at.BaseType)
                yield return at;
            // Only classes with a public constructor without parameters are tried as type
            // arguments.
            if (!type.IsClass || type.IsAbstract || type.GetConstructor([]) is null)
                continue;
            foreach (var holder in holders)
                if (holder.GetGenericArguments()[0].GetGenericParameterConstraints().All(needed => needed.IsAssignableFrom(type)))
                    yield return holder.MakeGenericType(type);
        }
    }

    private static string NameOf(Type type)
        => type.IsGenericType ? $"{type.Name.Split('`')[0]}<{string.Join(", ", type.GetGenericArguments().Select(NameOf))}>" : type.Name;

    private void AddObject(string path, SceneObject target)
    {
        if (!target.IsAlive())
            return;
        lines.Add(path);
        // Components of the engine itself get no line.
        foreach (var component in target.Components)
            if (GameAssemblies.IsGameAssembly(component.GetType().Assembly))
                AddValue($"{path}:{component.GetType().Name}", component);
        for (var child = target.Transform.FirstChild; child is not null; child = child.NextSibling)
            AddObject($"{path}/{child.SceneObject.Name}", child.SceneObject);
    }

    private void AddValue(string path, object? value)
    {
        switch (value)
        {
            case null:
            case EngineObject gone when !gone.IsAlive():
                return;
            case string or bool or Type or IFormattable:
                lines.Add($"{path} = {value}");
                return;
            // Names the methods only; the objects that they are bound to are not followed.
            case Delegate callbacks:
                foreach (var callback in callbacks.GetInvocationList())
                    lines.Add($"{path} calls {callback.Method.DeclaringType!.Name}.{callback.Method.Name}");
                return;
            // Objects of the engine's own classes, and components outside the persistent scene,
            // are named but not entered. This keeps the walk out of the current scene.
            case EngineObject one when !GameAssemblies.IsGameAssembly(one.GetType().Assembly)
                || one is Component { SceneObject: var owner } && owner.Scene != Runtime.Current.Scenes.PersistentScene:
                lines.Add($"{path} is {one.GetType().Name} {(one as Component)?.Name ?? (one as SceneObject)?.Name}");
                return;
        }

        var type = value.GetType();
        // Value types are not recorded, because each read boxes them anew and no box would be
        // found again.
        if (!type.IsValueType && !visitedObjects.Add(value))
            return;
        // Library collections are listed by element, which leaves out internals such as spare
        // capacity. The game's own collections are listed by field.
        if (!GameAssemblies.IsGameAssembly(type.Assembly) && value is IEnumerable elements)
            AddElements(path, elements);
        else if (GameAssemblies.IsGameAssembly(type.Assembly) || type.IsValueType)
            AddFields(path, value);
        else
            lines.Add($"{path} is {NameOf(type)}");
    }

    private void AddElements(string path, IEnumerable elements)
    {
        if (elements is IDictionary table)
        {
            foreach (DictionaryEntry entry in table)
                AddValue($"{path}[{entry.Key}]", entry.Value);
            return;
        }

        // In an array of mixed objects, an element's class tells more than its index.
        var isMixed = elements.GetType() == typeof(object[]);
        var index = 0;
        foreach (var element in elements)
        {
            AddValue($"{path}[{(isMixed ? element?.GetType().Name : index)}]", element);
            // Null elements get no line but still count: a list of null and 7 gives only the line
            // for [1].
            index++;
        }
    }

    private void AddFields(string path, object value)
    {
        // Stops at the first base class from a library. Library structs, such as key-value pairs,
        // are entered too.
        for (var type = value.GetType(); type is not null && (GameAssemblies.IsGameAssembly(type.Assembly) || type.IsValueType); type = type.BaseType)
            foreach (var field in type.GetFields(DeclaredMembers | BindingFlags.Instance))
                AddValue($"{path}.{field.Name}", field.GetValue(value));
    }
}
