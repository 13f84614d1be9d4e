using System.Reflection;

namespace Pavik.Engine;

/// <summary>Finds and calls component methods by name, for notices whose receivers the sender does not know.</summary>
internal static class ComponentMethodInvoker
{
    private static readonly Dictionary<(Type, string), MethodInfo?> MethodCache = [];

    public static void CallOnComponents(SceneObject target, string method, object? argument)
    {
        foreach (var component in target.Components.ToArray())
            if (!component.IsDestroyed)
                TryCall(component, method, argument);
    }

    /// <summary>Calls a method by its name; false when the component has no such method. An exception in the method is logged.</summary>
    public static bool TryCall(Component component, string method, object? argument)
    {
        if (FindMethod(component.GetType(), method) is not { } receiver)
            return false;
        try
        {
            receiver.Invoke(component, receiver.GetParameters().Length == 0 ? [] : [argument]);
        }
        catch (Exception failure)
        {
            Log.Exception((failure as TargetInvocationException)?.InnerException ?? failure, $"{component}.{method}");
        }

        return true;
    }

    /// <summary>The public method of that name with at most one parameter.</summary>
    public static MethodInfo? FindMethod(Type type, string name)
    {
        if (!MethodCache.TryGetValue((type, name), out var method))
        {
            method = type.GetMethods(BindingFlags.Instance | BindingFlags.Public)
                .FirstOrDefault(candidate => candidate.Name == name && candidate.GetParameters().Length <= 1);
            MethodCache.Add((type, name), method);
        }

        return method;
    }
}
