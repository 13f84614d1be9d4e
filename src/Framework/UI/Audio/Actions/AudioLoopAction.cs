namespace Ferrox;

/// <summary>Plays a clip again and again until it is stopped.</summary>
internal sealed class AudioLoopAction(SceneObject root, int audioId, Action<int>? startCall, Action<int>? endCall)
    : AudioActionBase(root, audioId, startCall, endCall)
{
    protected override Task OnPlay(AudioData row) => PlayClip(row, "loop_", loops: true);
}
