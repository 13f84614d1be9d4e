using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// A wheel of prizes with a lamp in the middle. The lamp's beam jumps from prize to prize: it gets faster, goes round a few times, and slows down
/// until it stops at the prize that was drawn.
/// </summary>
/// <param name="laps">How many times the beam goes round before it moves on to the drawn prize.</param>
public sealed class LampWheel(int laps, int accelSteps, int decelSteps) : BaseItem
{
    private const float Rail = 384;
    private const float StartStepSeconds = 0.3f;
    private const float MinStepSeconds = 0.02f;
    private const float EndStepSeconds = 0.8f;

    public Cells<LampWheelPrize> Fields => Cells<LampWheelPrize>("Fields");

    /// <summary>The index of the prize on which the beam is now.</summary>
    public int Lit { get; private set; }

    /// <summary>Shows other prizes; the beam stays where it is.</summary>
    public void Show(IReadOnlyList<UserItemData> prizes)
    {
        Fields.Show(prizes.Index(), (field, next) =>
        {
            field.SetData(next.Item);
            field.rectTransform.AnchoredPosition = GetRailPosition(GetAngle(next.Index, prizes.Count));
        });
        Light(prizes.Count == 0 ? 0 : Lit % prizes.Count);
    }

    /// <summary>Moves the beam to the drawn prize. The player can skip the animation by a tap.</summary>
    public IEnumerator Turn(int drawn)
    {
        var count = Fields.Count;
        var steps = (drawn - Lit + count) % count + laps * count + 1;
        var first = Lit;
        var hurry = Get<KitHurry>("Hurry");
        hurry.Begin();
        for (var step = 1; step <= steps && !hurry.HasTapped; step++)
        {
            Light((first + step - 1) % count);
            AutoSound.PlaySound(AudioDefine.ui_wheel_3026);
            for (var left = GetStepSeconds(step, steps); left > 0 && !hurry.HasTapped; left -= Time.UnscaledDelta)
                yield return null;
        }

        Light(drawn);
        hurry.End();
    }

    private static Vector2 GetRailPosition(float turn) => new Vector2(MathF.Sin(turn), MathF.Cos(turn)) * Rail;

    private static float GetAngle(int place, int count) => MathF.Tau * place / Math.Max(1, count);

    private float GetStepSeconds(int step, int steps)
    {
        var slowing = step - (steps - decelSteps);
        if (slowing > 0)
            return MinStepSeconds + (EndStepSeconds - MinStepSeconds) * slowing / decelSteps;
        return step < accelSteps ? StartStepSeconds - (StartStepSeconds - MinStepSeconds) * step / accelSteps : MinStepSeconds;
    }

    private void Light(int place)
    {
        if (Lit < Fields.Count)
            Fields[Lit].IsLit = false;
        Lit = place;
        if (place < Fields.Count)
            Fields[place].IsLit = true;
        Get("Beam").Transform.LocalEulerAngles = new Vector3(0, 0, float.RadiansToDegrees(-GetAngle(place, Fields.Count)));
    }
}
