namespace Proj_pavik;

/// <summary>What <see cref="AutoLoadEffectFormPool"/> shows, where and how long.</summary>
[TemplateRecord]
public sealed class LoadEffectData
{
    public Vector3 Pos;

    /// <summary>In degrees.</summary>
    public Vector3 Rot;

    public Vector3 Scale = Vector3.One;

    /// <summary>Begins with the component and not on its first frame.</summary>
    public bool AwakeLoad;

    /// <summary>In scaled seconds.</summary>
    public float LoadDelay = 1;

    public SceneObject? prefab;

    /// <summary>In scaled seconds; 0 keeps the object.</summary>
    public float DestroyTime;

    /// <summary>Kept for templates, as the next one; the object is never pooled.</summary>
    public bool CreatePool;

    public int PoolStartNum = 1;
}
