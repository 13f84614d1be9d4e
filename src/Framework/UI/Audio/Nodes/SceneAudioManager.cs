namespace Ferrox;

/// <summary>Plays sounds at objects of the scene. A sound ends when its object is destroyed.</summary>
public sealed class SceneAudioManager : AudioNodeManager
{
    public static SceneAudioManager Instance => PerGame<SceneAudioManager>.Instance;

    /// <summary>Plays sounds at an object. Only works with the kind <see cref="AudioCompositeType.Parallel"/>.</summary>
    public void Play(AudioCompositeType type, SceneObject? place, params int[]? audioIds)
    {
        AudioManager.Instance.MoveAudioListen(AudioMode.A3D);
        if (type == AudioCompositeType.Parallel)
            FindOrCreate(type)?.Play(place, audioIds);
    }

    public void Destroy() => StopAll();
}
