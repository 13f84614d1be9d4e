namespace UIComponent;

/// <summary>For cells that show whether their entry is selected.</summary>
public interface IDynamicRenderSelect
{
    void OnSelect();

    void OnDeSelect();
}
