namespace Ferrox;

/// <summary>Creates components, each on a new object of its own.</summary>
public static class Helper
{
    /// <summary>Creates the component. Its object has the name of the class.</summary>
    public static T CreateHelper<T>() where T : Component, new() => new SceneObject(typeof(T).Name).AddComponent<T>();
}
