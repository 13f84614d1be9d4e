namespace Proj_pavik;

/// <summary>The settings of <see cref="AutoLoadEffectFormPool"/>: the template that it shows, where and for how long.</summary>
[TemplateRecord]
public sealed class LoadEffectData
{
    public Vector3 Pos;

    /// <summary>The rotation of the object, in degrees.</summary>
    public Vector3 Rot;

    public Vector3 Scale = Vector3.One;

    /// <summary>Whether the effect starts when the component is enabled, instead of in its first frame.</summary>
    public bool AwakeLoad;

    /// <summary>The delay before the object is shown, in scaled seconds.</summary>
    public float LoadDelay = 1;

    public SceneObject? prefab;

    /// <summary>How long the object is shown, in scaled seconds; with 0 it stays.</summary>
    public float DestroyTime;

    /// <summary>Not used, because the object is never pooled. It is kept, like <see cref="PoolStartNum"/>, because templates may set it.</summary>
    public bool CreatePool;

    public int PoolStartNum = 1;
}
