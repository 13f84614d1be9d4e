namespace Ferrox;

/// <summary>Plays the music and the sounds of the interface by their ids in the sound table.</summary>
public sealed class UIAudioManager : AudioNodeManager
{
    public static UIAudioManager Instance => PerGame<UIAudioManager>.Instance;

    /// <returns>The play ids for <see cref="AudioCompositeType.Parallel"/>; null for the other kinds.</returns>
    public int[]? Play(AudioCompositeType type, params int[]? audioIds) => FindOrCreate(type)?.Play(audioIds);

    /// <param name="voiceType">The kind of sounds to stop; 0 means all.</param>
    public void StopParallelNode(VoiceType voiceType)
    {
        CLog.AudioLog($"StopParallelNode==StopParallelNode[{(int)voiceType}]");
        Find(AudioCompositeType.Parallel)?.Stop(voiceType);
    }

    public void StopParallelAudioByGUID(int playId) => Find(AudioCompositeType.Parallel)?.StopByGUID(playId);

    /// <param name="isStop">If false, nothing happens.</param>
    public void StopSingleNode(bool isStop)
    {
        if (isStop)
            Stop(AudioCompositeType.Single);
    }

    public void Destroy() => StopAll();
}
