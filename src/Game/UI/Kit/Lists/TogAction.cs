namespace Proj_pavik;

/// <summary>A toggle that is one of several and tells which. How it looks is up to the <see cref="KitLight"/> beside it.</summary>
public sealed class TogAction : Component
{
    private Toggle? toggle;
    private int togId;
    private Action<int>? onSelected;
    private Action<int>? onDeselected;

    /// <summary>Off while code sets the toggle and nobody is to hear of it.</summary>
    public bool IsExecute { get; set; } = true;

    public bool IsOn => toggle?.IsOn == true;

    /// <param name="id">What listeners are told; another call only changes it.</param>
    public void SetTog(int id)
    {
        togId = id;
        if (toggle is not null)
            return;
        toggle = GetComponent<Toggle>()!;
        toggle.Changed.Add(OnToggleChanged);
    }

    public void AddListener(Action<int>? onSelected, Action<int>? onDeselected) => (this.onSelected, this.onDeselected) = (onSelected, onDeselected);

    public void SetTogActive(bool on) => toggle!.IsOn = on;

    private void OnToggleChanged(bool on)
    {
        if (IsExecute)
            (on ? onSelected : onDeselected)?.Invoke(togId);
    }
}
