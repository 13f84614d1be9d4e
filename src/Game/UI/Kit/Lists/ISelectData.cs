namespace UIComponent;

/// <summary>Data that know whether the player has chosen them.</summary>
public interface ISelectData
{
    bool Selected { get; set; }
}
