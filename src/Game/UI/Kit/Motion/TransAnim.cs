/*
 * Changes one property of a transform at constant speed. ReSet must come first: it reads the
 * present value and derives the speed; TransAnimation then calls Update each frame until it
 * returns true. The running value is kept here and written over the transform, so other changes to
 * that property are lost meanwhile.
 */
namespace Proj_pavik;

/// <summary>One step of a <see cref="TransAnimation"/>: moves, turns or scales the object evenly from its present state to a given value.</summary>
[TemplateRecord]
public sealed class TransAnim
{
    public TransAnim_Type t;

    /// <summary>The value at the end of the step.</summary>
    public Vector3 v;

    public float time;

    private Transform trans = null!;
    private Vector3 curV;
    /// <summary>
    /// Change per second, used only when time is above 0: from 2 to 10 in 4 seconds gives 2.
    /// </summary>
    private Vector3 preSceValue;
    private float elapsed;

    public void ReSet(Transform target)
    {
        trans = target;
        elapsed = 0;
        curV = GetValue();
        if (time > 0)
            preSceValue = (v - curV) / time;
    }

    /// <returns>Whether the step is over.</returns>
    public bool Update(float delta)
    {
        // With a time of 0 or less, the value jumps to v and the first call ends the step.
        curV = time > 0 ? curV + preSceValue * delta : v;
        SetValue();
        elapsed += delta;
        return elapsed >= time;
    }

    private Vector3 GetValue() => t switch
    {
        TransAnim_Type.Pos => trans.Position,
        TransAnim_Type.Angle => trans.EulerAngles,
        TransAnim_Type.Scale => trans.LocalScale,
        TransAnim_Type.LocalPos => trans.LocalPosition,
        TransAnim_Type.TopCenter => trans.Position - GlobalConstData.TopCenter,
        TransAnim_Type.BottomCenter => trans.Position - GlobalConstData.BottomCenter,
        _ => default,
    };

    private void SetValue()
    {
        switch (t)
        {
            case TransAnim_Type.Pos: trans.Position = curV; break;
            case TransAnim_Type.Angle: trans.EulerAngles = curV; break;
            case TransAnim_Type.Scale: trans.LocalScale = curV; break;
            case TransAnim_Type.LocalPos: trans.LocalPosition = curV; break;
            // Adds back the anchor that GetValue subtracted, since curV is an offset here.
            case TransAnim_Type.TopCenter: trans.Position = GlobalConstData.TopCenter + curV; break;
            case TransAnim_Type.BottomCenter: trans.Position = GlobalConstData.BottomCenter + curV; break;
        }
    }
}
