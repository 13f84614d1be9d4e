namespace Pavik.Engine;

/// <summary>A component that is told when the object becomes the selected one of the <see cref="EventSystem"/>.</summary>
public interface ISelectListener
{
    void OnSelect();
}
