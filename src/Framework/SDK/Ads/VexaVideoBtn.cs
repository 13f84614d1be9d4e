namespace VexaSDK;

/// <summary>A button that knows whether videos are ready, and leaves it to others what a press does.</summary>
public sealed class VexaVideoBtn : Button
{
    public BtnState state = BtnState.Active;

    /// <summary>Clicked while no video is ready.</summary>
    public EngineEvent TSonClick { get; set; } = new();

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (state == BtnState.Active)
            base.OnPointerClick(pointer);
        else if (state == BtnState.ActiveNotClick)
            TSonClick.Invoke();
    }

    public void SetButtonState(BtnState newState) => state = newState;
}
