using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The store that sells items for pilots.</summary>
public sealed class PilotStoreUI() : PackStoreUI<PilotStoreControl, PilotPackItem>(new PackStoreTexts("PilotShopRule", "PilotPackCardTitle"))
{
    private const float ScrollDelaySeconds = 0.1f;

    protected override string FormatTime(long seconds) => DateTools.FormatToDay(seconds);

    protected override void Awake()
    {
        base.Awake();
        Run(DisableScrollingBriefly());
    }

    // The player can't scroll the list until its cells are in their places.
    private IEnumerator DisableScrollingBriefly()
    {
        var list = Get<ScrollView>("ScrollView");
        list.Enabled = false;
        yield return Wait.RealSeconds(ScrollDelaySeconds);
        list.Enabled = true;
    }
}
