namespace Ferrox;

/// <summary>Makes a model in the scene react to presses.</summary>
public class ModelClick : Component, IPointerDownListener
{
    public EngineEvent engineEvent = new();

    /// <summary>Whether to ignore presses that hit a part of the interface in front of the model.</summary>
    public bool needCheck = true;

    protected virtual bool NeedCheck => needCheck;

    void IPointerDownListener.OnPointerDown(PointerEvent pointer) => MouseDown();

    protected virtual void MouseDown()
    {
        if (!NeedCheck || !Utils.IsClickOnUI())
            engineEvent.Invoke();
    }
}
