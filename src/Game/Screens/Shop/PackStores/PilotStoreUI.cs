using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Sells what pilots need.</summary>
public sealed class PilotStoreUI() : PackStoreUI<PilotStoreControl, PilotPackItem>(new PackStoreTexts("PilotShopRule", "PilotPackCardTitle"))
{
    private const float SecondsUntilScroll = 0.1f;

    protected override string FormatTime(long seconds) => DateTools.FormatToDay(seconds);

    protected override void Awake()
    {
        base.Awake();
        Run(RestList());
    }

    // The list keeps still until its cells have their places.
    private IEnumerator RestList()
    {
        var list = Get<ScrollView>("ScrollView");
        list.Enabled = false;
        yield return Wait.RealSeconds(SecondsUntilScroll);
        list.Enabled = true;
    }
}
