using System.Globalization;

namespace Proj_pavik;

/// <summary>Shows the value of a slider as text.</summary>
public sealed class SliderValue : Component
{
    /// <summary>The slider; if it is null, the one on the parent is used.</summary>
    public Slider? slider;

    /// <summary>Whether the highest value is shown as well: "30/100" instead of "30".</summary>
    public bool ShowMax;

    private (float Value, float Max)? displayedValue;

    protected override void OnStarted() => slider ??= Transform.Parent?.GetComponent<Slider>();

    protected override void OnLateFrame()
    {
        if (slider is null || displayedValue == (slider.Value, slider.Max))
            return;
        displayedValue = (slider.Value, slider.Max);
        GetComponent<Text>()?.Content = string.Create(CultureInfo.InvariantCulture, $"{slider.Value}{(ShowMax ? $"/{slider.Max}" : "")}");
    }
}
