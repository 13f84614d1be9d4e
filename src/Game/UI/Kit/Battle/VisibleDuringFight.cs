namespace Proj_pavik;

/// <summary>Shows its object only while the fight is running. Otherwise hints would be visible through the windows that interrupt or end the fight.</summary>
public sealed class VisibleDuringFight : Component
{
    private const float AlphaChangePerSecond = 5;

    private CanvasGroup canvasGroup = null!;

    private static bool IsFightOn => !GlobalConstData.IsPause && !GlobalConstData.PassBattleStatus(BattleEnum.GameClear);

    protected override void OnCreated() => canvasGroup = GetComponent<CanvasGroup>()!;

    protected override void OnFrame()
    {
        var step = AlphaChangePerSecond * Time.UnscaledDelta;
        canvasGroup.Alpha = Math.Clamp(canvasGroup.Alpha + (IsFightOn ? step : -step), 0, 1);
    }
}
