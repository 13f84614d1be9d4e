using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using VexaSDK;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class LoadingExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All =>
    [
        For<EnterGameUI>(Beginner),
        For<EnterGameUI>(Beginner, then: static window => window.ShowNotice(FerroxLang.Get("FX.SavedDataHeld"))),
        For<EnterGameUI>(Beginner, then: ShowAntiAddictionAdvice),
        For<LRMaskUI>(Beginner),
        // At first, this window is still invisible, so its animation is set to a later time.
        For<NetLoadingUI>(Beginner, then: static window => window.gameObject.GetComponent<ClipPlayer>()!.States[0].Time = 1),
        For<NormalLoadingUI>(Midway),
        For<NormalLoadingUI>(Midway, given: static () => PrepareBattle(1002)),
        For<NormalLoadingUI>(Midway, given: static () => PrepareBattle(1105)),
    ];

    // The game itself shows this advice only once in a run, and only to Chinese players.
    private static void ShowAntiAddictionAdvice(EnterGameUI window)
    {
        var advice = PackedAssets.Load<SceneObject>(nameof(AntiAddiction))!.Clone(window.transform).GetComponent<AntiAddiction>()!;
        advice.InitAntiAddiction(window.rectTransform, isTop: false, offsetY: -50);
        advice.ShowAntiAddiction(FerroxLang.Get(FerroxLangKey.AntiAddictionTips), Color.White);
    }

    private static void PrepareBattle(int mission)
        => StageDataManager.InitBattleData(BattleMode.LevelMode, StageDictionary.GetParam(mission), StageDataManager.GetCurrentUseShip(), [], []);
}
