namespace VexaSDK;

/// <summary>The platform's native side: classes with static methods, called by name.</summary>
public interface INativeBridge
{
    /// <summary>Nothing, 0 or false from a method that answers nothing.</summary>
    T? CallStatic<T>(string className, string method, object?[] arguments);
}
