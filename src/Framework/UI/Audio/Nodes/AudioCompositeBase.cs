namespace Ferrox;

/// <summary>The base class of nodes. A node plays sounds, and decides what a new sound means for those that are already playing.</summary>
public abstract class AudioCompositeBase(SceneObject parent, int nodeId, string name)
{
    private readonly SceneObject root = Utils.NewEngineObject(parent, name);

    /// <summary>Whether the node still exists. After it was destroyed, it plays nothing.</summary>
    public bool IsAlive => root.IsAlive();

    public int GetNodeId() => nodeId;

    /// <returns>The play ids, with which single sounds can be stopped. Null from nodes that cannot do this.</returns>
    public abstract int[]? Play(int[]? audioIds);

    /// <summary>Plays the sounds at the place of this object, if the node supports this.</summary>
    public virtual int[]? Play(SceneObject? place, int[]? audioIds) => null;

    public virtual void StopByGUID(int playId) { }

    /// <param name="voiceType">The kind of sounds to stop; 0 means all.</param>
    public abstract void Stop(VoiceType voiceType = 0);

    public abstract void Pause(bool isPaused);

    /// <summary>Destroys the node, and ends its sounds at once.</summary>
    public void Destroy() => GlobalEngineAPI.Destroy(root);

    protected virtual void OnActionEnd(int playId) => MsgDispatcher.SendMessage(GlobalEventType.AudioPlayEnd, playId);

    private protected static AudioActionType getAudioType(int audioId) => AudioManager.Instance.GetAudioData(audioId)?.Ptype ?? AudioActionType.Once;

    /// <summary>Creates the action that plays a sound; null for an unknown kind.</summary>
    private protected AudioActionBase? NewAudio(AudioActionType type, int audioId, SceneObject? place = null)
    {
        place ??= root;
        return type switch
        {
            AudioActionType.Once => new AudioOnceAction(place, audioId, OnActionStart, OnActionEnd),
            AudioActionType.Loop => new AudioLoopAction(place, audioId, OnActionStart, OnActionEnd),
            AudioActionType.Fade => new AudioFadeAction(place, audioId, OnActionStart, OnActionEnd),
            AudioActionType.LoopFade => new AudioLoopFadeAction(place, audioId, OnActionStart, OnActionEnd),
            _ => null,
        };
    }

    private static void OnActionStart(int playId) => MsgDispatcher.SendMessage(GlobalEventType.AudioPlayStart, playId);
}
