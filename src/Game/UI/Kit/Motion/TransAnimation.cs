namespace Proj_pavik;

/// <summary>Moves its object step by step, each from where the last one has left it.</summary>
public sealed class TransAnimation : Component
{
    public bool isLoop;
    public TransAnim[] transAnims = [];

    private int stepIndex;
    private bool started;

    protected override void OnEnabled() => (stepIndex, started) = (0, false);

    protected override void OnFrame()
    {
        if (isLoop && stepIndex == transAnims.Length)
            stepIndex = 0;
        if (stepIndex >= transAnims.Length)
            return;
        var step = transAnims[stepIndex];
        if (!started)
            step.ReSet(Transform);
        started = !step.Update(Time.Delta);
        if (!started)
            stepIndex++;
    }
}
