namespace Ferrox;

/// <summary>Creates and destroys the audio sources that play the clips.</summary>
internal static class AudioAssetUtil
{
    /// <summary>Creates an audio source on a new object below the parent; null if the parent was destroyed.</summary>
    public static AudioSource? CreateAudioSource(SceneObject? parent, string name)
        => parent.IsAlive() ? Utils.NewEngineObject(parent, name).AddComponent<AudioSource>() : null;

    public static void DestroyAudioSource(AudioSource? source)
    {
        if (source.IsAlive())
            source.SceneObject.Destroy();
    }
}
