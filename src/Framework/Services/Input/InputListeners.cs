namespace Ferrox;

/// <summary>Who listens to <see cref="InputManager"/>, each event in the order of the adding.</summary>
internal sealed class InputListeners
{
    public OnTouchHandle? TouchBegin;
    public OnTouchHandle? TouchHold;
    public OnTouchHandle? TouchMove;
    public OnTouchHandle? TouchEnd;
    public OnTouchHandle? Click;
    public OnTouchDebugHandle? TouchDebug;
    public OnMulTouchHandle? MulTouchBegin;
    public OnMulTouchHandle? MulTouchHold;
    public OnMulTouchHandle? MulTouchMove;
    public OnMulTouchEndHandle? MulTouchEnd;
    public OnScaleHandle? Scale;
    public OnKeyHandle? KeyDown;
    public OnKeyHandle? KeyUp;
    public OnKeyHoldHandle? KeyHold;
}
