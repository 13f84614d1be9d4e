namespace VexaSDK;

/// <summary>A button that knows whether a rewarded video is ready. What a press does is up to its listeners.</summary>
public sealed class VexaVideoBtn : Button
{
    public BtnState state = BtnState.Active;

    /// <summary>Raised when the button is clicked while no video is ready.</summary>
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
