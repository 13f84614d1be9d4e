namespace Ferrox;

/// <summary>Lets a model in the scene be pressed.</summary>
public class ModelClick : Component, IPointerDown
{
    public EngineEvent engineEvent = new();

    /// <summary>Leaves presses alone that land on the interface before the model.</summary>
    public bool needCheck = true;

    protected virtual bool NeedCheck => needCheck;

    void IPointerDown.OnPointerDown(PointerEvent pointer) => MouseDown();

    protected virtual void MouseDown()
    {
        if (!NeedCheck || !Utils.IsClickOnUI())
            engineEvent.Invoke();
    }
}
