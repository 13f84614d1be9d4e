namespace Proj_pavik;

/// <summary>One of several toggles, which passes its id to the listeners. Its look is set by the <see cref="KitIndicator"/> on the same object.</summary>
public sealed class TogAction : Component
{
    private Toggle? toggle;
    private int togId;
    private Action<int>? onSelected;
    private Action<int>? onDeselected;

    /// <summary>Whether changes reach the listeners. Set it to false while code itself changes the toggle.</summary>
    public bool IsExecute { get; set; } = true;

    public bool IsOn => toggle?.IsOn == true;

    /// <param name="id">The number that the listeners get. Further calls only change this number.</param>
    public void SetTog(int id)
    {
        togId = id;
        if (toggle is not null)
            return;
        toggle = GetComponent<Toggle>()!;
        toggle.Changed.Add(OnToggleChanged);
    }

    public void AddListener(Action<int>? onSelected, Action<int>? onDeselected)
    {
        this.onSelected = onSelected;
        this.onDeselected = onDeselected;
    }

    public void SetTogActive(bool on) => toggle!.IsOn = on;

    private void OnToggleChanged(bool on)
    {
        if (IsExecute)
            (on ? onSelected : onDeselected)?.Invoke(togId);
    }
}
