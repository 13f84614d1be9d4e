namespace VexaSDK;

/// <summary>Calls the static methods of the platform's native classes, by the names of class and method.</summary>
public interface INativeBridge
{
    /// <summary>Calls a method and returns its answer; null, 0 or false if there is none.</summary>
    T? CallStatic<T>(string className, string method, object?[] arguments);
}
