namespace UIComponent;

/// <summary>A cell that shows whether it is chosen.</summary>
public interface IDynamicRenderSelect
{
    void OnSelect();

    void OnDeSelect();
}
