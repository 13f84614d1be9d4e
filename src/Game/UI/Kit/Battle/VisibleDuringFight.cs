namespace Proj_pavik;

/// <summary>Shows its object only while the fight is running. Otherwise hints would be visible through the windows that interrupt or end the fight.</summary>
public sealed class VisibleDuringFight : Component
{
    private const float AlphaChangePerSecond = 5;

    private CanvasGroup group = null!;

    private static bool IsFightOn => !GlobalConstData.IsPause && !GlobalConstData.PassBattleStatus(BattleEnum.GameClear);

    protected override void OnCreated() => group = GetComponent<CanvasGroup>()!;

    protected override void OnFrame()
    {
        var step = AlphaChangePerSecond * Time.UnscaledDelta;
        group.Alpha = Math.Clamp(group.Alpha + (IsFightOn ? step : -step), 0, 1);
    }
}
