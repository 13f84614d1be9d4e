namespace UIComponent;

/// <summary>For cells that have to be told when their list closes.</summary>
public interface IDynamicHidden
{
    void OnHidden();
}
