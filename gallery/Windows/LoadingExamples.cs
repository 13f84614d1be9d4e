/*
 * Lists the windows around starting and loading, all for New. EnterGameUI comes twice, plain and
 * with a notice, which its action shows on the window it is given.
 */
using Proj_pavik.UI.MainMenu;
using static Pavik.Gallery.KnownPlayer;

namespace Pavik.Gallery;

internal sealed class LoadingExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All =>
    [
        For<EnterGameUI>(New),
        For<EnterGameUI>(New, then: static window => window.ShowNotice(FerroxLang.Get("FX.SavedDataHeld"))),
        For<LRMaskUI>(New),
        // Its look comes late.
        For<NetLoadingUI>(New, then: static window => window.gameObject.GetComponent<ClipPlayer>()!.States[0].Time = 1),
        For<NormalLoadingUI>(New),
    ];
}
