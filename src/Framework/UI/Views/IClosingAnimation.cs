using System.Collections;

namespace Ferrox;

/// <summary>A component on the root of a window's template. It plays the closing animation, unless the window's CloseAnim names another.</summary>
public interface IClosingAnimation
{
    IEnumerator PlayClosing();
}
