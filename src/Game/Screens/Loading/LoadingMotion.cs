using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Lets a loading window flow into the scene that it has covered: the backdrop goes at once, for the scene shows the same, and all else fades.</summary>
public sealed class LoadingMotion : Component, IClosingMotion
{
    private const float FadeSeconds = 0.2f;

    public SceneObject Backdrop = null!;

    public IEnumerator Close()
    {
        Backdrop.SetActive(false);
        OtherWindows.Show(true);
        var group = GetComponent<CanvasGroup>() ?? AddComponent<CanvasGroup>();
        for (var left = FadeSeconds; left > 0; left -= Time.UnscaledDelta)
        {
            group.Alpha = left / FadeSeconds;
            yield return null;
        }

        group.Alpha = 0;
    }
}
