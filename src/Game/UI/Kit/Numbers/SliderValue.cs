using System.Globalization;

namespace Proj_pavik;

/// <summary>Writes where a slider stands into the text beside it.</summary>
public sealed class SliderValue : Component
{
    /// <summary>None takes the one on the parent.</summary>
    public Slider? slider;

    /// <summary>Writes "30/100" in place of "30".</summary>
    public bool ShowMax;

    private (float Value, float Max)? shown;

    protected override void OnStarted() => slider ??= Transform.Parent?.GetComponent<Slider>();

    protected override void OnLateFrame()
    {
        if (slider is null || shown == (slider.Value, slider.Max))
            return;
        shown = (slider.Value, slider.Max);
        GetComponent<Text>()?.Content = string.Create(CultureInfo.InvariantCulture, $"{slider.Value}{(ShowMax ? $"/{slider.Max}" : "")}");
    }
}
