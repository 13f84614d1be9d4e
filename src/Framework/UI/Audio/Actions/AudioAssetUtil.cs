namespace Ferrox;

/// <summary>Makes what clips play on.</summary>
internal static class AudioAssetUtil
{
    /// <summary>An object of its own below the parent; none when that is gone.</summary>
    public static AudioSource? CreateAudioSource(SceneObject? parent, string name)
        => parent.IsAlive() ? Utils.NewEngineObject(parent, name).AddComponent<AudioSource>() : null;

    public static void DestroyAudioSource(AudioSource? source)
    {
        if (source.IsAlive())
            source.SceneObject.Destroy();
    }
}
