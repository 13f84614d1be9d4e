using System.Collections;

namespace Proj_pavik;

/// <summary>Fades out the texts and bars of a loading window when it closes. The sky behind them stays, because the new scene shows the same one.</summary>
public sealed class LoadingFadeOut : Component, IClosingAnimation
{
    private const float FadeSeconds = 0.2f;

    public IEnumerator PlayClosing()
    {
        var group = GetComponent<CanvasGroup>() ?? AddComponent<CanvasGroup>();
        for (var left = FadeSeconds; left > 0; left -= Time.UnscaledDelta)
        {
            group.Alpha = left / FadeSeconds;
            yield return null;
        }

        group.Alpha = 0;
    }
}
