namespace Pavik.ContentBuilder;

/// <summary>A state-variable filter with trapezoidal integrators, so its cutoff frequency can be changed at any time without making noise.</summary>
internal sealed class StateVariableFilter
{
    private readonly FilterType filterType;
    private float integratorGain;
    private float damping;
    private float feedback;
    private Vector2 bandState;
    private Vector2 lowState;

    /// <param name="cutoff">The cutoff frequency in hertz.</param>
    public StateVariableFilter(FilterType passes, float cutoff = 1000)
    {
        filterType = passes;
        SetCutoff(cutoff, resonance: 0.3f);
    }

    /// <param name="resonance">How much the frequencies near the cutoff are raised, from 0 to 1.</param>
    public void SetCutoff(float cutoff, float resonance)
    {
        integratorGain = MathF.Tan(MathF.PI * Math.Clamp(cutoff, 10, StereoBuffer.SampleRate * 0.45f) / StereoBuffer.SampleRate);
        damping = 2 - 1.95f * resonance;
        feedback = 1 / (1 + integratorGain * (integratorGain + damping));
    }

    public Vector2 ProcessSample(Vector2 input)
    {
        if (filterType == FilterType.All)
            return input;
        var band = feedback * (bandState + integratorGain * (input - lowState));
        var low = lowState + integratorGain * band;
        bandState = 2 * band - bandState;
        lowState = 2 * low - lowState;
        return filterType switch
        {
            FilterType.Low => low,
            FilterType.High => input - damping * band - low,
            _ => damping * band,
        };
    }
}
