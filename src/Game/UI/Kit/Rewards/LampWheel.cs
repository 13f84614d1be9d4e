using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// A wheel of prizes with a lamp in the middle. The lamp's beam jumps from prize to prize: it gets faster, goes round a few times, and slows down
/// until it stops at the prize that was drawn.
/// </summary>
/// <param name="laps">How many times the beam goes round before it moves on to the drawn prize.</param>
public sealed class LampWheel(int laps, int accelSteps, int decelSteps) : BaseItem
{
    private const float RailRadius = 384;
    private const float StartStepSeconds = 0.3f;
    private const float MinStepSeconds = 0.02f;
    private const float EndStepSeconds = 0.8f;

    public Cells<LampWheelPrizeCell> PrizeCells => Cells<LampWheelPrizeCell>("Fields");

    /// <summary>The index of the prize on which the beam is now.</summary>
    public int LitIndex { get; private set; }

    /// <summary>Shows other prizes; the beam stays where it is.</summary>
    public void ShowPrizes(IReadOnlyList<UserItemData> prizes)
    {
        PrizeCells.Show(prizes.Index(), (field, next) =>
        {
            field.SetData(next.Item);
            field.rectTransform.AnchoredPosition = GetRailPosition(GetAngle(next.Index, prizes.Count));
        });
        LightPrize(prizes.Count == 0 ? 0 : LitIndex % prizes.Count);
    }

    /// <summary>Moves the beam to the drawn prize. The player can skip the animation by a tap.</summary>
    public IEnumerator TurnToPrize(int drawn)
    {
        var count = PrizeCells.Count;
        var steps = (drawn - LitIndex + count) % count + laps * count + 1;
        var first = LitIndex;
        var hurry = Get<KitSkipOverlay>("Hurry");
        hurry.Show();
        for (var step = 1; step <= steps && !hurry.WasTapped; step++)
        {
            LightPrize((first + step - 1) % count);
            AutoSound.PlaySound(AudioDefine.ui_wheel_3026);
            for (var left = GetStepSeconds(step, steps); left > 0 && !hurry.WasTapped; left -= Time.UnscaledDelta)
                yield return null;
        }

        LightPrize(drawn);
        hurry.HideSoon();
    }

    private static Vector2 GetRailPosition(float turn) => new Vector2(MathF.Sin(turn), MathF.Cos(turn)) * RailRadius;

    private static float GetAngle(int place, int count) => MathF.Tau * place / Math.Max(1, count);

    private float GetStepSeconds(int step, int steps)
    {
        var slowing = step - (steps - decelSteps);
        if (slowing > 0)
            return MinStepSeconds + (EndStepSeconds - MinStepSeconds) * slowing / decelSteps;
        return step < accelSteps ? StartStepSeconds - (StartStepSeconds - MinStepSeconds) * step / accelSteps : MinStepSeconds;
    }

    private void LightPrize(int place)
    {
        if (LitIndex < PrizeCells.Count)
            PrizeCells[LitIndex].IsLit = false;
        LitIndex = place;
        if (place < PrizeCells.Count)
            PrizeCells[place].IsLit = true;
        Get("Beam").Transform.LocalEulerAngles = new Vector3(0, 0, float.RadiansToDegrees(-GetAngle(place, PrizeCells.Count)));
    }
}
