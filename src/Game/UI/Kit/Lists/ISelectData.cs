namespace UIComponent;

/// <summary>An entry of a list that stores whether the player has selected it.</summary>
public interface ISelectData
{
    bool Selected { get; set; }
}
