namespace Pavik.Engine;

/// <summary>The object became the selected one of the <see cref="EventSystem"/>.</summary>
public interface ISelect
{
    void OnSelect();
}
