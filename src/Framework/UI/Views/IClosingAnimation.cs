using System.Collections;

namespace Ferrox;

/// <summary>A component on the root of a window's template that plays the animation for closing the window. It is not used if the window has an animation of its own.</summary>
public interface IClosingAnimation
{
    IEnumerator Close();
}
