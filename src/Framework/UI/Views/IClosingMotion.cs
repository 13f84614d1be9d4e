using System.Collections;

namespace Ferrox;

/// <summary>Stands on the root of a window's template and plays its way out, unless the window has an animation of its own.</summary>
public interface IClosingMotion
{
    IEnumerator Close();
}
