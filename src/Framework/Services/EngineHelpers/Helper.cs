namespace Ferrox;

/// <summary>Makes components that need nothing but an object of their own.</summary>
public static class Helper
{
    /// <summary>The object is named after the class.</summary>
    public static T CreateHelper<T>() where T : Component, new() => new SceneObject(typeof(T).Name).AddComponent<T>();
}
