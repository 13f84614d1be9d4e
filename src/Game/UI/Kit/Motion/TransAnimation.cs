namespace Proj_pavik;

/// <summary>Moves its object in several steps. Each step starts where the last one has ended.</summary>
public sealed class TransAnimation : Component
{
    public bool isLoop;
    public TransAnim[] transAnims = [];

    private int stepIndex;
    private bool started;

    protected override void OnEnabled()
    {
        stepIndex = 0;
        started = false;
    }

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
