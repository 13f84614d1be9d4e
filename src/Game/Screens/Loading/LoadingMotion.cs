using System.Collections;

namespace Proj_pavik;

/// <summary>Lets a loading window flow into the scene that it has covered: its words fade first, and then its sky gives way to the same one.</summary>
public sealed class LoadingMotion : Component, IClosingMotion
{
    private const float FadeSeconds = 0.2f;

    public IEnumerator Close()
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
