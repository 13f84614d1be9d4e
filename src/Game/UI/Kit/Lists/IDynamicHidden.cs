namespace UIComponent;

/// <summary>A cell that wants to know when its list closes.</summary>
public interface IDynamicHidden
{
    void OnHidden();
}
