namespace Ferrox;

/// <summary>The listeners of <see cref="InputManager"/>, for each event in the order in which they were added.</summary>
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
